namespace Verdane.Game.UI;

/// <summary>Lets a button open a view of the menu, or go back.</summary>
public sealed class ChangeViewButton : Component
{
    internal MenuViewType viewToShow;

    public void ChangeView() => MainMenuManager.Instance.ShowView(viewToShow);

    public void Back() => MainMenuManager.Instance.ShowPreviusView();
}
