using Verdane.Game.TopDown;

namespace Verdane.Game.Hud;

/// <summary>Keeps the crosshair on the player's aim, and shows its ticks only while a weapon is raised.</summary>
public sealed class CrosshairFollower : Component
{
    [Wired] internal SceneObject ticks;

    protected override void OnBeforeRender()
    {
        if (PlayerIdentity.LocalPlayerInstance is not TopDownPlayerController player)
            return;
        var isAiming = player.IsAlive && player.ShootTargetController.IsActive;
        ticks.SetActive(isAiming && !HUDManager.Instance.IsAnyWindowOpened);
        var aim = isAiming ? player.ShootTargetController.ShootPoint : player.LookAtPoint;
        Transform.Position = new Vector3(CameraController.Instance.MainCamera.ToScreen(aim).XY, 0);
    }
}
