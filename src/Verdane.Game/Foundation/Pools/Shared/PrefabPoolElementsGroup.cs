namespace Verdane.Game.Foundation;

/// <summary>The free copies of one template, and the object they wait under.</summary>
internal sealed class PrefabPoolElementsGroup(SceneObject parent)
{
    public SceneObject Parent { get; } = parent;

    public Queue<PrefabPoolElementController> FreePoolElements { get; } = new();
}
