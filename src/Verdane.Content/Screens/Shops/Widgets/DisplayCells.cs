/*
 * Holds templates for the rows and cells of item lists. Each builder creates its panel first, lets
 * the layout write images and labels into the panel's fields, and adds the panel to the template's
 * root. Wares and improvements share Row, which supplies the stripe, picture, name and click
 * handler, while a material is a square cell with its own wiring.
 */
namespace Verdane.Content.Screens;

/// <summary>The cells of the main menu's lists.</summary>
internal static class DisplayCells
{
    /// <summary>
    /// Each material cell builds this many stars up front, and its panel receives them as a list of
    /// objects.
    /// </summary>
    private const int MostStars = 4;

    /// <summary>A row for a weapon or an outfit.</summary>
    public static readonly Template Ware = new("WareRow", root =>
    {
        // Created before the row, since the out arguments below write into it and Row binds the
        // click to it.
        var panel = new ItemDisplayPanel { listOfItems = GameItems.Catalogue };
        root.Shows(Row(
            panel,
            Ui.Row(
                Ui.RankStars(12).Into(out panel.rankIcon),
                Ui.Small().Bold().OneLine().Into(out panel.levelDigit)
                    .Holding(Ui.Icon(Icons.Upgrade, 11).Colored(Theme.Muted).Docked(Dock.Left, -14)),
                Ui.Small().Bold().OneLine().WithFont(out var rarityFont).As(out var rarity)).Gap(20),
            Ui.Chip("Shop_New", Theme.Accent).As(out var forSale),
            Ui.Cost().As(out var price),
            Ui.Small("Shop_Bought").OneLine().As(out var bought),
            EquippedMark().As(out var equipped),
            Ui.Icon(Icons.Lock, 16).Colored(Theme.Danger).As(out var locked)));
        (panel.unlockableIcon, panel.lockedOverlay) = (forSale.Object, locked.Object);
        panel.rarityName = (rarity, rarityFont);
        root.Add(panel);
        // The marks are split between two components: the tag takes the price, bought and equipped
        // marks, and the panel itself takes the new and locked ones.
        root.Add(new WareTag
        {
            itemPanel = panel,
            pricesContainer = GameBalance.Prices,
            price = price,
            ownedMark = bought.Object,
            equippedMark = equipped.Object,
        });
        // The badge has to come first, because the notification takes it as its parent node.
        var badge = Badges.On(panel, null);
        root.Add(new WeaponUnlockedNotification { weapons = GameItems.Weapons, itemPanel = panel, parentNode = badge });
    });

    public static readonly Template Improvement = new("ImprovementRow", root =>
    {
        // Can use Row because it is an ItemDisplayPanel too. Unlike a ware, it holds its equipped
        // mark itself, without a WareTag.
        var panel = new ImprovementDisplayPanel();
        root.Shows(Row(panel, Ui.Small().OneLine().Into(out panel.requiedLevelText), EquippedMark().As(out var fitted)));
        panel.equippedMark = fitted.Object;
        root.Add(panel);
    });

    /// <summary>A square for one unit of a material, or for a stack of consumables.</summary>
    public static readonly Template Material = new("MaterialCell", root =>
    {
        // Made up front, as the cell's layout and the panel both need the same button.
        var button = new Button();
        // The list is needed: the row and the panel must share these images, and a lazy query
        // would build a second set for the panel.
        var stars = Enumerable.Range(0, MostStars).Select(_ => Ui.Icon(Icons.Star, 9).Colored(Theme.Gold)).ToList();
        root.Shows(Ui.ItemCell(68, button).As(out var parts).Holding(
            Ui.Row([.. stars]).Gap(0).Docked(Dock.TopLeft, 4),
            Ui.Icon(Icons.Info, 13).Colored(Theme.Info).Docked(Dock.TopRight, 4).Hidden().As(out var info)));
        // The frame alone is hard to tell from the gold of a legendary item.
        parts.Selected.Holding(Ui.Circle(Theme.Good, 18).Docked(Dock.BottomLeft, 4).Holding(Ui.Icon(Icons.Check, 12).Floating()));
        // The argument is evaluated first, so the panel is created, filled and added to the root
        // before its ButtonClick is bound. The border is the selection frame's object, so the
        // check mark held inside the frame shows and hides with it.
        button.OnClick(root.Add(new MaterialDisplayPanel
        {
            button = button,
            itemIcon = parts.Icon,
            count = parts.Amount,
            border = parts.Selected.Object,
            rarityIcon = parts.Rarity.ByRarity(),
            itemStars = stars.ConvertAll(star => star.Object),
            consumableInfoDot = info.Object,
        }).ButtonClick);
    });

    /// <summary>
    /// Makes a new image at each call, since every row needs a mark of its own.
    /// </summary>
    private static Image EquippedMark() => Ui.Icon(Icons.Check, 20).Colored(Theme.Good).Named("Equipped");

    /// <summary>
    /// Writes the picture, name, selection button and rarity stripe into the panel, so callers set
    /// only what is special to their row. The text column grows, which pushes the marks to the far
    /// end in the order given.
    /// </summary>
    private static SelectableButton Row(ItemDisplayPanel panel, Component details, params Component[] marks)
    {
        var row = Ui.Pressable(new SelectableButton(), ButtonStyle.Choice,
        [
            Ui.Box(Theme.Common).Sized(3, 44).As(out var stripe),
            Ui.Icon(size: 56).Into(out panel.itemIcon),
            Ui.Column(Ui.Strong().Into(out panel.itemNameText), details).Gap(2).Along(Align.Center).Grow(),
            .. marks,
        ]).Pad(8, 3).Gap(8).OnClick(panel.ButtonClick);
        (panel.ButtonSelectionController, panel.rarityIcon) = (row, stripe.ByRarity());
        return row;
    }
}
