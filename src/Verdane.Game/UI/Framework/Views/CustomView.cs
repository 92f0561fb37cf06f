/*
 * Takes its type, top bar and hiding of the previous view from fields, and turns Setup and
 * ShowView into events, so that a view can be put together without a subclass. The data given to
 * ShowView does not reach the listeners of OnShow.
 */
namespace Verdane.Game.UI;

/// <summary>A view that needs no class of its own.</summary>
public sealed class CustomView : MenuViewBase
{
    public readonly WiredEvent OnSetup = new();
    public readonly WiredEvent OnShow = new();

    internal MenuViewType viewType;
    internal bool hasTopBar = true;
    internal bool hidePrevious = true;

    public override MenuViewType Type => viewType;

    public override bool HasTopBar => hasTopBar;

    public override bool HidePrevious => hidePrevious;

    public override void Setup() => OnSetup.Raise();

    public override void ShowView(IMenuViewData? data) => OnShow.Raise();

    public void Back() => MainMenuManager.Instance.ShowPreviusView();
}
