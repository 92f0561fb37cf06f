namespace Verdane.Game.Hud;

/// <summary>Takes a layer of the HUD away while the player is dead, or a window is in front of it.</summary>
public sealed class HudCurtain : Component
{
    [Wired] internal UiCanvas canvas;

    /// <summary>For what people say and what just happened. No window hides it, but behind the whole menu nobody could read it.</summary>
    internal bool staysOverWindows;

    private int restingOrder;

    private bool IsBehindMenu => canvas.Order == restingOrder && MainMenuManager.Current?.IsMenuShown == true;

    protected override void OnCreate() => restingOrder = canvas.Order;

    protected override void OnFrame()
    {
        var isShown = staysOverWindows ? !HUDManager.IsPlayerDead && !IsBehindMenu : !HUDManager.IsCovered;
        if (canvas.Enabled != isShown)
            canvas.Enabled = isShown;
    }
}
