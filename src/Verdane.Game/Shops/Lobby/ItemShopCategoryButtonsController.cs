/*
 * Builds one button per non-empty category of the given list and reports clicks by category id.
 * CreateButtons replaces the earlier set, so it must run before SetSelectionItemButton can mark
 * anything in the new list. A click only raises the event; the mark moves when the listener calls
 * back.
 */
namespace Verdane.Game.Shops;

/// <summary>The shop's bar of category buttons: one for each category that has something in it.</summary>
public sealed class ItemShopCategoryButtonsController : Component
{
    /// <summary>Holds a <see cref="SelectableButton"/> and a <see cref="SpriteChanger"/>.</summary>
    [Wired] internal Template buttonPrefab;

    private readonly Dictionary<int, SelectableButton> buttonsSelections = [];

    public event Action<int>? OnItemCategoryButtonClick;

    public void CreateButtons(IItemsList list)
    {
        ClearButtons();
        foreach (var (id, icon) in list.GetCategoryIcons().Where(entry => !list.IsCategoryEmpty(entry.Category)))
            ButtonSetup(id, icon);
    }

    public void SetSelectionItemButton(int id)
    {
        // Every button is set, so the earlier mark goes away. An id without a button leaves none
        // marked.
        foreach (var (category, button) in buttonsSelections)
            button.ManualSelect(category == id);
    }

    private void ClearButtons()
    {
        foreach (var holder in Object.Children)
            holder.Destroy();

        buttonsSelections.Clear();
    }

    private void ButtonSetup(int id, Sprite icon)
    {
        var button = buttonPrefab.Instantiate(Object).GetInChildren<SelectableButton>()!;
        button.Object.Name = $"Category{id}";
        button.Require<SpriteChanger>().SetSprite(icon);
        // Each handler captures its own id, so the event tells the categories apart.
        button.Clicked.Wire(() => OnItemCategoryButtonClick?.Invoke(id));
        buttonsSelections[id] = button;
    }
}
