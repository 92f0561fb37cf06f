namespace Verdane.Game.Foundation;

/// <summary>The copies of one template, and the object that the free ones wait under.</summary>
internal sealed class PrefabPoolElementsGroup(SceneObject parent)
{
    public SceneObject Parent { get; } = parent;

    public Queue<PrefabPoolElementController> FreePoolElements { get; } = new();

    /// <summary>The oldest first.</summary>
    public List<PrefabPoolElementController> UsedPoolElements { get; } = [];
}
