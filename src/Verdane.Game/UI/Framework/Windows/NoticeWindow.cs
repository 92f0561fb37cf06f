namespace Verdane.Game.UI;

/// <summary>
/// A window that comes unasked and must be answered. It lies over whatever is open. A player seen from above stands still behind it, and
/// enemies notice nobody who reads.
/// </summary>
public sealed class NoticeWindow : UiWindow
{
    public override bool IsIndependent => true;

    protected override bool ClosesOthers => false;

    // Asked every frame, since the player may be spawned, or let go by another notice, while this one is open.
    protected override void OnFrame() => Hold(true);

    protected override void OnDisable()
    {
        base.OnDisable();
        Hold(false);
    }

    private static void Hold(bool isHeld)
    {
        if (PlayerIdentity.LocalPlayerInstance is not { IsSpawned: true } player || player.IsMovementLock == isHeld)
            return;

        player.IsMovementLock = isHeld;
        PlayerCustomPropertiesController.GetLocalProperties().IsInMenu = isHeld;
        HUDManager.Controls?.SetHUDActive(!isHeld);
    }
}
