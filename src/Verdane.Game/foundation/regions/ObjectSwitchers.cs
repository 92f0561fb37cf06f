namespace Verdane.Game.Foundation;

/// <summary>Objects that only one release has.</summary>
public sealed class ChinaReleaseObjectRemover : ChinaReleaseSwitcher
{
    internal List<SceneObject> objectsToRemove = [];
    internal bool removeWhenChina = true;
}

/// <summary>Objects that the regional release switches off or on.</summary>
public sealed class ChinaReleaseObjectHandler : ChinaReleaseSwitcher
{
    internal List<SceneObject> objectsToDisable = [];
    internal List<SceneObject> objectsToEnable = [];
}
