/*
 * Builds the weapon page: category tabs on top, a grid of weapons on the left and a details panel
 * on the right. Build creates the view first and fills its fields while the layout is put
 * together, then attaches the view to that layout. Details makes the right-hand side and its three
 * components, for skins and equipping, for stats and for the item's data, and stores each of them
 * in the same view.
 */
using static Verdane.Game.Items.WeaponTypes;

namespace Verdane.Content.Screens;

/// <summary>The player's weapons.</summary>
internal static class WeaponOverviewScreen
{
    public static WeaponOverviewView Build()
    {
        // The categories have to be set before the layout, which sizes the tab bar by their count.
        // The first category takes all enum values but NotWeapon, so a new weapon type appears
        // there by itself; the narrower tabs name their types and must be extended by hand.
        var view = new WeaponOverviewView
        {
            listOfItems = GameItems.Catalogue,
            categories =
            [
                new("Weapons_All", [.. Enum.GetValues<WeaponTypes>().Where(type => type != NotWeapon)]),
                new("Weapons_Melee", Melee),
                new("Weapons_Pistols", Pistol),
                new("Weapons_Shotguns", Shotgun),
                new("Weapons_Rifles", Rifle, SniperRifle),
                new("Weapons_Bows", Bow),
            ],
        };

        // The result is not kept, because the view is attached at the end of the chain and leads
        // back to the page. The slot wheel shares the side panel with the details and starts
        // hidden.
        Ui.Column(
            view.categoriesController = Ui.CategoryTabs(view.categories.Count),
            Ui.Row(
                Ui.Panel(
                    view.itemList = Ui.CellGrid(ItemCells.Cell),
                    Ui.EmptyNote(Icons.Pistol, "Weapons_Empty").Hidden().As(out var empty)).Width(470),
                Ui.Panel(Details(view), view.equipmentSlotSelector = SlotWheel.Build().Grow().Hidden()).Grow().As(out var side))
                .Across(Align.Fill).Gap(14).Grow()).Named("Weapons").With(view);
        (view.emptyText, view.sidePanelBackground) = (empty.Object, side.Object);
        return view;
    }

    /// <summary>
    /// Expects a view that is not yet complete and writes three of its fields, so it has to run for
    /// the view to be usable.
    /// </summary>
    private static StackLayout Details(WeaponOverviewView view)
    {
        // Created ahead of the layout so that the buttons below can bind to its methods.
        var actions = view.weaponEquippableWithSkin = new WeaponEquippableWithSkinController();
        var details = Ui.Column(
            Ui.Row(Ui.Icon(size: 40).As(out var picture), Ui.WeaponTitle(out var name, out var rarity, out var rarityFont).Grow()),
            Ui.Stage(Ui.WeaponPicture()).With(new RotateWeaponController()),
            Ui.Row(
                Ui.Card(Ui.StatList(5).As(out var stats)).Grow(),
                Ui.Card(
                    Ui.Column(Ui.RankStars().As(out var rank), Ui.Formatted(Ui.Strong(), "Menu_LevelNumber").As(out var level))
                        .As(out var progress),
                    Ui.Amount(Icons.Ammo, Theme.Muted).Part(out Label ammoCount).As(out var ammo)).Width(170)).Across(Align.Fill),
            Ui.Row(
                Ui.Row(
                    Ui.IconButton(Icons.Left).Named("PreviousSkin").OnClick(actions.OnPrevSkinButton),
                    actions.skinIcon = Ui.Icon(size: 32),
                    Ui.IconButton(Icons.Right).Named("NextSkin").OnClick(actions.OnNextSkinButton)).As(out var skins),
                Ui.Button("Weapons_Unequip", Icons.Backpack).OnClick(actions.OnUnequipButton).As(out var unequip),
                Ui.Primary(icon: Icons.Hand).Named("Weapons_Equip").Part(out actions.equipText).Grow()
                    .OnClick(actions.OnEquipButton).As(out var equip))).Grow().With(actions);

        (actions.skinButtonsContainer, actions.equipButton, actions.unequipButton) = (skins.Object, equip.Object, unequip.Object);
        // The progression view is the column around both stars and level, so the two can be shown
        // or hidden as one.
        view.weaponStatsDisplayer = details.Object.Add(
            new WeaponStatsDisplayer { damagePerSecond = stats, upgradeProgressionView = progress.Object, rank = rank, level = level });
        // The container is the whole ammo amount with its icon, while the count is just the label
        // within it.
        view.weaponDataDisplayer = details.Object.Add(new WeaponDataDisplayer
        {
            itemName = name,
            rarityInfo = rarity,
            rarityTextFontController = rarityFont,
            itemRender = picture,
            ammoContainer = ammo.Object,
            ammoCount = ammoCount,
        });
        return details;
    }
}
