namespace Verdane.Game.TopDown;

/// <summary>Cuts to a close view of the local player's body, from their death until they are back.</summary>
public sealed class DeathCamera : Component
{
    [Wired] internal CameraController rig;
    [Wired] internal FollowCamera followCamera;
    [Wired] internal TopDownCameraController living;
    [Wired] internal TopDownCameraBehaviour dead;

    /// <summary>From the body to the camera, before the player has turned the view.</summary>
    internal Vector3 offset;

    protected override void OnEnable()
    {
        PlayerDeathController.OnPlayerDeath += CloseIn;
        PlayerDeathController.OnPlayerRespawn += PullBack;
    }

    protected override void OnDisable()
    {
        PlayerDeathController.OnPlayerDeath -= CloseIn;
        PlayerDeathController.OnPlayerRespawn -= PullBack;
    }

    private void CloseIn(DamageInfo damage)
    {
        dead.offsetFromPlayer = Quaternion.FromYaw(followCamera.Orbit) * offset;
        followCamera.Enabled = false;
        rig.ActiveCamBehavior = dead;
    }

    private void PullBack()
    {
        followCamera.Enabled = true;
        rig.ActiveCamBehavior = living;
    }
}
