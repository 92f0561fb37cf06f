/*
 * Plays the main menu's shop, store, survivor page, improvements and backpack in one go, and a
 * training that reaches across two runs of the game. In the first scenario one save and one
 * ShopController pass from helper to helper, and the order matters: BuyAHat leaves open the
 * category from which TopUpWithGems takes its hat, and that hat is the one TakeTheHatOffAtTheFire
 * removes. Gold and gems are often set to an exact sum before a purchase, so that the balance
 * afterwards is known. The rest is checked by comparing the save with the prices and texts on
 * screen.
 */
namespace Verdane.Scenarios;

public class LobbyShopScenarios
{
    [Theory]
    [InlineData(BuildKind.Pc, "en-GB", 1280)]
    [InlineData(BuildKind.Phone, "es-ES", 1600)]
    public Task TheMainMenuSellsUpgradesAndFits(BuildKind build, string language, int width) =>
        Scenario.Run(new GameSetup { Build = build, LanguageTag = language, Width = width }, async game =>
        {
            await game.ReachMenu();
            Assert.True(GameItems.Pistol.OwnedRounds(RarityType.Common) > 0, "A skipped tutorial leaves its pistol without rounds.");
            await CloseTheShopBeforeItHasAList(game);
            await game.Click("Menu_Shop");
            await game.Click($"{WeaponTypes.Rifle}");
            await game.CheckScreen("shop-empty");
            // The level goes up only after the empty rifle page has been looked at, and then as
            // far as a rare revolver asks for.
            game.RaiseLevelTo(GameItems.Revolver.GetLevelRequirement(RarityType.Rare));
            (game.Character.CurrencyBasic, game.Character.CurrencyPremium) = (5000, 0);
            await game.Click($"WeaponTabs/{WeaponTypes.Pistol}");
            var shop = Stage.Find<ShopController>()!;
            await UpgradeARevolver(game, shop);
            await LookAtAGunForLater(game, shop);
            await BuyAHat(game, shop);
            await TopUpWithGems(game, shop);
            await game.Click("MoreCurrency");
            Assert.Equal(MenuViewType.Iap, MainMenuManager.Instance.CurrentView);
            // The store has no tab of its own in the navigation, so none may look selected while
            // it is open.
            Assert.DoesNotContain(Stage.Find<MenuNavigationController>()!.navigationButtons, tab => tab.data.IsSelected);
            await game.Click("LeaveStore");
            Assert.Equal(MenuViewType.Shop, MainMenuManager.Instance.CurrentView);
            await game.Click("Shop_Done");
            // Leaving the store leads back to where it was opened. From the shop that was the shop
            // page; this time it is opened from the lobby, so leaving must close the menu
            // altogether.
            await game.Click(Icons.Coin.Name);
            await game.CheckScreen("store");
            await game.Click("LeaveStore");
            Assert.False(game.IsMenuOpen);
            await TakeTheHatOffAtTheFire(game);
            await FitImprovements(game);
            await PickAConsumable(game);
        });

    [Fact]
    public async Task ATrainingGoesOnWhileTheGameIsClosed()
    {
        // One scenario is played twice, so the second game starts from the save that the first one
        // wrote.
        using var scenario = new Scenario();
        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            // Level 4 is one short of a new badge: the claim in the second game makes it 5, and
            // the badge shown must then be RankBadges.All[1].
            game.Character.TrainingLevels[(int)TrainingCategory.reflex] = 4;
            game.Character.CurrencyBasic = 1000;
            await game.Click("Training_Title");
            await game.CheckScreen("training");
            var tabs = Stage.Find<TrainingController>()!.trainingTabs;
            var reflex = tabs[(int)TrainingCategory.reflex];
            await game.Pay(reflex.costGoldText, reflex.buyWithGoldButton.Require<Button>());
            // Only one training runs at a time, so once it is paid for no tab may offer another,
            // the reflex tab included.
            Assert.DoesNotContain(tabs, tab => tab.buyWithGoldButton.IsActive);
            await game.CheckScreen("training-running");

            // Moving the start back by the whole training time and one more makes the training
            // complete without waiting for it. The save follows the change, so that the second
            // game reads the earlier start.
            game.Character.WeaponTrainingTimeStart -= reflex.TrainingTime + 1;
            UserSaveManager.Save();
        });

        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            await game.Click("Training_Title");
            await game.Click("Training_Claim");
            Assert.Equal(5, game.Character.TrainingLevels[(int)TrainingCategory.reflex]);
            await game.Until(() => Stage.Find<TrainingBadgeLevelUp>()?.badge.rankImage.Sprite == RankBadges.All[1]);
            game.Screenshot("training-badge");
            await game.Click("Training_Continue");
            await game.UntilSaid("TrainingBadge_Title1");
        });
    }

    /// <summary>
    /// Switches the shop on and off by hand while the settings are open, when it is live but has no
    /// list yet. Switching off must cope with the null CurrentList. No assertion follows it, so a
    /// fault would show as a logged error.
    /// </summary>
    private static async Task CloseTheShopBeforeItHasAList(PlayedGame game)
    {
        await game.Click("Lobby_Settings");
        var shop = Stage.Find<ShopController>(includeInactive: true)!;
        shop.Object.SetActive(true);
        Assert.Equal((true, null), (shop.IsLive, shop.CurrentList));
        shop.Object.SetActive(false);
        await game.Click("CloseMenu");
    }

    /// <summary>
    /// Takes one revolver through its whole life: bought, given rounds, levelled, ranked up,
    /// dismantled, sold, and bought once more for gems. The record in owned belongs to the first
    /// purchase and is good only until the sale.
    /// </summary>
    private static async Task UpgradeARevolver(PlayedGame game, ShopController shop)
    {
        var (gun, actions) = (GameItems.Revolver, shop.weaponItemList.selectedItemUI);
        await game.Pick(shop.weaponShopController!.scrollList, gun.GetImage());
        await game.CheckScreen("shop-for-sale");
        // The model and its facing are kept from before the drag, as the turn is measured against
        // them.
        var model = MenuModelsController.Instance.weaponModel.GetWeaponObject(gun.Id).Transform;
        var facing = model.Forward;
        var stage = Stage.Find<RotateWeaponController>()!.Require<UiRect>();
        await game.Drag(stage.ToScreen(new Vector2(0.5f)), new Vector2(90, 0));
        // The dot product of two directions of length one is the cosine of the angle between them:
        // 1 if nothing turned, 0 after a quarter turn. From -0.5 to 0.5 means 60 to 120 degrees,
        // so the drag need only come near a quarter turn.
        Assert.InRange(Vector3.Dot(facing, model.Forward), -0.5f, 0.5f);

        // Counts two events in one number: each revolver added is worth 1 and each one removed is
        // worth 10. The handlers must be in place before the first purchase, or that one would be
        // missed.
        var changes = 0;
        BackpackController.Instance.OnItemAdd += (item, _, _, _) => changes += item == gun ? 1 : 0;
        BackpackController.Instance.OnItemRemove += (removed, _) => changes += removed.itemData == gun ? 10 : 0;
        await game.Pay(actions.costText, actions.buttonBuy.Require<Button>());
        var owned = PlayerSaveController.GetFirstItemSaveDataById(gun.Id)!;
        Assert.Equal(1, PlayerSaveController.GetEquipmentSlotNrOfItem(owned.Pointer));
        // A new gun brings its magazines full: 6 rounds to a magazine and 3 magazines, for
        // instance, would make 18 rounds.
        Assert.Equal(gun.WeaponData.BulletsPerMag * gun.WeaponData.MagazinOnUnlock, gun.OwnedRounds(RarityType.Rare));
        // Id and rarity must both match, so the same revolver in another rarity may stay on sale.
        Assert.DoesNotContain(shop.weaponShopController.ItemsData, entry => entry.Id == gun.Id && entry.Rarity == RarityType.Rare);
        var card = shop.weaponItemList.weaponView;
        game.Give((GameItems.PistolAmmo, 120));
        await game.Pay(card.ammoCostText, card.buyAmmoWithCostPanel.Require<Button>());
        Assert.Contains("+120", card.ammoAmountText.Text);
        await game.CheckScreen("shop-owned");

        game.Give((GameItems.Stone, 12), (GameItems.Scrap, 4), (GameItems.Gears, 1), (GameItems.PistolSchematic, 1));
        await game.Click("Upgrade_LevelUp");
        // Picking for the maximum bundles the levels, so the single payment below must bring the
        // gun to level 5.
        await game.Click("Upgrade_PickForMax");
        Assert.True(game.Shows("/ 5"));
        await game.UntilSaid("Max");
        await game.CheckScreen("level-up");
        var levelling = Stage.Find<WeaponLevelUpWindowController>()!;
        await game.Pay(levelling.levelUpInfo.buttonWithCost.price, levelling.button.Require<Button>());
        Assert.Equal(5, owned.Lvl);
        await game.Click("LevelUpWindow/Close");

        await game.Click("Upgrade_RankUp");
        await game.CheckScreen("rank-up");
        var ranking = Stage.Find<WeaponUpgradeController>()!;
        await game.Pay(ranking.buttonWithCost.price, ranking.upgradeInfo.upgradeButton);
        Assert.Equal((1, 0), (owned.Rank, game.CountOf(GameItems.PistolSchematic)));
        await game.Click("RankUpWindow/Close");

        // On a gun with a rank this button takes the rank back and returns the schematic. Pressed
        // again at rank 0, it leads to the sale instead, which is why the same click comes twice.
        await game.Click("WeaponCard/Dismantle");
        await game.CheckScreen("dismantle");
        await game.Click("DismantleWindow/Inventory_Dismantle");
        Assert.Equal((0, 1), (owned.Rank, game.CountOf(GameItems.PistolSchematic)));

        await game.Click("WeaponCard/Dismantle");
        await game.UntilShown(LocalizationController.Text("Shop_GunWithRounds", gun.GetName(), gun.OwnedRounds(RarityType.Rare)));
        await game.CheckScreen("sell-gun");
        await game.Click("Popup_Sell");
        // One purchase and one sale make 1 + 10 = 11. Levelling, ranking and dismantling in
        // between must not have reported the gun as added or removed, or the sum would be higher.
        Assert.Equal((false, 11), (PlayerSaveController.HasUsableItem(gun.Id), changes));

        await game.Pick(shop.weaponShopController.scrollList, gun.GetImage());
        // The purse holds exactly the price shown in gems, so the purchase must leave 0.
        game.Character.CurrencyPremium = actions.secondCostText.Number();
        await game.Click("Shop_BuyForGems");
        Assert.Equal((true, 0), (PlayerSaveController.HasUsableItem(gun.Id), game.Character.CurrencyPremium));
    }

    /// <summary>The shop offers nothing above the player's level, but such a gun can be found.</summary>
    private static async Task LookAtAGunForLater(PlayedGame game, ShopController shop)
    {
        var gun = GameItems.HeavyPistol;
        game.Give((gun, 1));
        await game.Pick(shop.itemsPanelController.scrollList, gun.GetImage());
        await game.UntilShown(LocalizationController.Text("Shop_LevelToEquip", gun.LevelRequirement));
        await game.CheckScreen("shop-too-low");
        await game.Click("Shop_WhyNotEquipped");
        await game.UntilSaid("Shop_WhyNotEquipped");
        await game.CheckScreen("shop-why-locked");
        await game.Press(Key.Escape);

        var skins = MenuModelsController.Instance.weaponModel.GetWeaponObject(gun.Id).Require<WeaponSkinsController>();
        await game.Click("PreviousSkin");
        await game.Click("PreviousSkin");
        await game.CheckScreen("shop-skin");
        // Read after the two steps back, because CurrentEquippedSkin has to be the skin about to
        // be bought. Exactly its price is put in the purse, so buying leaves 0 and puts the skin
        // on in the same step.
        game.Character.CurrencyBasic = skins.CurrentEquippedSkin.Price;
        await game.Click("BuySkin");
        var owned = PlayerSaveController.GetFirstItemSaveDataById(gun.Id)!;
        Assert.Equal((0, true, true), (game.Character.CurrencyBasic, skins.IsCurrentSkinBoughtInSave, skins.IsCurrentSkinEquipedInSave(owned)));

        // The only one of its kind stays on show once it is sold.
        game.Give((GameItems.MarksmanRifle, 1));
        await game.Click($"WeaponTabs/{WeaponTypes.SniperRifle}");
        await game.Click("WeaponCard/Dismantle");
        await game.Click("Popup_Sell");
        await game.UntilShown(LocalizationController.Text("Shop_MinLevel", GameItems.MarksmanRifle.LevelRequirement));

        // Whoever sold the free knife would be given another to sell.
        await game.Click($"WeaponTabs/{WeaponTypes.Melee}");
        await game.UntilShown(GameItems.Catalogue.DefaultItem.GetName());
        Assert.False(shop.weaponItemList.weaponView.weaponDismantleButton.IsActive);
    }

    private static async Task BuyAHat(PlayedGame game, ShopController shop)
    {
        var actions = shop.outfitItemList.outfitUI;
        var cap = ShopSteps.OutfitOf(Headwear.CaptainsCap);
        // Without gold the first attempt must end at the top-up window, and closing that window
        // must leave the cap unbought.
        game.Character.CurrencyBasic = 0;
        await game.Click("Outfits");
        await game.Click($"Category{(int)OutfitType.back}");
        Assert.Equal(LocalizationController.Text("Backpack"), shop.header.Text);
        await game.Pick(shop.itemsPanelController.scrollList, shop.itemsPanelController.ItemsData[0].GetImage());
        await game.Seconds(1);
        await game.CheckScreen("shop-backpacks");

        await game.Click($"Category{(int)OutfitType.head}");
        await game.Pick(shop.itemsPanelController.scrollList, cap.GetImage());
        await game.Seconds(1);
        await game.CheckScreen("shop-outfits");
        await game.Click("Shop_Buy");
        await game.CheckScreen("top-up");
        await game.Click("TopUp_Close");
        Assert.False(UserSaveManager.CurrentPlayerSaveSlot.IsOutfitPurchased(cap.Id));

        game.Character.CurrencyBasic = 5000;
        // Buying also puts the cap on, with no further click.
        await game.Pay(actions.costText, actions.buttonBuy.Require<Button>());
        Assert.True(UserSaveManager.CurrentPlayerSaveSlot.IsOutfitEquipped(cap.Id));
    }

    private static async Task TopUpWithGems(PlayedGame game, ShopController shop)
    {
        var (actions, wares, save) = (shop.outfitItemList.outfitUI, shop.itemsPanelController, game.Character);
        // Taken before the category is clicked again, so it relies on BuyAHat having left the head
        // category open.
        var hat = (Outfit)wares.ItemsData[0];
        await game.Click($"Category{(int)OutfitType.head}");
        await game.Pick(wares.scrollList, hat.GetImage());
        (save.CurrencyBasic, save.CurrencyPremium) = (actions.costText.Number() - 150, 20);
        // The purse is now 150 gold short of the price and holds 20 gems. In this first attempt no
        // exchange may be offered, and closing the window must leave both sums untouched.
        var purse = (save.CurrencyBasic, save.CurrencyPremium);
        await game.Click("Shop_Buy");
        Assert.False(game.Shows(LocalizationController.Text("TopUp_Exchange")));
        await game.Click("TopUp_Close");
        Assert.Equal(purse, (save.CurrencyBasic, save.CurrencyPremium));

        var window = SceneObject.Loose("TopUp");
        // Hat and shortfall stay the same for the second attempt. What changes is a top-up window
        // that reports purchases as available, and with it the exchange must be offered.
        TopUpWindow.Add(window, new TopUpOfABuildWithAStore());
        window.SetParent(new SceneObject("Store"));
        await game.Click("Shop_Buy");
        await game.UntilShown(LocalizationController.Text("TopUp_Terms", 150, 12));
        await game.CheckScreen("top-up-exchange");
        // A second request, for one gold more than there is, arrives while the first still waits
        // for an answer. It must come back false and leave the first one working, as the click on
        // the exchange then shows.
        Assert.False(await IapLinkWindowController.Instance.PayWithCurrencyBasicAndPremium(save.CurrencyBasic + 1));
        await game.Click("TopUp_Exchange");
        await game.Until(() => UserSaveManager.CurrentPlayerSaveSlot.IsOutfitEquipped(hat.Id));
        // The missing 150 gold cost 12 gems, so 20 - 12 = 8 remain. The gold is at 0 because the
        // whole purse went into the price along with what was exchanged.
        Assert.Equal((0, 8), (save.CurrencyBasic, save.CurrencyPremium));

        // Shown directly instead of being picked, as an example of an outfit priced in gems. First
        // throws if the open category has no Halloween outfit.
        shop.outfitItemList.DisplayItem(wares.ItemsData.Cast<Outfit>().First(outfit => outfit.seasonType == SeasonEventType.Halloween));
        Assert.Equal((true, false), (actions.currencyIconPremium.IsActive, actions.currencyIconBasic.IsActive));
        // With no gems either, there is nothing to exchange, so buying must lead to the offer of
        // gems.
        save.CurrencyPremium = 0;
        await game.Click("Shop_Buy");
        await game.UntilSaid("Store_Gems");
        await game.CheckScreen("top-up-gems");
        await game.Click("TopUp_Close");
    }

    private static async Task TakeTheHatOffAtTheFire(PlayedGame game)
    {
        // The hat's own object is fetched before any menu opens, so that both checks below watch
        // the same hat on the selected character.
        var wardrobe = Stage.Find<CharacterEditController>()!.SelectedCharacter!.OutfitEquipper;
        var hat = wardrobe.OutfitsById[wardrobe.GetEquippedOutfitId(OutfitType.head)].Object;
        await game.Click("Menu_Survivor");
        // Both are read before the click: the points because the click spends one, the pace
        // because it must appear as a percentage once the raise is made.
        var (pace, points) = (PlayerBalance.Stats.GetStatScalling(0, SkillPointType.MovementSpeed), game.Character.Skills.AvailablePoints);
        await game.Click("RaiseMovementSpeed");
        await game.UntilShown($"{pace}%");
        Assert.Equal(points - 1, game.Character.Skills.AvailablePoints);
        await game.CheckScreen("stats");
        await game.Click("Creation_Edit");
        await game.Click("Creation_Customize");
        await game.Click("Helmet");
        Assert.False(hat.IsActive);
        await game.CheckScreen("hat-off");
        // Two changes of body lead back to the first one, and its hat must be on again although it
        // had been switched off.
        await game.Click("OtherBody");
        await game.Click("OtherBody");
        Assert.True(hat.IsActive);
        await game.Click("Creation_Confirm");
    }

    private static async Task FitImprovements(PlayedGame game)
    {
        // Three improvements for two places: the third must bring up the message that all is full
        // and leave the count at 2. The slice throws if there are fewer than three to take.
        var improvements = GameItems.Improvements.items[..3];
        improvements.ForEach(improvement => PlayerSaveController.AddUsableItem(improvement.Id));
        await game.Click("Improvements_Title");
        var list = Stage.Find<ImprovementListController>()!.improvementsScrollsRect;
        foreach (var improvement in improvements)
        {
            await game.Pick(list, improvement.GetIcon());
            await game.Click("Improvements_Fit");
        }

        await game.UntilSaid("Improvements_Full");
        await game.Press(Key.Escape);
        Assert.Equal(2, game.Character.GetEquippedImprovements().Count);
        await game.CheckScreen("improvements");

        var (first, second) = (game.Character.GetEquippedImprovements()[0], game.Character.GetEquippedImprovements()[1]);
        await game.Click("Page/Close");
        // An epic copy of the first improvement, added while the page is closed so that it has to
        // turn up when the page opens again.
        var better = PlayerSaveController.AddUsableItem(improvements[0].Id, rarity: RarityType.Epic).Pointer;
        await game.Click("Improvements_Title");
        await game.Frames(3);
        await game.Click(list.Cells.OfType<ImprovementDisplayPanel>().Single(row => row.Rarity == RarityType.Epic));
        await game.Click("Improvements_Fit");
        // Both places are taken, yet the epic copy can be fitted: it replaces the earlier copy of
        // the same improvement and keeps its position, and the second one stays where it was.
        Assert.Equal([better, second], game.Character.GetEquippedImprovements());

        var gold = game.Character.CurrencyBasic;
        await game.Click("Shop_Sell");
        await game.Click("Popup_Sell");
        // The sale takes the fitted epic copy alone. The copy it had replaced does not return to
        // its place, but it is still owned, as the lookup by its pointer shows.
        Assert.Equal([second], game.Character.GetEquippedImprovements());
        Assert.True(game.Character.CurrencyBasic > gold && PlayerSaveController.GetItemByPointer(first) is not null);
        await game.Click("Page/Close");
    }

    private static async Task PickAConsumable(PlayedGame game)
    {
        game.Give((GameItems.MedicineKit, 2), (GameItems.Bread, 3));
        await game.Click("Backpack");
        await game.Click(Stage.Find<BackpackView>()!.consumableContent.GetAllInChildren<MaterialDisplayPanel>()
            .Find(panel => panel.ItemId == GameItems.MedicineKit.Id)!.button);
        Assert.Equal(GameItems.MedicineKit.Id, ConsumableItemController.Instance.CurrentConsumableItemId);
        // Adds up amounts and not records: two records of 5 and 3 count as 8. The backpack page
        // must arrive at the same number.
        var units = game.Backpack.GetOwnedItems(ItemType.Material).Sum(row => row.Item1.Amount);
        Assert.Equal(units, Stage.Find<BackpackView>()!.GetItemCount());
        await game.UntilShown($"{game.Backpack.GetTakenSpaceInBackpack()}/{game.Backpack.BackpackCapacity}");
        await game.CheckScreen("backpack");
        await game.Click("Loadout/Slot1");
        await game.Until(() => MainMenuManager.Instance is { IsMenuShown: true, CurrentView: MenuViewType.WeaponOverview });
    }

    /// <summary>
    /// Says yes to whether purchases are available and inherits everything else, so TopUpWithGems
    /// can try the exchange on the window's real logic.
    /// </summary>
    private sealed class TopUpOfABuildWithAStore : IapLinkWindowController
    {
        public override bool IsIAPAvailable => true;
    }
}
