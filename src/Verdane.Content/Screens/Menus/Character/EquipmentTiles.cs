/*
 * Makes the tiles for weapons, usable items and clothes that the overview page lays out and hands
 * to its controller. The three list methods call one small builder per tile, which creates the
 * view item that fits and passes it to Dress for its button, icons and name. Tiles with a slot
 * number also go through OfSlot. Weapon slots come first and item slots carry on from them, so
 * both depend on the length of WeaponSlots.
 */
namespace Verdane.Content.Screens;

/// <summary>The tiles that show what the character carries and wears.</summary>
internal static class EquipmentTiles
{
    /// <summary>What each of the first slots is meant for. The rest are for things to use.</summary>
    public static readonly WeaponTypes[] WeaponSlots =
        [WeaponTypes.Melee, WeaponTypes.Pistol, WeaponTypes.Shotgun, WeaponTypes.Rifle, WeaponTypes.Bow];

    /// <summary>
    /// Select also passes the position, so a weapon type's place in WeaponSlots is its slot number:
    /// Melee is 0 and Bow is 4. Reordering the array moves the types to other slots.
    /// </summary>
    public static List<EquippedViewItem> Weapons() => [.. WeaponSlots.Select(Weapon)];

    /// <summary>
    /// Starts at slot 5, right after the weapons, and includes SecondExtraSlot itself, hence the +
    /// 1. If that slot were 8, the count would be 8 + 1 - 5 = 4, giving slots 5 to 8.
    /// </summary>
    public static List<EquippedViewItem> Items() =>
        [.. Enumerable.Range(WeaponSlots.Length, SkillTrees.SecondExtraSlot + 1 - WeaponSlots.Length).Select(Item)];

    /// <summary>
    /// OverviewScreen cuts this list after the fourth tile, so head to gloves form one shelf and
    /// trousers to wardrobe the other. Adding or moving a tile changes what lands on which shelf.
    /// </summary>
    public static List<EquippedViewItem> Clothes() =>
    [
        .. new[] { OutfitType.head, OutfitType.top, OutfitType.onTop, OutfitType.gloves, OutfitType.trousers, OutfitType.shoes }.Select(
            Worn),
        Backpack(),
        Wardrobe(),
    ];

    private static EquippedViewItem Weapon(WeaponTypes category, int slot)
    {
        var tile = new EquippedWeaponViewItem { itemCategory = category, equipmentSlotNumber = slot, listOfItems = GameItems.Catalogue };
        var details = Ui.Row(
            Ui.RankStars(12).As(out tile.rankIcon),
            Ui.Formatted(Ui.Small().OneLine(), "Shop_LevelShort").As(out tile.lvl),
            Ui.Spacer(),
            Ui.Amount(Icons.Ammo, Theme.Muted).Part(out tile.ammonCount).As(out var ammo)).Gap(Theme.Tight).Height(20);
        tile.ammonCount.TextSize(Theme.SmallText);
        (tile.lvlContainer, tile.ammoContainer) = (tile.lvl.Object, ammo.Object);
        return OfSlot(Dress(tile, $"Slot{slot}", OutfitLook.IconOf(category), out tile.itemRender, details));
    }

    private static EquippedViewItem Item(int slot)
    {
        var tile = new EquippedUsableItemViewItem { equipmentSlotNumber = slot, listOfItems = GameItems.Catalogue };
        return OfSlot(Dress(tile, $"Slot{slot}", Icons.Plus, out tile.icon));
    }

    private static EquippedViewItem Worn(OutfitType type)
    {
        var tile =
            new EquippedOutfitViewItem { outfitType = type, outfitsList = Outfits.Catalogues, unequippedKey = OutfitLook.KeyOf(type) };
        return Dress(tile, $"Worn_{type}", OutfitLook.IconOf(type), out tile.icon);
    }

    private static EquippedViewItem Backpack()
    {
        var tile = new InventoryViewBackpackItem { outfitsListForModelsController = Outfits.Catalogues, unequippedKey = "Backpack" };
        return Dress(tile, "Worn_back", Icons.Backpack, out tile.outfitIcon);
    }

    private static EquippedViewItem Wardrobe()
    {
        // Dress runs first because it fills the name text and the icons changed below. The picture
        // is discarded, as this tile is a link and has no item of its own to show.
        var tile = Dress(new LinkOutfitViewItem(), "Wardrobe", Icons.Shirt, out _);
        Caption caption = "Overview_Wardrobe";
        caption.ShowOn(tile.nameText);
        tile.unequippedIcon!.Require<Image>().Color = Theme.Accent;
        tile.lockedIcon!.Hidden();
        return tile;
    }

    /// <summary>
    /// The slot number counts from 0 and viewIndex from 1, so slot 0 gets index 1.
    /// </summary>
    private static EquippedViewItem OfSlot(EquippedSlotViewItem tile)
    {
        (tile.viewIndex, tile.unequippedKey) = (tile.equipmentSlotNumber + 1, "Overview_EmptySlot");
        return tile;
    }

    /// <summary>
    /// Writes the controls it makes into the tile's own fields, and returns T so that OfSlot still
    /// receives an EquippedSlotViewItem. Without details the column is handed null as its last
    /// child.
    /// </summary>
    private static T Dress<T>(T tile, string name, Sprite emptyIcon, out Image picture, Component? details = null)
        where T : EquippedViewItem
    {
        var button = Ui.Choice(
            Ui.Cover(GamePalette.Colors.DefaultItemBackground).Stretched(1).Rounded(Theme.Radius - 1).Underlit()
                .As(out tile.backgroundImage),
            Ui.Column(
                Ui.Area(
                    Ui.Icon().Stretched(8).As(out picture),
                    Ui.Icon(emptyIcon, 40).Colored(Theme.Faint).Floating().As(out var empty),
                    Ui.Icon(Icons.Lock, 32).Floating().Into(out tile.lockedIcon)).Grow(),
                Ui.Text().Bold().Centered().WithFont(out tile.nameTextFontController).As(out tile.nameText),
                details).Gap(4).Grow().Aligned(Align.Fill)).Named(name).Pad(10).Grow().Aligned(Align.Fill);

        tile.unequippedIcon = empty.Object;
        tile.colorPalette = GamePalette.Colors;
        (tile.defaultNameMaterialId, tile.lockedNameMaterialId) = (GameFonts.Plain, GameFonts.Muted);
        return button.OnClick(tile.OnClickedItem).Object.Add(tile);
    }
}
