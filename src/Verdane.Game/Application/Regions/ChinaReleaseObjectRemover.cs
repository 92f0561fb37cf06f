/*
 * Destroys the listed objects if the release matches the flag: the Chinese one by default, the
 * normal one when it is false.
 */
namespace Verdane.Game.Application;

/// <summary>Objects that only one release has.</summary>
public sealed class ChinaReleaseObjectRemover : ChinaReleaseSwitcher
{
    internal List<SceneObject> objectsToRemove = [];
    internal bool removeWhenChina = true;

    public override void Apply(bool isChineseRelease)
    {
        if (isChineseRelease == removeWhenChina)
            objectsToRemove.ForEach(part => part.Destroy());
    }
}
