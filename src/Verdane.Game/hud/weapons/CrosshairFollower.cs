namespace Verdane.Game.Hud;

/// <summary>Keeps the crosshair on the player's aim, and shows its ticks only while there is something to aim.</summary>
public sealed class CrosshairFollower : Component
{
    [Wired] internal SceneObject ticks;

    /// <summary>A touch screen has no cursor; there only the hit mark is shown, where the player is aiming.</summary>
    internal bool followsCursor = true;

    protected override void OnBeforeRender()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        var isAiming = player.IsAlive && player.Inventory.DominantHandItem is FirearmBehavior or BowBehaviour;
        ticks.SetActive(followsCursor && isAiming && !HUDManager.Instance.IsAnyWindowOpened && !Pointers.IsOverUi);
        var aim = followsCursor ? TopDownCursor.ScreenPosition : CameraController.Instance.MainCamera.ToScreen(player.LookAtPoint).XY;
        Transform.Position = new Vector3(aim, 0);
    }
}
