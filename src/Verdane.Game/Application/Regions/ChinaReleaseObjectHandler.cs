/*
 * Sets both lists either way, so the normal release also switches the second list off.
 */
namespace Verdane.Game.Application;

/// <summary>Objects that the regional release switches off or on.</summary>
public sealed class ChinaReleaseObjectHandler : ChinaReleaseSwitcher
{
    internal List<SceneObject> objectsToDisable = [];
    internal List<SceneObject> objectsToEnable = [];

    public override void Apply(bool isChineseRelease)
    {
        objectsToDisable.ForEach(part => part.SetActive(!isChineseRelease));
        // Runs second, so it decides for an object in both lists.
        objectsToEnable.ForEach(part => part.SetActive(isChineseRelease));
    }
}
