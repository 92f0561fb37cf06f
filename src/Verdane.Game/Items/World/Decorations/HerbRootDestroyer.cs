namespace Verdane.Game.Items;

/// <summary>Removes the root that a planted herb grew from, some time after the herb is gone.</summary>
public sealed class HerbRootDestroyer : Component
{
    [Wired] internal ItemDestroyer objectDestroyer;
    [Wired] internal SceneObject herbRoot;
    internal float timeToDestroy;

    protected override void OnCreate() => objectDestroyer.OnItemDestroy += DestroyRoot;

    private void DestroyRoot() => herbRoot.Destroy(timeToDestroy);
}
