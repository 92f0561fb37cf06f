/*
 * Builds the shop's card for one weapon and returns the ShopWeaponView that runs it. The view is
 * created first, since the buttons bind to its methods and the layout writes labels and icons into
 * its fields. Build assembles the card, while Ammunition and Skins each build one row and register
 * its parts with the same view. Requests to level up or rank up go on to the menu.
 */
using ButtonType = Verdane.Game.UI.ButtonSoundController.ButtonType;

namespace Verdane.Content.Screens;

/// <summary>What the main menu's shop says about one weapon, and the ways to improve it or be rid of it.</summary>
internal static class WeaponCard
{
    /// <summary>The card still needs its empty note, and the window in which it is dismantled.</summary>
    public static ShopWeaponView Build(MainMenuManagerBase menu)
    {
        var view = new ShopWeaponView
        {
            weaponList = GameItems.Catalogue,
            itemDisplay = new ItemDisplayPanel { listOfItems = GameItems.Catalogue },
            placeholderImage = Icons.Sparkle,
            dismantleTextKey = "Inventory_Dismantle",
            sellTextKey = "Shop_Sell",
        };

        // Built ahead of the card because its place depends on the theme. A tall one shows it
        // below the upgrade buttons, any other puts it at the end of the scrolling part, and the
        // unused place gets null. It must never stand in both.
        var dismantle = Ui.Button(icon: Icons.Hammer, style: ButtonStyle.Quiet).Named("Dismantle").Part(out view.dismantleButtonText).Height(32)
            .OnClick(view.OnDismantleActivePanel);
        var card = Ui.Column(
            Ui.Row(
                Ui.Box(Theme.Common).Sized(4, 24).As(out var stripe),

                // A long name takes two lines beside four stars.
                Ui.Text().TextSize(Theme.HeadingText).Bold().Grow().Into(out view.itemDisplay.itemNameText),
                Ui.Icon(Icons.Upgrade, 14).Colored(Theme.Muted),
                Ui.Strong().OneLine().As(out view.levelDigit),
                Ui.RankStars().Into(out view.itemDisplay.rankIcon)).With(view.itemDisplay),
            Ui.Scroll(
                Ui.Text().Muted().As(out view.descriptionText),
                Ui.Divider(),
                Ui.Column(Ui.StatList(WeaponStall.StatRows).As(out view.statsView), Ui.WeaponFacts().As(out view.facts)).Gap(Theme.Tight),
                Ammunition(view),
                Skins(view),
                Theme.IsTall ? null : dismantle).Gap(8),
            Ui.Actions(
                Ui.Button("Upgrade_LevelUp").OnClick(menu.OpenWeaponLevelUpPanel).As(out var levelUp),
                Ui.Button("Upgrade_RankUp").OnClick(view.OnUpgradeButtonClick).As(out var rankUp)).As(out var upgrades),
            Theme.IsTall ? dismantle : null).Named("WeaponCard").Gap(8).Grow();

        // The level-up button calls the menu directly, but the rank-up button calls the view, so
        // the menu has to listen to the view's event to open its panel.
        view.OnUpgradeButtonClickEvent += menu.OpenWeaponUpgradePanel;
        view.itemDisplay.rarityIcon = stripe.ByRarity();
        (view.upgradeButtons, view.weaponDismantleButton) = (upgrades.Object, dismantle.Object);
        // The badges go on the two upgrade buttons, so this has to wait until the card has been
        // laid out.
        view.weaponUpgradeNotification = card.Object.Add(new WeaponUpgradeNotification
        {
            levelUpNode = Badges.On(levelUp, null),
            upgradeNode = Badges.On(rankUp, null),
        });
        return card.Object.Add(view);
    }

    /// <summary>
    /// The whole row and the buy button are registered separately, so the view can switch off the
    /// purchase and still show the amount.
    /// </summary>
    private static StackLayout Ammunition(ShopWeaponView view)
    {
        var row = Ui.Row(
            Ui.Amount(Icons.Ammo, Theme.Text).Part(out view.ammoAmountText).Grow(),
            Ui.PricedButton("Shop_BuyAmmo", Icons.Coin, out view.ammoCostText, ButtonStyle.Normal).Height(34).Sounding(ButtonType.Buy)
                .OnClick(view.OnBuyAmmoButtonClick).As(out var buy));
        (view.ammoPanel, view.buyAmmoWithCostPanel) = (row.Object, buy.Object);
        return row;
    }

    /// <summary>
    /// Buying, equipping and the check mark all take a place in the row at once. The view gets each
    /// as an object of its own, so it can show the one that fits the skin on display.
    /// </summary>
    private static StackLayout Skins(ShopWeaponView view)
    {
        var row = Ui.Row(
            Ui.Text("Shop_Skin").Muted().OneLine(),
            Ui.IconButton(Icons.Left, ButtonStyle.Quiet, 30).Named("PreviousSkin").OnClick(view.OnPreviouSkinButton),
            Ui.Icon(size: 24).As(out view.currentSkinIcon),
            Ui.IconButton(Icons.Right, ButtonStyle.Quiet, 30).Named("NextSkin").OnClick(view.OnNextSkinButton),
            Ui.Spacer(),
            Ui.Choice(Ui.Cost().As(out var cost)).Named("BuySkin").Pad(12, 5).OnClick(view.OnBuySkinButton).As(out var buy),
            Ui.Button("Shop_Equip").Named("EquipSkin").Height(32).OnClick(view.OnEquipSkinButton).As(out var equip),
            Ui.Icon(Icons.Check).Colored(Theme.Good).As(out var equipped)).Gap(6);
        view.skinPanel = row.Object;
        (view.skinCost, view.skinBuyButton, view.skinEquipPanel, view.skinIsEquippedPanel) =
            (cost, buy.Object, equip.Object, equipped.Object);
        return row;
    }
}
