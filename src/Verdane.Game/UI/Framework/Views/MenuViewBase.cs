namespace Verdane.Game.UI;

/// <summary>One page of the menu.</summary>
public abstract class MenuViewBase : Component
{
    public abstract MenuViewType Type { get; }

    public virtual bool HasTopBar => true;

    public virtual bool HasBottomBar => true;

    /// <summary>False for a view that opens over the one before it.</summary>
    public virtual bool HidePrevious => true;

    /// <summary>Called once, whether or not the view is active.</summary>
    public virtual void Setup() { }

    public virtual void ShowView(IMenuViewData? data) { }
}
