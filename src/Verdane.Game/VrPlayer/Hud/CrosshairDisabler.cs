namespace Verdane.Game.VrPlayer;

/// <summary>Takes the crosshair away from a player who looks over the gun's own sights.</summary>
public sealed class CrosshairDisabler : Component
{
    /// <summary>How far off the line of the barrel an eye is that does so, at most.</summary>
    private const float SightHeight = 0.08f;

    [Wired] internal VRCrosshairController crosshair;

    protected override void OnFrame()
    {
        if (crosshair.TargetPoint.OrNull() is not { } muzzle)
            return;
        var eye = muzzle.Pose.Inverted * CameraController.Instance.MainCamera.Transform.Position;
        crosshair.IsInvisible = eye.Z < 0 && eye.XY.Length() < SightHeight;
    }
}
