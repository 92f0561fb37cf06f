/*
 * Loads a tab's weapons into a list, keeps track of the selected row and shows its details. A
 * change of tab or a call to RefreshView leads to SetItemsFromCategory, which gathers rows from
 * the subclass's GetOffers, sorts them, reloads the list and ends in SelectItem. That passes the
 * offer on to the subclass's UpdateViewDescription. The list asks back for its cells through
 * GetItemCount and SetCell. A row is known by its index in offers, so an index holds just until
 * the next load.
 */
using System.Diagnostics.CodeAnalysis;

namespace Verdane.Game.Shops;

/// <summary>What the merchant's buy, sell and upgrade views share: tabs, a list of weapons by level, and a selection.</summary>
public abstract class WeaponShopView : Component, IListSource, ISelectableItemContainer
{
    [Wired] internal ItemsCollection listOfItems;
    [Wired] internal CategoryListController categoriesController;
    [Wired] internal RecyclingList itemListContainter;
    [Wired] internal SceneObject descriptionObject;
    internal WeaponCategory[] categories = [];
    [Wired] internal ItemInShopLocker itemInShopLocker;
    [Wired] internal SceneObject emptyText;
    [Wired] internal SceneObject itemsListObject;
    internal List<RarityType> rarityToDisplay = [];

    private List<WeaponOffer> offers = [];
    private WeaponCategory? selectedCategory;
    /// <summary>
    /// An index into offers, with -1 for no selection yet. It may point past the end after a
    /// reload, which Selected turns into null.
    /// </summary>
    private int currentSelectedIndex = -1;

    public event Action<int>? OnSelectedItemChanged;

    protected static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    /// <summary>The weapon that the player comes for, which is selected each time the view opens.</summary>
    protected virtual Item? Wanted => null;

    protected WeaponOffer? Selected => offers.ElementAtOrDefault(currentSelectedIndex);

    public int GetItemCount() => offers.Count;

    public void SetCell(IListCell cell, int index)
    {
        var itemCell = (ItemCell)cell;
        var offer = offers[index];
        // A tab of owned weapons leaves the checkmark out, since it would be on every row.
        var isMarkedAsOwned = offer.Owned is not null && selectedCategory is { onlyOwned: false };
        itemCell.SetData(
            new ItemCellData(index, offer.Item.GetImage(offer.Owned), offer.Rarity) { Item = offer.Item, IsCheckmarked = isMarkedAsOwned });
        itemCell.ChangeLockState(offer.IsLocked(itemInShopLocker));
        itemCell.ManualSelect(index == currentSelectedIndex);
        itemCell.ListenToClick(SelectItem);
    }

    public void RefreshView() => SetItemsFromCategory(selectedCategory ?? categories[0]);

    /// <summary>
    /// Accepts an index without a row, such as 0 on an empty list: the details are hidden, and
    /// neither the event nor the subclass hears of it.
    /// </summary>
    public void SelectItem(int index)
    {
        currentSelectedIndex = index;
        itemListContainter.MarkOnly(index);
        if (!TryEnableDescription(out var offer))
            return;

        OnSelectedItemChanged?.Invoke(offer.Item.itemId);
        UpdateViewDescription(offer);
    }

    protected abstract IEnumerable<WeaponOffer> GetOffers(Item weapon, bool onlyOwned);

    protected abstract void UpdateViewDescription(WeaponOffer offer);

    /// <summary>The kind of weapon of which a tab first shows the equipped one.</summary>
    protected virtual WeaponTypes FirstTypeOf(WeaponCategory category) => category.categoryTypes[0];

    /// <summary>
    /// Makes one offer for each rarity on display, in that order. Owned is the first saved copy of
    /// that rarity, or null, so several copies of one rarity still make a single row.
    /// </summary>
    protected IEnumerable<WeaponOffer> OffersByRarity(Item weapon, bool onlyOwned) => rarityToDisplay
        .Select(rarity => new WeaponOffer(weapon, rarity, PlayerSaveController.GetFirstItemSaveDataById(weapon.itemId, rarity)))
        .Where(offer => !onlyOwned || offer.Owned is not null);

    protected override void OnStart()
    {
        categoriesController.SetupCategories(categories);
        categoriesController.SelectCategory(categories[0]);
        // Attached after the first selection, so that call loads no list through this handler.
        // ShowWanted has to come later still, as it relies on the handler to load the tab that it
        // picks.
        categoriesController.OnCategoryChanged += SetItemsFromCategory;
        ShowWanted();
    }

    protected override void OnEnable()
    {
        MenuModelsController.Current?.characterModel.EnableCharacterModel(false);
        // Loads the rows anew each time the view opens, as the player's level and weapons may have
        // changed. ShowWanted then searches those rows.
        RefreshView();
        ShowWanted();
    }

    protected override void OnDisable() => MenuModelsController.Current?.weaponModel.DeactivateAllWeapons();

    /// <summary>By the level that each weapon needs at its rarity. Equals keep their order.</summary>
    private static List<WeaponOffer> SortByRarity(IEnumerable<WeaponOffer> offers) => [.. offers.OrderBy(offer => offer.RequiredLevel)];

    private bool TryEnableDescription([NotNullWhen(true)] out WeaponOffer? offer)
    {
        offer = Selected;
        descriptionObject.SetActive(offer is not null);
        return offer is not null;
    }

    private void SetItemsFromCategory(CategoryData data)
    {
        var category = (WeaponCategory)data;
        var weapons = category.categoryTypes.SelectMany(listOfItems.GetItemsByAdditionalType);
        offers = SortByRarity(weapons.SelectMany(weapon => GetOffers(weapon, category.onlyOwned)));
        emptyText.SetActive(offers.Count == 0);
        itemsListObject.SetActive(offers.Count > 0);
        itemListContainter.Reload(this);
        // Has to stand between the two assignments: offers is already the new list, while
        // selectedCategory is still the old tab. A refresh of the same tab thus keeps its row if
        // that index still exists. If row 4 of five was sold, rows 0 to 3 remain, Selected is null
        // and the equipped weapon's row is taken.
        var keepsRow = category == selectedCategory && Selected is not null;
        selectedCategory = category;
        SelectItem(keepsRow ? currentSelectedIndex : RowOfEquippedWeapon(category));
    }

    private void ShowWanted()
    {
        if (Wanted is not { } weapon)
            return;
        // The tab is chosen before the searches below, because they look through offers, which
        // holds the rows of one tab.
        categoriesController.SelectCategory(Array.Find(categories, category => category.categoryTypes.Contains(weapon.additionalType)));
        // An owned row is preferred to an earlier unowned one: with the weapon unowned in row 2
        // and owned in row 5, row 5 is selected.
        var owned = offers.FindIndex(offer => offer.Item == weapon && offer.Owned is not null);
        var row = owned >= 0 ? owned : offers.FindIndex(offer => offer.Item == weapon);
        if (row >= 0)
            SelectItem(row);
    }

    private int RowOfEquippedWeapon(WeaponCategory category)
    {
        var equipped = listOfItems.GetFirstEquippedItemOfType(FirstTypeOf(category));
        // FindIndex gives -1 when the equipped weapon is not listed, and Max turns that into the
        // first row. Rarity is not compared, so the first row with the same item id counts.
        return Math.Max(0, offers.FindIndex(offer => offer.Item.itemId == equipped.Id));
    }
}
