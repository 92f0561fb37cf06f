namespace Verdane.Game.Hud;

/// <summary>Lets a player who reads a menu see that somebody is hitting them.</summary>
public sealed class WoundsOverWindows : Component
{
    [Wired] internal UiCanvas canvas;
    internal int orderOverWindows;
    internal int restingOrder;

    protected override void OnFrame()
    {
        var order = UiWindow.IsUIClosed() || HUDManager.IsPlayerDead ? restingOrder : orderOverWindows;
        if (canvas.Order != order)
            canvas.Order = order;
    }
}
