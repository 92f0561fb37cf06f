/*
 * Works out where a window should stand and how it should turn, then asks the scene's
 * UIWindowsController to open the kind set in windowType. The VR controller applies that pose,
 * while the top-down one ignores it.
 */
namespace Verdane.Game.UI;

/// <summary>Opens the window of the thing in the world that it is on.</summary>
public sealed class WorldUIWindowDisplayer : Component
{
    internal InteractableWindowType windowType;

    /// <summary>Where the window stands; the object itself if left empty.</summary>
    internal Transform? viewTransform;

    internal bool shouldFacePlayer;
    internal bool useWorldRotation;
    internal bool convertLocalViewPositionToGlobal;

    public Vector3 ViewTransformPosition => View.Position;

    public Vector3 ViewTransformLocalPosition => View.LocalPosition;

    private Transform View => viewTransform ?? Transform;

    public ComponentLifecycleEvents? ShowWindow()
    {
        // The converted position is a plain sum without this object's rotation or scale: an object
        // at (10, 0, 5) with a view at local (0, 1, 2) gives (10, 1, 7).
        var position = convertLocalViewPositionToGlobal ? Transform.Position + ViewTransformLocalPosition : ViewTransformPosition;
        var rotation = useWorldRotation ? View.Rotation : View.LocalRotation;
        // Only the yaw is replaced, by that of the line from the player to the window.
        if (shouldFacePlayer && PlayerIdentity.LocalPlayerInstance is { } player)
            rotation = Quaternion.FromEuler(rotation.Euler with { Y = (position - player.MovementTransformRoot.Position).Yaw });

        return UIWindowsController.Instance.ShowWindow(windowType, position, rotation);
    }

    public void HideWindow() => UIWindowsController.Current?.HideWindow(windowType);

    public void HideInteractionTooltip() => InteractionsUIController.Current?.HideInteraction();
}
