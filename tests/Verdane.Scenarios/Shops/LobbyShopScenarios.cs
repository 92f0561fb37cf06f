using Verdane.Content.Builds;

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
            await game.Click("Menu_Shop");
            await game.Click($"{WeaponTypes.Rifle}");
            await game.CheckScreen("shop-empty");
            game.RaiseLevelTo(GameItems.Revolver.GetLevelRequirement(RarityType.Rare));
            (game.Character.CurrencyBasic, game.Character.CurrencyPremium) = (5000, 0);
            await game.Click($"WeaponTabs/{WeaponTypes.Pistol}");
            var shop = Stage.Find<ShopController>()!;
            await UpgradeARevolver(game, shop);
            await BuyAHat(game, shop);
            await game.Click("CloseMenu");
            await FitImprovements(game);
            await PickAConsumable(game);
        });

    [Fact]
    public async Task ATrainingGoesOnWhileTheGameIsClosed()
    {
        using var scenario = new Scenario();
        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            game.Character.TrainingLevels[(int)TrainingCategory.reflex] = 4;
            game.Character.CurrencyBasic = 1000;
            await game.Click("Training_Title");
            await game.CheckScreen("training");
            var tabs = Stage.Find<TrainingController>()!.trainingTabs;
            var reflex = tabs[(int)TrainingCategory.reflex];
            await game.Pay(reflex.costGoldText, reflex.buyWithGoldButton.Require<Button>());
            Assert.DoesNotContain(tabs, tab => tab.buyWithGoldButton.IsActive);
            await game.CheckScreen("training-running");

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
            await game.UntilShown(LocalizationController.Text("TrainingBadge_Title1"));
        });
    }

    private static async Task UpgradeARevolver(PlayedGame game, ShopController shop)
    {
        var (gun, actions) = (GameItems.Revolver, shop.weaponItemList.selectedItemUI);
        await game.Pick(shop.weaponShopController!.scrollList, gun.GetImage());
        await game.CheckScreen("shop-for-sale");
        await game.Pay(actions.costText, actions.buttonBuy.Require<Button>());
        var owned = PlayerSaveController.GetFirstItemSaveDataById(gun.Id)!;
        Assert.Equal(1, PlayerSaveController.GetEquipmentSlotNrOfItem(owned.Pointer));
        await game.CheckScreen("shop-owned");

        game.Give((GameItems.Stone, 12), (GameItems.Scrap, 4), (GameItems.Gears, 1), (GameItems.PistolSchematic, 1));
        await game.Click("Upgrade_LevelUp");
        await game.Click("Upgrade_PickForMax");
        await game.UntilShown("MAX");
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

        await game.Click("WeaponCard/Dismantle");
        await game.CheckScreen("dismantle");
        await game.Click("DismantleWindow/Inventory_Dismantle");
        Assert.Equal((0, 1), (owned.Rank, game.CountOf(GameItems.PistolSchematic)));

        await game.Click("WeaponCard/Dismantle");
        await game.Click("Popup_Sell");
        Assert.False(PlayerSaveController.HasUsableItem(gun.Id));

        await game.Pick(shop.weaponShopController.scrollList, gun.GetImage());
        game.Character.CurrencyPremium = actions.secondCostText.Number();
        await game.Click("Shop_BuyForGems");
        Assert.Equal((true, 0), (PlayerSaveController.HasUsableItem(gun.Id), game.Character.CurrencyPremium));
    }

    private static async Task BuyAHat(PlayedGame game, ShopController shop)
    {
        var actions = shop.outfitItemList.outfitUI;
        var cap = Outfits.Catalogues.GetCurrentOutfitList().GetOutfit(Wardrobe.IdOf(Headwear.CaptainsCap))!;
        game.Character.CurrencyBasic = 0;
        await game.Click("Outfits");
        await game.Click($"Category{(int)OutfitType.head}");
        await game.Pick(shop.itemsPanelController.scrollList, cap.GetImage());
        await game.Seconds(1);
        await game.CheckScreen("shop-outfits");
        await game.Click("Shop_Buy");
        await game.Click("TopUp_Close");
        Assert.False(UserSaveManager.CurrentPlayerSaveSlot.IsOutfitPurchased(cap.Id));

        game.Character.CurrencyBasic = 5000;
        await game.Pay(actions.costText, actions.buttonBuy.Require<Button>());
        Assert.True(UserSaveManager.CurrentPlayerSaveSlot.IsOutfitEquipped(cap.Id));
    }

    private static async Task FitImprovements(PlayedGame game)
    {
        var improvements = GameItems.Improvements.items[..3];
        improvements.ForEach(improvement => PlayerSaveController.AddUsableItem(improvement.Id));
        await game.Click("Improvements_Title");
        var list = Stage.Find<ImprovementListController>()!.improvementsScrollsRect;
        foreach (var improvement in improvements)
        {
            await game.Pick(list, improvement.GetIcon());
            await game.Click("Improvements_Fit");
        }

        await game.UntilShown(LocalizationController.Text("Improvements_Full"));
        await game.Press(Key.Escape);
        Assert.Equal(2, game.Character.GetEquippedImprovements().Count);
        await game.CheckScreen("improvements");
        await game.Click("Page/Close");
    }

    private static async Task PickAConsumable(PlayedGame game)
    {
        game.Give((GameItems.MedicineKit, 2), (GameItems.Bread, 3));
        await game.Click("Backpack");
        await game.Click(Stage.Find<BackpackView>()!.consumableContent.GetAllInChildren<MaterialDisplayPanel>()
            .Find(panel => panel.ItemId == GameItems.MedicineKit.Id)!.button);
        Assert.Equal(GameItems.MedicineKit.Id, ConsumableItemController.Instance.CurrentConsumableItemId);
        await game.CheckScreen("backpack");
        await game.Click("Loadout/Slot1");
        await game.Until(() => MainMenuManager.Instance is { IsMenuShown: true, CurrentView: MenuViewType.WeaponOverview });
    }
}
