namespace Verdane.Game.Hud;

/// <summary>Keeps the crosshair on the player's aim, and shows its ticks only while a weapon is raised.</summary>
public sealed class CrosshairFollower : Component
{
    [Wired] internal SceneObject ticks;

    protected override void OnBeforeRender()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        var aim = player.IsAlive ? player.AimPoint : null;
        ticks.SetActive(aim is not null && !HUDManager.Instance.IsAnyWindowOpened);
        Transform.Position = new Vector3(CameraController.Instance.MainCamera.ToScreen(aim ?? player.LookAtPoint).XY, 0);
    }
}
