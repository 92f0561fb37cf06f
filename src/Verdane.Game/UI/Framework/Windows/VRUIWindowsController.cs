/*
 * Gives a window the requested position and rotation before activating it, so that it does not
 * appear at its old place first. Neither override calls its base version, so they raise no show or
 * hide event.
 */
namespace Verdane.Game.UI;

/// <summary>Stands world windows where they are asked for.</summary>
public sealed class VRUIWindowsController : UIWindowsController
{
    public override ComponentLifecycleEvents? ShowWindow(InteractableWindowType windowType, Vector3 position, Quaternion rotation)
    {
        if (GetWindow(windowType) is not { } window)
            return null;

        window.WindowComponentLifecycleEvents.Transform.Pose = new Pose(position, rotation);
        window.SetShown(true);
        return window.WindowComponentLifecycleEvents;
    }

    public override void HideWindow(InteractableWindowType windowType) => GetWindow(windowType)?.SetShown(false);
}
