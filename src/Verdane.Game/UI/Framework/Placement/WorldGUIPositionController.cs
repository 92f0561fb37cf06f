/*
 * Both the public placing and derived classes go through Stand, which sets the position, picks a
 * rotation and then holds back the limited axes.
 */
namespace Verdane.Game.UI;

/// <summary>Stands a screen at a point in the world.</summary>
public class WorldGUIPositionController : GUIPositionController
{
    internal bool rotateToCamera;
    internal bool limitRotationX;
    internal bool limitRotationY;
    internal bool limitRotationZ;

    public override void Place(Vector3 targetPosition, Quaternion? rotation = null) =>
        Stand(targetPosition, rotation ?? Quaternion.Identity);

    protected void Stand(Vector3 position, Quaternion rotation)
    {
        Transform.Position = position;
        // Looking along the line from camera to screen replaces whatever rotation was passed in.
        if (rotateToCamera && GameplayCamera.Current is { } camera)
            rotation = Quaternion.Look(position - camera.Transform.Position);

        // A limited axis keeps its present angle: with X and Z limited, a wanted (20, 90, 5) on a
        // current (0, 0, 0) gives (0, 90, 0).
        Transform.Rotation = limitRotationX || limitRotationY || limitRotationZ ? Limited(rotation.Euler, Transform.Euler) : rotation;
    }

    private Quaternion Limited(Vector3 wanted, Vector3 current) => Quaternion.FromEuler(
        limitRotationX ? current.X : wanted.X, limitRotationY ? current.Y : wanted.Y, limitRotationZ ? current.Z : wanted.Z);
}
