/*
 * Shows and hides the window through the alpha of its groups, and starts out hidden.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>The window that opens over the watch.</summary>
public sealed class WatchDetailedUI : Component
{
    internal List<UiGroup> detailedUI = [];

    /// <summary>
    /// The first group speaks for the rest, so the list must not be empty. A half-faded window does
    /// not count as shown.
    /// </summary>
    public bool IsShown => detailedUI[0].Alpha == 1;

    public void ShowDetailedUI() => SetUIAlpha(1);

    public void HideDetailedUI() => SetUIAlpha(0);

    public void SetUIAlpha(float alpha) => detailedUI.ForEach(group => group.Alpha = alpha);

    protected override void OnCreate() => HideDetailedUI();
}
