/*
 * Builds the windows for chests and stashes out of two mirrored halves, one for the backpack and
 * one for the container. Each half is a StorageItemsView with its own tabs, item grid and details
 * column, and the verb "Put" or "Take" picks its captions and object names. The helpers create a
 * view first, fill its fields through out arguments while the layout is being made, and attach it
 * to the finished column at the end. A StorageItemViewManager then joins the halves, and
 * StallWindow receives them as its only page.
 */
using Group = Verdane.Game.UI.ItemsContainerView<Verdane.Game.Items.ItemType, Verdane.Game.Items.StorageItemDisplayView>.ItemCategoryList;

namespace Verdane.Content.Screens;

/// <summary>
/// The windows of chests and stashes: the backpack on the left, the container on the right. So the button that takes something out is the one
/// under a thumb that has just opened a chest.
/// </summary>
internal static class StorageWindows
{
    private const float DetailsWidth = 236;
    private const float PictureHeight = 76;

    /// <summary>What moves at once: a stack of nearly anything, and of rounds a good part.</summary>
    private const int Armful = 30;

    /// <summary>
    /// Every read builds a new list, so the two halves don't share one. The order is that of the
    /// category tabs.
    /// </summary>
    private static List<Group> Groups =>
    [
        new(ItemType.Weapon, ItemType.Usable, ItemType.Improvement),
        new(ItemType.Food, ItemType.Potion, ItemType.FoodNotEdible),
        new(ItemType.Ammo),
        new(ItemType.Material, ItemType.Schematic, ItemType.Quest, ItemType.TreasureHint),
    ];

    public static void Add(SceneDraft scene)
    {
        Add(scene, InteractableWindowType.Chest, "Storage_Loot", Icons.Chest);
        Add(scene, InteractableWindowType.Stash, "Storage_Title", Icons.Crate);
    }

    /// <summary>
    /// Chest and stash differ in type, title, icon and first focus, and in nothing else here.
    /// </summary>
    private static void Add(SceneDraft scene, InteractableWindowType type, string titleKey, Sprite icon)
    {
        var sides = Ui.Row(Side(Ui.Section("Storage_Backpack"), "Put").As(out var backpack), Side(Ui.Section(), "Take").As(out var container))
            .Gap(20);
        // Only the backpack is filtered, so things that can't be stored aren't offered there,
        // while the container shows whatever it holds.
        backpack.allowOnlyStashableItems = true;

        // Whoever opens a chest wants what is in it. A stash is as often filled.
        container.itemDescription.moveAllButton.StartsFocus = type == InteractableWindowType.Chest;
        // The manager and the setter of the backpack's items both live on the object that holds
        // the two halves.
        sides.Object.Add(new StorageItemViewManager
        {
            storageItemsView = container,
            inventoryItemsView = backpack,
            inventoryItemsSetter = sides.Object.Add(new InventoryStorageItemsController()),
        });
        StallWindow.Add(scene, type, titleKey, icon, new StallWindow.Page(titleKey, icon, sides));
    }

    /// <summary>
    /// With the verb "Put" the column is named Put and its buttons use Storage_PutAll,
    /// Storage_PutOne and Storage_PutSome, so a new verb needs all three texts.
    /// </summary>
    private static StorageItemsView Side(Label title, string verb)
    {
        var view = new StorageItemsView { listOfItems = GameItems.Catalogue, colorPalette = GamePalette.Colors, categoryTypes = Groups };
        // Made before the column, as the button that moves everything stands in the header but
        // belongs to the details view.
        var details = Details(verb).As(out view.itemDescription);
        var column = Ui.Column(
            Ui.Row(
                title.As(out view.title),
                Ui.Icon(Icons.Crate, 18).As(out var slotIcon),
                Ui.Strong().As(out view.slotsText),
                Ui.Spacer(),

                // Far from the button that moves one, so that it is not pressed for that.
                Ui.Button($"Storage_{verb}All").As(out details.moveAllButton)).Gap(8).Height(Theme.ControlHeight),
            Ui.CategoryTabs(Groups.Count + 1).As(out view.categoriesController),
            Ui.Row(
                Ui.Well(
                    Ui.CellGrid(ItemCells.Cell).As(out view.itemList),
                    Ui.EmptyNote(Icons.Crate, default).Part(out view.emptyReason).Hidden().As(out var empty)).Grow().Aligned(Align.Fill),
                details).Gap(10).Grow());

        (view.slotIcon, view.emptyText) = (slotIcon.Object, empty.Object);
        return column.Named(verb).Gap(8).Grow().Aligned(Align.Fill).Object.Add(view);
    }

    /// <summary>
    /// Returns the view attached to its column. Its moveAllButton is still unset at that point, and
    /// Side supplies it.
    /// </summary>
    private static StorageItemDisplayView Details(string verb)
    {
        var view = new StorageItemDisplayView { takeAmount = Armful };
        // The item's picture takes 76 only where the theme is tall and 0 otherwise, leaving the
        // room to the text and buttons.
        var column = Ui.Side(
            Ui.ItemDetails(Theme.IsTall ? PictureHeight : 0).As(out view.itemDescription),
            WeaponCard().As(out view.weaponDataDisplayer),
            WeaponStats().As(out view.weaponStatsDisplayer),
            Ui.Spacer(),
            Ui.Row(
                Ui.Primary($"Storage_{verb}One").MinWidth(0).Grow().As(out view.moveOneButton),
                Ui.Button(Ui.Literal("")).Named($"Storage_{verb}Some").MinWidth(0).Grow().Part(out Label some)
                    .As(out view.moveAmountButton)).Gap(6));

        // The button starts with an empty literal because its text is a format that this label
        // fills, with the amount in it.
        view.takeAmountText = some.Object.Add(new LocalizedLabelFormatted { key = $"Storage_{verb}Some" });
        return column.Pad(12).Gap(6).Width(DetailsWidth).Object.Add(view);
    }

    /// <summary>
    /// The component sits on a column that starts hidden, so the details view keeps the reference
    /// to it and has to bring it up for a weapon.
    /// </summary>
    private static WeaponDataDisplayer WeaponCard()
    {
        var card = new WeaponDataDisplayer();
        var column = Ui.Column(
            Ui.Heading().As(out card.itemName),
            Ui.Showcase(out card.itemRender, PictureHeight)
                .Holding(Ui.Amount(Icons.Ammo, Theme.Muted).Part(out card.ammoCount).Docked(Dock.BottomRight, 8).As(out var ammo)),
            Ui.Small().Bold().WithFont(out card.rarityTextFontController).As(out card.rarityInfo));
        card.ammoContainer = ammo.Object;
        return column.Hidden().Object.Add(card);
    }

    private static WeaponStatsDisplayer WeaponStats()
    {
        var stats = new WeaponStatsDisplayer();
        // Hidden at first like the card above it. The row with stars and level is handed over as
        // an object of its own, so it can be shown or hidden apart from the damage.
        var column = Ui.Column(
            Ui.StatList(1).As(out stats.damagePerSecond),
            Ui.Row(Ui.RankStars().As(out stats.rank), Ui.Spacer(), Ui.Strong().As(out var level)).As(out var progress));
        stats.upgradeProgressionView = progress.Object;
        stats.level = level.Object.Add(new LocalizedLabelFormatted { key = "Upgrade_Level" });
        return column.Hidden().Object.Add(stats);
    }
}
