using Verdane.Content.Builds;

namespace Verdane.Scenarios;

public class MerchantScenarios
{
    [Theory]
    [InlineData(BuildKind.Pc, "en-GB", 1280)]
    [InlineData(BuildKind.Phone, "es-ES", 1600)]
    public Task TheStallsChargeAndPayWhatTheyShow(BuildKind build, string language, int width) =>
        Scenario.Run(new GameSetup { Build = build, LanguageTag = language, Width = width }, async game =>
        {
            await game.PlaySolo();
            await TradeSupplies(game);
            await TradeWeapons(game);
            await BuyACoat(game);
        });

    [Fact]
    public Task OthersSeeWhatIsTriedOnUntilTheStallIsLeft() => Scenario.Run(
        async game =>
        {
            await game.MeetInRoom();
            await TryOn(game, Tops.Suit);
            await game.Hear("seen");
            await game.Click("OutfitsShop/Close");
            await game.Hear("gone");
        },
        async game =>
        {
            await game.MeetInRoom();
            var other = NetworkPool.Instance.PlayerControllers.First(player => !player.IsMine);
            bool WearsSuit() => other.PlayerModelsController.OutfitEquipper.OutfitsById[Wardrobe.IdOf(Tops.Suit)].IsActive;
            await game.Until(WearsSuit, timeout: 120);
            game.Tell("seen");
            await game.Until(() => !WearsSuit(), timeout: 60);
            game.Tell("gone");
        });

    /// <summary>Whether a deal is struck or refused, goods move only against the gold shown, and nothing else moves.</summary>
    [Fact]
    public Task NoRunOfDealsMakesOrLosesGoodsOrGold() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        game.Character.CurrencyBasic = 150;
        game.Give((GameItems.Ring, 2), (GameItems.Bread, 4), (GameItems.Scrap, 6));
        await game.VisitStall(InteractableWindowType.MerchantShop);
        Dictionary<Item, int> Goods() => GameItems.Catalogue.Items.ToDictionary(item => item, item => game.CountOf(item));
        var (goods, gold, struck) = (Goods(), game.Character.CurrencyBasic, 0);
        var random = new Random(9);
        for (var step = 0; step < 40; step++)
        {
            var sign = random.Next(2) * 2 - 1;
            await game.Click(sign > 0 ? "Shop_BuyTab" : "Shop_SellTab");
            await game.Frames(2);
            var (list, details) = sign > 0
                ? (Stage.Find<ItemShopBuyView>()!.itemList, Stage.Find<ItemShopBuyView>()!.itemDescription)
                : (Stage.Find<ItemShopSellView>()!.itemList, Stage.Find<ItemShopSellView>()!.itemDescription);
            if (list.CellAt(random.Next(3)) is not { } cell)
                continue;

            var item = GameItems.Catalogue.GetItem(cell.Id)!;
            await game.Pick(list, item.GetIcon());
            if (details.tradeButton.Interactable)
            {
                gold -= sign * details.costText.Number();
                goods[item] += sign;
                struck++;
                await game.Click(details.tradeButton);
            }

            Assert.Equal(goods, Goods());
            Assert.Equal(gold, game.Character.CurrencyBasic);
            Assert.True(gold >= 0);
        }

        Assert.True(struck >= 10);
    });

    private static async Task TradeSupplies(PlayedGame game)
    {
        game.Character.CurrencyBasic = 0;
        game.Give((GameItems.Ring, 1), (GameItems.Bread, 2));
        await game.VisitStall(InteractableWindowType.MerchantShop);
        var buying = Stage.Find<ItemShopBuyView>()!;
        await game.UntilShown(LocalizationController.Text(Refusals.NotEnoughGold));
        Assert.False(buying.itemDescription.tradeButton.Interactable);

        await game.Click("Shop_SellTab");
        var selling = Stage.Find<ItemShopSellView>()!;
        await game.Pick(selling.itemList, GameItems.Ring.GetIcon());
        await game.CheckScreen("goods-sell");
        var offer = selling.itemDescription.costText.Number();
        await game.Click(selling.itemDescription.tradeButton);
        Assert.Equal((offer, 0), (game.Character.CurrencyBasic, game.CountOf(GameItems.Ring)));

        game.Character.CurrencyBasic = 5000;
        game.Give((GameItems.Stone, game.Backpack.BackpackCapacity));
        await game.Click("Shop_BuyTab");
        await game.UntilShown(LocalizationController.Text(Refusals.BackpackFull));
        game.Backpack.RemoveAcrossRecords(GameItems.Stone, game.Backpack.BackpackCapacity);
        await game.CheckScreen("goods-buy");
        var item = GameItems.Catalogue.GetItem(buying.itemList.CellAt(0)!.Id)!;
        var (price, held) = (buying.itemDescription.costText.Number(), game.CountOf(item));
        await game.Click(buying.itemDescription.tradeButton);
        Assert.Equal((5000 - price, held + 1), (game.Character.CurrencyBasic, game.CountOf(item)));
        await game.Click("MerchantShop/Close");
    }

    private static async Task TradeWeapons(PlayedGame game)
    {
        var gun = GameItems.DoubleBarrel;
        game.RaiseLevelTo(gun.LevelRequirement);
        game.Give((GameItems.Scrap, 10), (GameItems.ShotgunSchematic, 1));
        await game.VisitStall(InteractableWindowType.WeaponShop);
        var buying = Stage.Find<WeaponShopBuyView>()!;
        var details = buying.itemsDescription;
        await game.Pick(buying.itemListContainter, gun.GetIcon());
        await game.CheckScreen("weapons-buy");
        await game.Pay(details.costText, details.buyButton);
        var owned = PlayerSaveController.GetFirstItemSaveDataById(gun.Id)!;
        game.Character.DecreaseUsableItemUseQuantity(gun.Id, owned.Rarity, gun.OwnedRounds(owned.Rarity));
        await game.Pick(buying.itemListContainter, gun.GetIcon());
        while (details.ammoButton.Interactable)
            await game.Pay(details.costText, details.ammoButton);
        Assert.Equal(details.ammoTextValue.Number(), gun.OwnedRounds(owned.Rarity));
        await game.UntilShown(LocalizationController.Text(Refusals.AmmoFull));

        await game.Click("Shop_UpgradeTab");
        var upgrading = Stage.Find<WeaponShopUpgradeView>()!;
        var bench = upgrading.weaponUpgradeViewController;
        await game.Pick(upgrading.itemListContainter, gun.GetIcon());
        await game.CheckScreen("weapons-level");
        while (bench.levelUpView.IsLive)
            await game.Pay(bench.levelUpView.costDisplayer, bench.levelUpView.upgradeButton);
        await game.CheckScreen("weapons-rank");
        await game.Pay(bench.rankUpView.costDisplayer, bench.rankUpView.upgradeButton);
        Assert.Equal((1, 0, 0), (owned.Rank, owned.Lvl, game.CountOf(GameItems.ShotgunSchematic)));

        await game.Click("Shop_SellTab");
        var selling = Stage.Find<WeaponShopSellView>()!;
        await game.Pick(selling.itemListContainter, gun.GetIcon());
        await game.CheckScreen("weapons-sell");
        var gold = game.Character.CurrencyBasic + selling.itemsDescription.costText.Number();
        var scrap = game.CountOf(GameItems.Scrap) + selling.itemsDescription.materialsCostView.amountText.Number();
        await game.Click("Shop_Sell");
        Assert.Equal((gold, scrap, false),
            (game.Character.CurrencyBasic, game.CountOf(GameItems.Scrap), PlayerSaveController.HasUsableItem(gun.Id)));
        await game.Click("WeaponShop/Close");
    }

    private static async Task BuyACoat(PlayedGame game)
    {
        var details = await TryOn(game, Tops.LongCoat);
        await game.CheckScreen("tailor");
        await game.Pay(details.costText, details.buyButton);
        await game.Click("OutfitsShop/Close");

        var wearer = game.Player.PlayerModelsController.OutfitEquipper;
        await game.Until(() => wearer.GetEquippedOutfitId(OutfitType.top) == Wardrobe.IdOf(Tops.LongCoat));
    }

    private static async Task<OutfitView> TryOn(PlayedGame game, Garment top)
    {
        await game.VisitStall(InteractableWindowType.OutfitsShop);
        var shop = Stage.Find<OutfitsShopView>()!;
        await game.Click($"{OutfitType.top}");
        await game.Pick(shop.itemList, Outfits.Catalogues.GetCurrentOutfitList().GetOutfit(Wardrobe.IdOf(top))!.GetIcon());
        return shop.outfitView;
    }
}
