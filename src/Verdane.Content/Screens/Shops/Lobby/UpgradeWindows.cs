/*
 * Adds three hidden windows to the lobby, in which a weapon gains levels from materials, gains a
 * rank or is dismantled. Add ties them to one WeaponUpgradeManager, to the menu and to the shop's
 * weapon card. LevelUp, RankUp and Dismantle each create a controller first, let the layout fill
 * its fields through out arguments, and then put it on the frame that Window makes. Nothing here
 * opens a window; closing one only deactivates its object, so the controller and its layout remain
 * for the next time.
 */
using ButtonType = Verdane.Game.UI.ButtonSoundController.ButtonType;

namespace Verdane.Content.Screens;

/// <summary>The windows in which the main menu's shop levels, ranks up and dismantles a weapon.</summary>
internal static class UpgradeWindows
{
    /// <summary>
    /// Needs a shop from ShopScreen.Build, with weaponItemList and its weaponView already set,
    /// since all three windows refer to them.
    /// </summary>
    public static void Add(SceneObject root, MainMenuManagerBase menu, ShopController shop)
    {
        // Stored in the menu and in a local at once, and created before the windows because the
        // button in RankUp binds to one of its methods.
        var manager = menu.weaponUpgradeManager = root.Add(new WeaponUpgradeManager { listOfWeapons = GameItems.Catalogue });
        var weapons = shop.weaponItemList;
        // The last argument also completes the weapon card, which WeaponCard.Build leaves without
        // its dismantling window.
        root.Screen(ScreenOrders.LobbyWindow,
            LevelUp(weapons, out var highestLevel).As(out manager.levelUpController),
            RankUp(manager, shop).As(out manager.upgradeController),
            Dismantle(weapons.weaponView).As(out weapons.weaponView.weaponDismantleController));
        // The label stands in the level-up window, but the event comes from the rank-up
        // controller, so the two meet only here. A reported level of 20 makes the label read "/
        // 20".
        manager.upgradeController.OnRankUp += level => highestLevel.Text = $"/ {level}";
        (menu.weaponLevelUpWindowController, menu.weaponUpgradeController) = (manager.levelUpController, manager.upgradeController);
    }

    /// <summary>
    /// Hands out the label of the highest level because the controller gets no reference to it; Add
    /// keeps it up to date.
    /// </summary>
    private static WeaponLevelUpWindowController LevelUp(WeaponListController weapons, out Label highestLevel)
    {
        // Holds the figures beside the materials and is attached to that side column, while the
        // window's controller goes on the modal.
        var info = new WeaponLevelUpInfo();
        var window = new WeaponLevelUpWindowController
        {
            weaponList = weapons,
            levelUpInfo = info,
            listOfWeapons = GameItems.Catalogue,
            audioSource = new SoundSource { Clip = UiSounds.LevelUpWeapon },
        };

        // The height is 420 wherever the least canvas height is 595 or more. Below that it shrinks
        // to leave 175 units for everything around the body: a least height of 540 would give 365.
        var body = Ui.Row(
            Ui.Column(
                Ui.Text("Upgrade_FeedAdvice").Muted(),
                Ui.Well(Ui.Layers(
                    Materials().As(out var materials),
                    Ui.EmptyNote(Icons.Crate, "Upgrade_NoMaterials").Hidden().As(out var noMaterials)).Grow()),
                Ui.Actions(
                    Ui.Button("Upgrade_PickForNext").OnClick(window.SelectMaterialForNextLevelUp),
                    Ui.Button("Upgrade_PickForMax").OnClick(window.SelectMaterialForMaxLevel))).Grow(),
            Ui.Side(
                Ui.Showcase(out window.rawImage, 130).Holding(Ui.RankStars().Docked(Dock.TopLeft, 8).As(out info.RankController)),
                Ui.Stat("Shop_Level", Ui.Row(
                    Ui.Strong().As(out info.levelNrText),
                    Ui.Text().Muted().As(out highestLevel),
                    Ui.Strong().Colored(Theme.Good).As(out info.levelChangeText)).Gap(6)),
                Ui.Stat("Upgrade_Damage", Change(out info.dpsText, out info.dpsChangeText)),
                Ui.Stat("Upgrade_Experience", Change(out info.currentLevelExpText, out info.totalExpIncreaseText)),
                Ui.Bar(Theme.Experience).As(out info.expSlider),
                Ui.Spacer(),
                Ui.Stat("Shop_Price", Ui.Cost().As(out info.buttonWithCost)),
                Ui.Small("WeaponUpgrade_NotEnoughGold").Colored(Theme.Danger).As(out var shortOfGold),
                Ui.Primary("Upgrade_LevelUp", Icons.Upgrade).OnClick(window.UseSelectedMaterials).As(out var confirm)).With(info)).Gap(16)
                    .Height(MathF.Min(420, UiCanvas.LeastSize.Y - 175));

        (window.materialsPanelController, materials.emptyText) = (materials, noMaterials.Object);
        (window.button, window.currencyInfo) = (confirm.Object, shortOfGold.Object);
        // The sound source was only created with the controller, so it has to be attached to the
        // window here as well.
        return Window("LevelUpWindow", "Upgrade_LevelUp", 900, body).With(window.audioSource).Object.Add(window);
    }

    private static WeaponUpgradeController RankUp(WeaponUpgradeManager manager, ShopController shop)
    {
        // One preview is used in two places: the info refers to it as schematicPreview, and the
        // row that shows the needed item carries it as a component.
        var preview = new ItemPreview();
        var info = new WeaponUpgradeInfo { schematicPreview = preview };
        var window = new WeaponUpgradeController { upgradeInfo = info, weaponList = shop.weaponItemList };
        // The same kind of card appears twice, before and after the rank-up, and only the second
        // has its figures in the colour for gains. The confirming button calls the manager and not
        // this window's controller.
        var body = Ui.Column(
            Ui.Row(
                RankCard(Theme.Text).As(out window.currentUpgrade),
                Ui.Icon(Icons.ArrowRight, 32).Colored(Theme.Accent),
                RankCard(Theme.Good).As(out window.nextUpgrade)),
            Ui.Row(
                Ui.Row(
                    Ui.Text("Upgrade_Needs").Muted().OneLine(),
                    Ui.Icon(size: 48).As(out preview.itemImage),
                    Ui.Strong().As(out preview.itemName),
                    Ui.Strong().Muted().As(out preview.itemQuantity)).With(preview),
                Ui.Spacer(),
                Ui.Cost().As(out window.buttonWithCost)),
            Ui.Text().Colored(Theme.Danger).Centered().As(out info.messageText),
            Ui.Primary("Upgrade_RankUp", Icons.Star).Sounding(ButtonType.RankUpWeapon).OnClick(manager.OnUpgradeButtonClick)
                .As(out info.upgradeButton)).With(info);
        return Window("RankUpWindow", "Upgrade_RankUp", 700, body).Object.Add(window);
    }

    private static WeaponDismantleController Dismantle(ShopWeaponView card)
    {
        var window = new WeaponDismantleController
        {
            itemsList = GameItems.Catalogue,
            currencyGiver = RewardGivers.Gold.Copy(),
            weaponCategoryLocalizationString = "CategoryName_Weapon",
        };
        // The picture is set on the giver that Copy returned, which this window uses, and not by
        // way of RewardGivers.Gold.
        window.currencyGiver.Image = ItemIcons.Of(TreasureModels.Coins);

        // The button has two handlers, one to dismantle through the card and one to close the
        // window, which does not look at the outcome of the first. The closing one reads
        // window.Object at the click, because the controller has no window until the return below.
        var body = Ui.Column(
            Ui.Text("Upgrade_DismantleAdvice").Muted(),
            Ui.Well(Materials().As(out window.materialsPanel)).Height(180),
            Ui.Button("Inventory_Dismantle", Icons.Hammer, ButtonStyle.Danger).Sounding(ButtonType.Dismantle)
                .OnClick(card.OnDismantleWeaponButton).OnClick(() => window.Object.SetActive(false)));
        return Window("DismantleWindow", "Inventory_Dismantle", 560, body).Object.Add(window);
    }

    /// <summary>
    /// The frame shared by all three windows: a header with title, purse and close button above the
    /// given body. It starts hidden, and Escape works like the close button.
    /// </summary>
    private static LayerLayout Window(string name, string titleKey, float width, Component body)
    {
        var modal = Ui.Modal(Ui.Panel(
            Ui.Header(titleKey, Ui.Purse(), Ui.CloseButton().OnEscape().As(out var close)),
            body).Pad(24).Gap(16).Width(width)).Named(name).Hidden();
        // Added after the modal is built because the handler needs the finished object.
        close.OnClick(() => modal.Object.SetActive(false));
        return modal;
    }

    /// <summary>
    /// The controller sits on the grid that it also uses as its scroll list. It comes without an
    /// empty note, which LevelUp adds afterwards.
    /// </summary>
    private static MaterialsPanelController Materials()
    {
        var list = Ui.CellGrid(DisplayCells.Material);
        return list.Object.Add(new MaterialsPanelController { scrollList = list });
    }

    /// <summary>
    /// Pairs a value with its gain for damage and experience. The level row is written out by hand
    /// because it has the highest level between the two.
    /// </summary>
    private static StackLayout Change(out Label value, out Label change) =>
        Ui.Row(Ui.Strong().As(out value), Ui.Strong().Colored(Theme.Good).As(out change)).Gap(6);

    /// <summary>
    /// The colour reaches only the rank and the damage; the level keeps the usual colour on both
    /// cards.
    /// </summary>
    private static WeaponUpgradeDisplay RankCard(Color figures)
    {
        var card = new WeaponUpgradeDisplay();
        return Ui.Card(
            Ui.Row(Ui.Strong().Grow().As(out card.itemName), Ui.RankStars().As(out card.rankIconController)),
            Ui.Showcase(out card.modelRender),
            Ui.Stat("Upgrade_Rank", Ui.Strong().Colored(figures).As(out card.rankLevel)),
            Ui.Stat("Shop_Level", Ui.Strong().As(out card.levelValue)),
            Ui.Stat("Upgrade_Damage", Ui.Strong().Colored(figures).As(out card.dpsValue))).Grow().Object.Add(card);
    }
}
