/*
 * Tracks the selection by position in ItemsData, not by item id, since equal units each have a
 * cell. Cells are recycled, so the fields here hold the truth and SetCell repaints a cell from
 * them. A click reaches ChangeSelectedMaterials through the cell's OnToggled, and SelectMaterial
 * leads there from code.
 */
namespace Verdane.Game.Combat;

/// <summary>A list of materials, one cell for each unit, of which any number can be selected.</summary>
public sealed class MaterialsPanelController : ItemsPanelController
{
    private readonly Dictionary<int, int> materialsAmounts = [];
    private readonly List<int> selectedIndexes = [];
    /// <summary>
    /// Kept as a field so that cells bound later get the same state as those now loaded.
    /// </summary>
    private bool canSelectNewMaterials = true;

    /// <summary>Passes the item's id, and whether it was selected before the click.</summary>
    public event Action<int, bool>? OnMaterialClick;

    public IReadOnlyList<int> SelectedMaterialsIndexes => selectedIndexes;

    private IEnumerable<MaterialDisplayPanel> Panels => LoadedItemPanels.OfType<MaterialDisplayPanel>();

    public override void ShowItemIcons(List<IListItemDisplayable> items)
    {
        // Old positions mean nothing in a new list, and they must go before the base class shows
        // its cells.
        selectedIndexes.Clear();
        base.ShowItemIcons(items);
    }

    /// <summary>The first entry is the currency.</summary>
    public void ShowItemsAndCurrency(List<IListItemDisplayable> items, int currencyAmount)
    {
        // Set before the cells are shown, because SetCell reads it.
        materialsAmounts[0] = currencyAmount;
        ShowItemIcons(items);
    }

    public override void SetCell(IListCell cell, int index)
    {
        var panel = (MaterialDisplayPanel)cell;
        var entry = ItemsData[index];
        var isSelected = selectedIndexes.Contains(index);
        panel.Init(entry, index, entry.Rarity);
        panel.ShowItemStarsBasedOnRarity(entry.Rarity);
        panel.SetSelected(isSelected);
        // A selected cell stays clickable when new selections are blocked, so that it can still be
        // deselected.
        panel.SetButtonInteraction(isSelected || canSelectNewMaterials);
        panel.SetItemCount(materialsAmounts.GetValueOrDefault(index));
        SubscribeDisplayPanels(panel);
    }

    public void ChangeSelectedMaterials(int index, bool wasSelected)
    {
        // Raised before the list changes, so a listener that reads SelectedMaterialsIndexes sees
        // the selection without this click.
        OnMaterialClick?.Invoke(ItemsData[index].Id, wasSelected);
        if (wasSelected)
            selectedIndexes.Remove(index);
        else
            selectedIndexes.Add(index);
    }

    /// <summary>Selects one more unit of an item, as a click on its cell would.</summary>
    public void SelectMaterial(int id)
    {
        // Finds the first unit not yet selected: with ids 7, 7, 9 and cell 0 selected, asking for
        // 7 gives 1. If none is left the result is -1 and nothing is selected.
        var index = Enumerable.Range(0, ItemsData.Count).FirstOrDefault(i => ItemsData[i].Id == id && !selectedIndexes.Contains(i), -1);
        // A visible cell is clicked; one out of view has no panel, so only the list changes and
        // SetCell paints it later.
        if (Panels.FirstOrDefault(panel => panel.DataIndex == index) is { } inView)
            inView.ButtonClick();
        else if (index >= 0)
            ChangeSelectedMaterials(index, wasSelected: false);
    }

    public List<IListItemDisplayable> GetSelectedMaterials() => selectedIndexes.ConvertAll(index => ItemsData[index]);

    public void SetInteractionOnUnselectedButtons(bool state)
    {
        canSelectNewMaterials = state;
        foreach (var panel in Panels.Where(panel => !panel.Selected))
            panel.SetButtonInteraction(state);
    }

    public void SetInteractionOnAllButtons(bool state)
    {
        canSelectNewMaterials = state;
        foreach (var panel in Panels)
            panel.SetButtonInteraction(state);
    }

    // Cells are recycled, so one may be subscribed already.
    private void SubscribeDisplayPanels(MaterialDisplayPanel panel)
    {
        // Removing an absent handler does nothing, whereas a double subscription would handle one
        // click twice.
        panel.OnToggled -= ChangeSelectedMaterials;
        panel.OnToggled += ChangeSelectedMaterials;
    }
}
