namespace Verdane.Game.World;

/// <summary>Switches off the objects that a platform does without.</summary>
public sealed class GameObjectjGraphicPlatformChanger : GraphicPlatformChanger<SceneObject[]>
{
    protected override bool KeepsEntries => true;

    protected override void Apply(SceneObject[] objectsToDisable) => Array.ForEach(objectsToDisable, unwanted => unwanted.SetActive(false));
}
