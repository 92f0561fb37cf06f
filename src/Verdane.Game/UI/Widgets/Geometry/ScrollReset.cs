namespace Verdane.Game.UI;

/// <summary>Starts a scroll bar at its top.</summary>
public sealed class ScrollReset : Component
{
    [Wired] internal ScrollBar scrollbar;

    protected override void OnStart() => scrollbar.Value = 1;
}
