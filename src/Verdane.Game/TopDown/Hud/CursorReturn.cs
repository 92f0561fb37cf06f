namespace Verdane.Game.TopDown;

/// <summary>
/// Brings the mouse back to the player's figure once no window is open any more. Where it closed the last one, the next shot would press
/// whatever part of the HUD is there.
/// </summary>
public sealed class CursorReturn : Component
{
    private bool wasAway = true;

    protected override void OnFrame()
    {
        var isAway = HUDManager.IsCovered || !UiWindow.IsUIClosed();
        if (wasAway && !isAway)
            TopDownCursor.SetCursorPosition(Display.Size / 2);
        wasAway = isAway;
    }
}
