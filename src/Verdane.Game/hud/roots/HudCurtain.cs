namespace Verdane.Game.Hud;

/// <summary>Takes a layer of the HUD away while the player is dead, or a window is in front of it.</summary>
public sealed class HudCurtain : Component
{
    [Wired] internal UiCanvas canvas;

    /// <summary>For what people say and what just happened, which a window must not hide.</summary>
    internal bool staysOverWindows;

    protected override void OnFrame()
    {
        var isShown = staysOverWindows ? !HUDManager.IsPlayerDead : !HUDManager.IsCovered;
        if (canvas.Enabled != isShown)
            canvas.Enabled = isShown;
    }
}
