namespace Verdane.Game.Hud;

/// <summary>Lets a player who reads a menu see that somebody is hitting them.</summary>
public sealed class WoundsOverWindows : Component
{
    [Wired] internal UiCanvas canvas;

    /// <summary>What stays for as long as the player is hurt, and so must leave the windows readable.</summary>
    internal UiGroup? lasting;

    internal float lastingAlphaOverWindows = 0.3f;
    internal int orderOverWindows;
    internal int restingOrder;

    protected override void OnFrame()
    {
        var isResting = UiWindow.IsUIClosed() || HUDManager.IsPlayerDead;
        var order = isResting ? restingOrder : orderOverWindows;
        if (canvas.Order != order)
            canvas.Order = order;
        lasting?.Alpha = isResting ? 1 : lastingAlphaOverWindows;
    }
}
