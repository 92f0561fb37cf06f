namespace Verdane.Game.UI;

/// <summary>Lets a button open a view of the menu.</summary>
public sealed class ChangeViewButton : Component
{
    internal MenuViewType viewToShow;

    public void ChangeView() => MainMenuManager.Instance.ShowView(viewToShow);
}
