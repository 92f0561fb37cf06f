namespace Verdane.Game.VrPlayer;

/// <summary>Takes the crosshair away from a player who looks over the gun's own sights, or looks elsewhere than the gun points.</summary>
public sealed class CrosshairDisabler : Component
{
    /// <summary>How far off the line of the barrel an eye is that does so, at most.</summary>
    private const float SightHeight = 0.08f;

    /// <summary>How far from the middle of the view it is of any use, in degrees. A gun that hangs down is meant to hit nothing.</summary>
    private const float FurthestAside = 12;

    [Wired] internal VRCrosshairController crosshair;

    protected override void OnFrame()
    {
        if (crosshair.TargetPoint.OrNull() is not { } muzzle)
            return;
        var view = CameraController.Instance.MainCamera.Transform;
        var eye = muzzle.Pose.Inverted * view.Position;
        crosshair.IsInvisible = (eye.Z < 0 && eye.XY.Length() < SightHeight)
            || Vector3.Angle(crosshair.targetGraphic.Position - view.Position, view.Forward) > FurthestAside;
    }
}
