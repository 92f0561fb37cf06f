/*
 * Links the tabs to MainMenuManager, which is asked to show the view of a clicked tab and whose
 * OnViewChange moves the marks.
 */
namespace Verdane.Game.UI;

/// <summary>The menu's tabs.</summary>
public sealed class MenuNavigationController : SelectableController<MenuViewType>
{
    protected override event Action<MenuViewType>? OnSelectionChanged
    {
        add => MainMenuManager.Instance.OnViewChange += value;
        // Skipped when there is no Current manager to unsubscribe from.
        remove => MainMenuManager.Current?.OnViewChange -= value;
    }

    protected override void Select(IdToData<MenuViewType, SelectableButton> typeToSelectable) =>
        MainMenuManager.Instance.ShowView(typeToSelectable.identificator);
}
