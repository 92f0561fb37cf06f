/*
 * Builds the backpack page anew each time it is enabled and empties it when disabled. Consumables
 * and schematics get one instantiated panel per distinct item, while materials go through a
 * recycling list that calls back into GetItemCount and SetCell. InitItemsList fills the three
 * lists on which all the later steps of OnEnable rely. The created panels are remembered in one
 * list, so that they can be destroyed together.
 */
namespace Verdane.Game.Items;

/// <summary>The backpack as the main menu shows it: consumables and schematics with their counts, and a cell for each material.</summary>
public sealed class BackpackView : Component, IListSource
{
    /// <summary>
    /// The order here is the order of the sections' panels: food first, then potions, then food
    /// that is not edible.
    /// </summary>
    private static readonly ItemType[] ConsumableTypes = [ItemType.Food, ItemType.Potion, ItemType.FoodNotEdible];

    /// <summary>Holds a <see cref="MaterialDisplayPanel"/>.</summary>
    [Wired] internal Template material;
    [Wired] internal SceneObject consumableContent;
    [Wired] internal SceneObject schematContent;
    [Wired] internal Label itemsCount;
    [Wired] internal ConsumableInfoController consumableInfoController;
    [Wired] internal RecyclingList materialScrollRect;
    [Wired] internal SceneObject noConsumables;
    [Wired] internal SceneObject noSchemats;
    [Wired] internal SceneObject noMaterials;

    private readonly List<MaterialDisplayPanel> panels = [];
    private List<Item> consumables = [];
    private List<Item> schemats = [];
    private List<Item> materials = [];

    private static BackpackController Backpack => BackpackController.Instance;

    public int GetItemCount() => materials.Count;

    /// <summary>
    /// The list's cells must be MaterialDisplayPanel components, or the cast throws. Each entry of
    /// materials has a cell of its own, so no units are added up and the count passed is 0.
    /// </summary>
    public void SetCell(IListCell cell, int index) => Show((MaterialDisplayPanel)cell, materials[index], count: 0);

    public void ShowConsumableInfo(ConsumableItem consumable) => consumableInfoController.SetInfo(consumable);

    protected override void OnEnable()
    {
        // Must come first: the panels, the reload and the empty notices below all read the lists
        // it fills.
        InitItemsList();
        AddConsumableToContent();
        AddSchematsToContent();
        materialScrollRect.Reload(this);
        // Counts the material entries only; consumables and schematics do not add to the number.
        itemsCount.Text = $"{materials.Count}/{Backpack.BackpackCapacity}";
        noConsumables.SetActive(consumables.Count == 0);
        noSchemats.SetActive(schemats.Count == 0);
        noMaterials.SetActive(materials.Count == 0);
    }

    protected override void OnDisable() => ClearBacpackView();

    private static void Show(MaterialDisplayPanel panel, Item item, int count)
    {
        panel.Init(item, -1, item.defaultRarity);
        panel.ShowItemStarsBasedOnRarity(item.defaultRarity);
        panel.SetItemCount(count);
        panel.SetSelected(false);
    }

    private void InitItemsList()
    {
        consumables = [.. ConsumableTypes.SelectMany(Backpack.GetOwnedItemsSinglyByType)];
        schemats = Backpack.GetOwnedItemsSinglyByType(ItemType.Schematic);
        materials = Backpack.GetOwnedItemsSinglyByType(ItemType.Material);
    }

    private void ClearBacpackView()
    {
        (consumables, schemats, materials) = ([], [], []);
        DestroyPanels();
    }

    private void AddConsumableToContent()
    {
        // The list repeats an item for each of its entries, and CountBy folds equal ones together:
        // three entries of one potion become a single panel with count 3.
        foreach (var (item, count) in consumables.CountBy(unit => unit))
        {
            var panel = AddPanel(consumableContent, item, count);
            panel.EnableConsumableButtonInteraction();
            panel.OnItemButtonPressedEvent += DescribeConsumable;
        }
    }

    private void AddSchematsToContent()
    {
        foreach (var (item, count) in schemats.CountBy(unit => unit))
            AddPanel(schematContent, item, count);
    }

    private MaterialDisplayPanel AddPanel(SceneObject section, Item item, int count)
    {
        var panel = material.Instantiate(section).Require<MaterialDisplayPanel>();
        Show(panel, item, count);
        panels.Add(panel);
        return panel;
    }

    /// <summary>
    /// Runs on every disabling, since the next OnEnable instantiates a full new set and would
    /// otherwise add it to the old one.
    /// </summary>
    private void DestroyPanels()
    {
        foreach (var panel in panels)
        {
            panel.ClearConsumableItem();
            panel.Object.Destroy();
        }

        panels.Clear();
    }

    private void DescribeConsumable(IListItemDisplayable entry)
    {
        // Entries that are not an Item, or have no consumable data, are ignored and leave the info
        // panel as it is.
        if (entry is Item { ConsumableData: { } consumable })
            ShowConsumableInfo(consumable);
    }
}
