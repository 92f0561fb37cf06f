namespace Verdane.Game.UI;

/// <summary>
/// A window that comes unasked and must be answered. It lies over whatever is open; the player stands still behind it, and enemies
/// do not notice them.
/// </summary>
public sealed class NoticeWindow : UiWindow
{
    /// <summary>As long as it takes to see that the window is there, and to hold back a press that was meant for what it covers.</summary>
    private const float SecondsToSee = 0.7f;

    /// <summary>Holds the answers, which light up once the window has been seen.</summary>
    internal UiGroup? answers;

    private float shownAt;

    public override bool IsIndependent => true;

    protected override bool ClosesOthers => false;

    // Asked every frame, since the player may be spawned, or let go by another notice, while this one is open.
    protected override void OnFrame()
    {
        Hold(true);
        answers?.Interactable = Time.UnscaledNow > shownAt + SecondsToSee;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        shownAt = Time.UnscaledNow;
        answers?.Interactable = false;
    }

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
