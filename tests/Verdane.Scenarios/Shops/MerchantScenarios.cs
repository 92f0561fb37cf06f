/*
 * Trades at the merchant's, the weapon and the outfit stall, and holds each deal against the price
 * on screen. One scenario walks through prepared deals at all three, another follows the story to
 * the step that asks for rounds, and the last makes forty seeded random moves while keeping its
 * own books beside the game's. The helpers of the first share one save and must keep their order:
 * HaggleUntilRestocked and TradeWeapons spend the gold that TradeSupplies left. Each closes its
 * stall before the next one is visited.
 */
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
            await HaggleUntilRestocked(game);
            await TradeWeapons(game);
            await BuyACoat(game);
        });

    [Fact]
    public Task TheStallOpensOnTheGunForWhichAQuestWantsRounds() => Scenario.Run(async game =>
    {
        await game.SkipTo(3);
        // Two weapons are owned, so the stall has a wrong one to open on.
        game.Give((GameItems.Pistol, 1), (GameItems.HuntingBow, 1));
        // Completes one step after another until the one that asks for rounds is active. The
        // pattern also fails on null, so the loop ends as well if the story runs out of active
        // steps.
        while (StorySteps.Story.GetFirstActiveStep() is { StepType: not QuestStepType.BuyAmmo } step)
        {
            StorySteps.Story.UpdateStepProgress(step, step.ProgressToComplete);
            await game.HearOut();
        }

        // The first visit ends with the bow picked. The second must open on the pistol all the
        // same, and not on the last choice.
        for (var visits = 0; visits < 2; visits++)
        {
            await game.VisitStall(InteractableWindowType.WeaponShop);
            var buying = Stage.Find<WeaponShopBuyView>()!;
            await game.Until(() => buying.itemsDescription.itemName.Text == GameItems.Pistol.GetName(), timeout: 2);
            Assert.True(buying.itemsDescription.ammoButton.IsUsable);
            game.Screenshot("stall-for-rounds");
            await game.Pick(buying.itemListContainter, GameItems.HuntingBow.GetIcon());
            await game.Click("WeaponShop/Close");
        }
    });

    /// <summary>Whether a deal is struck or refused, goods move only against the gold shown, and nothing else moves.</summary>
    [Fact]
    public Task NoRunOfDealsMakesOrLosesGoodsOrGold() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        game.Character.CurrencyBasic = 150;
        game.Give((GameItems.Ring, 2), (GameItems.Bread, 4), (GameItems.Scrap, 6));
        await game.VisitStall(InteractableWindowType.MerchantShop);
        // Counts the whole catalogue, so goods that had no part in a deal are compared too.
        Dictionary<Item, int> Goods() => GameItems.Catalogue.Items.ToDictionary(item => item, item => game.CountOf(item));
        var (goods, gold, struck) = (Goods(), game.Character.CurrencyBasic, 0);
        // A fixed seed draws the same numbers in each run, so a failure can be repeated.
        var random = new Random(9);
        for (var step = 0; step < 40; step++)
        {
            // Next(2) gives 0 or 1, which becomes -1 for selling or 1 for buying. The sign then
            // serves as a factor: buying at 30 changes the gold by -30 and the goods by +1,
            // selling at 30 by +30 and -1.
            var sign = random.Next(2) * 2 - 1;
            await game.Click(sign > 0 ? "Shop_BuyTab" : "Shop_SellTab");
            await game.Frames(2);
            var (list, details) = sign > 0
                ? (Stage.Find<ItemShopBuyView>()!.itemList, Stage.Find<ItemShopBuyView>()!.itemDescription)
                : (Stage.Find<ItemShopSellView>()!.itemList, Stage.Find<ItemShopSellView>()!.itemDescription);
            // One of the first three cells is drawn. If the list has no cell there, the step ends
            // without a deal.
            if (list.CellAt(random.Next(3)) is not { } cell)
                continue;

            var item = GameItems.Catalogue.GetItem(cell.Id)!;
            await game.Pick(list, item.GetIcon());
            // A locked button leaves the books as they are, and the comparison below then shows
            // that a refused deal moved nothing.
            if (details.tradeButton.Interactable)
            {
                // The price is read before the click, since the details may show something else
                // once the deal is done.
                gold -= sign * details.costText.Number();
                goods[item] += sign;
                struck++;
                await game.Click(details.tradeButton);
            }

            Assert.Equal(goods, Goods());
            Assert.Equal(gold, game.Character.CurrencyBasic);
            Assert.True(gold >= 0);
        }

        // Without a minimum, a run in which every deal was refused would pass as well.
        Assert.True(struck >= 10);
    });

    private static async Task TradeSupplies(PlayedGame game)
    {
        // An empty purse comes first, to see the refusal; the sale of the ring then has to account
        // for all the gold there is.
        game.Character.CurrencyBasic = 0;
        game.Give((GameItems.Ring, 1), (GameItems.Bread, 2));
        await game.VisitStall(InteractableWindowType.MerchantShop);
        var buying = Stage.Find<ItemShopBuyView>()!;
        await game.UntilSaid(Refusals.NotEnoughGold);
        Assert.False(buying.itemDescription.tradeButton.Interactable);

        await game.Click("Shop_SellTab");
        var selling = Stage.Find<ItemShopSellView>()!;
        await game.Pick(selling.itemList, GameItems.Ring.GetIcon());
        await game.CheckScreen("goods-sell");
        var offer = selling.itemDescription.costText.Number();
        await game.Click(selling.itemDescription.tradeButton);
        Assert.Equal((offer, 0), (game.Character.CurrencyBasic, game.CountOf(GameItems.Ring)));

        // Goods that went behind the window's back are not paid for.
        game.ExpectError("Can't remove item");
        await game.Pick(selling.itemList, GameItems.Bread.GetIcon());
        // The bread leaves the save while the window still has it selected. Selling is then called
        // directly, and the gold must remain at what the ring alone brought in.
        PlayerSaveController.RemoveUsableItem(PlayerSaveController.GetFirstItemSaveDataById(GameItems.Bread.Id)!.Pointer);
        selling.OnSellButton();
        Assert.Equal(offer, game.Character.CurrencyBasic);

        game.Character.CurrencyBasic = 5000;
        // Stone up to the full capacity leaves no room, so with 5000 gold in hand the refusal must
        // be about space. The same amount is taken out again before the real purchase.
        game.Give((GameItems.Stone, game.Backpack.BackpackCapacity));
        await game.Click("Shop_BuyTab");
        await game.UntilSaid(Refusals.BackpackFull);
        game.Backpack.RemoveAcrossRecords(GameItems.Stone, game.Backpack.BackpackCapacity);
        await game.CheckScreen("goods-buy");
        // The first cell is taken for whatever it holds, so the check does not depend on what the
        // merchant has in stock.
        var item = GameItems.Catalogue.GetItem(buying.itemList.CellAt(0)!.Id)!;
        var (price, held) = (buying.itemDescription.costText.Number(), game.CountOf(item));
        await game.Click(buying.itemDescription.tradeButton);
        Assert.Equal((5000 - price, held + 1), (game.Character.CurrencyBasic, game.CountOf(item)));
        await game.Click("MerchantShop/Close");
    }

    private static async Task HaggleUntilRestocked(PlayedGame game)
    {
        const float SecondsToRestock = 20;
        var (ware, save) = (GameItems.MedicineKit, game.Character);
        PlayerSkillsManager.Instance[PlayerSkillType.Negotiator]!.Tier = 2;
        await game.StockMerchant(SecondsToRestock, new(ware, 2), new(GameItems.Bread, 1));
        await game.VisitStall(InteractableWindowType.MerchantShop);
        var buying = Stage.Find<ItemShopBuyView>()!;
        var details = buying.itemDescription;
        await game.Pick(buying.itemList, ware.GetIcon());
        // Negotiator at tier 2 takes a tenth off, and the cast drops the fraction: a price of 45
        // comes to 40.5 and is shown as 40.
        Assert.Equal((int)(ware.Price.value * 0.9f), details.costText.Number());

        await game.Pay(details.costText, details.tradeButton);
        // The stall is closed and visited again between the two sales. The stock must remember the
        // first one, as the second has to sell the last kit.
        await game.Click("MerchantShop/Close");
        await game.VisitStall(InteractableWindowType.MerchantShop);
        await game.Pick(buying.itemList, ware.GetIcon());
        await game.Pay(details.costText, details.tradeButton);

        // A click too many after the last of them buys nothing else, however late it comes.
        var left = save.CurrencyBasic;
        await game.Seconds(2);
        // Pressed without moving the pointer, so it lands where the last purchase was clicked.
        await game.Press(Inputs.Mouse.Left);
        Assert.Equal(left, save.CurrencyBasic);
        await game.Pick(buying.itemList, GameItems.Bread.GetIcon());
        await game.Pay(details.costText, details.tradeButton);
        await game.UntilSaid("Shop_SoldOut");
        await game.CheckScreen("goods-sold-out");

        // Twenty seconds to restock and five to spare make 25. The window stays open meanwhile, so
        // the list has to fill by itself.
        await game.Until(() => buying.GetItemCount() > 0, SecondsToRestock + 5);
        Assert.Equal(buying.GetItemCount(), save.GetMerchantItems(MerchantShopLocation.Camp)!.Count);
        await game.Click("MerchantShop/Close");
    }

    private static async Task TradeWeapons(PlayedGame game)
    {
        var gun = GameItems.DoubleBarrel;
        game.RaiseLevelTo(gun.LevelRequirement);
        // Scrap and schematic are for UpgradeWeapon, and the pistol occupies the slot that the
        // revolver has to take in BuyWeapons.
        game.Give((GameItems.Scrap, 10), (GameItems.ShotgunSchematic, 1), (GameItems.Pistol, 1));
        // The knife is taken away so that BuyWeapons can get it back at a price of 0. The player
        // must own one at this point, or the lookup gives nothing to remove.
        PlayerSaveController.RemoveUsableItem(PlayerSaveController.GetFirstItemSaveDataById(GameItems.Knife.Id)!.Pointer);
        await game.VisitStall(InteractableWindowType.WeaponShop);
        await BuyWeapons(game, gun);
        await UpgradeWeapon(game, gun);
        await SellWeapon(game, gun);
        await game.Click("WeaponShop/Close");
    }

    private static async Task BuyWeapons(PlayedGame game, Item gun)
    {
        var buying = Stage.Find<WeaponShopBuyView>()!;
        var details = buying.itemsDescription;
        await game.Pick(buying.itemListContainter, GameItems.Knife.GetIcon());
        Assert.Equal(0, details.costText.Number());
        await game.Pay(details.costText, details.buyButton);

        // Ten arrows cost what ten do anywhere else.
        var bow = GameItems.HuntingBow;
        Assert.Equal(bow.WeaponData.AmmoCost, details.GetAmmoPrice(new WeaponOffer(bow, RarityType.Common, null)));

        // The pistol holds the place of its kind.
        await game.Pick(buying.itemListContainter, GameItems.Revolver.GetIcon());
        await game.Pay(details.costText, details.buyButton);
        Assert.True(PlayerSaveController.IsItemInEquipmentSlot(PlayerSaveController.GetFirstItemSaveDataById(GameItems.Revolver.Id)!.Pointer));

        await game.Pick(buying.itemListContainter, gun.GetIcon());
        await game.CheckScreen("weapons-buy");
        await game.Pay(details.costText, details.buyButton);
        var owned = PlayerSaveController.GetFirstItemSaveDataById(gun.Id)!;
        Assert.Equal(
            ItemsCollection.GetEquipmentSlotsToType(WeaponTypes.Shotgun), PlayerSaveController.GetEquipmentSlotNrOfItem(owned.Pointer));
        Assert.True(details.ammoButton.Interactable, "A new gun leaves no room for a pack.");
        var rounds = gun.OwnedRounds(owned.Rarity);
        // The pointer still rests where the gun was bought. A second press there must not go on to
        // buy rounds.
        await game.Press(Inputs.Mouse.Left);
        Assert.Equal(rounds, gun.OwnedRounds(owned.Rarity));
        // The stall may ask up to a fifth more or less than the usual price: for a cost of 100,
        // anything from 80 to 120.
        Assert.InRange(details.costText.Number(), gun.WeaponData.AmmoCost * 0.8, gun.WeaponData.AmmoCost * 1.2);
        // Buys pack after pack until the button locks. The lock alone does not tell why, so the
        // total is then compared with the number shown and the refusal must be the one for full
        // ammunition.
        while (details.ammoButton.Interactable)
            await game.Pay(details.costText, details.ammoButton);
        Assert.Equal(details.ammoTextValue.Number(), gun.OwnedRounds(owned.Rarity));
        await game.UntilSaid(Refusals.AmmoFull);
        await game.CheckScreen("weapons-ammo");
    }

    private static async Task UpgradeWeapon(PlayedGame game, Item gun)
    {
        await game.Click("Shop_UpgradeTab");
        var upgrading = Stage.Find<WeaponShopUpgradeView>()!;
        var bench = upgrading.weaponUpgradeViewController;
        // Counts record by record, so two guns of one kind count twice, and the list must have a
        // row for each.
        var arsenal = GameItems.Weapons.Items.Sum(weapon => PlayerSaveController.GetAllItemsWithId(weapon.Id).Count);
        Assert.Equal(arsenal, upgrading.GetItemCount());
        await game.Pick(upgrading.itemListContainter, gun.GetIcon());
        await game.CheckScreen("weapons-level");
        // Each payment buys one step, and the loop ends when the level view gives way to the rank
        // view, which asks for the schematic.
        while (bench.levelUpView.IsLive)
            await game.Pay(bench.levelUpView.costDisplayer, bench.levelUpView.upgradeButton);
        await game.UntilShown(GameItems.ShotgunSchematic.GetName());
        await game.CheckScreen("weapons-rank");
        await game.Pay(bench.rankUpView.costDisplayer, bench.rankUpView.upgradeButton);
        var owned = PlayerSaveController.GetFirstItemSaveDataById(gun.Id)!;
        // A new rank starts the levels over: rank 1, level 0, and the schematic is spent.
        Assert.Equal((1, 0, 0), (owned.Rank, owned.Lvl, game.CountOf(GameItems.ShotgunSchematic)));
    }

    private static async Task SellWeapon(PlayedGame game, Item gun)
    {
        // The backpack is filled with stone, yet the sale must still pay out its scrap in full, as
        // the last check demands.
        game.Give((GameItems.Stone, game.Backpack.BackpackCapacity));
        await game.Click("Shop_SellTab");
        var selling = Stage.Find<WeaponShopSellView>()!;
        await game.Pick(selling.itemListContainter, gun.GetIcon());
        await game.CheckScreen("weapons-sell");
        // Both totals are worked out beforehand, while the offer is still on screen. They also
        // have to hold after the cancelled attempt, which must not move anything.
        var gold = game.Character.CurrencyBasic + selling.itemsDescription.costText.Number();
        var scrap = game.CountOf(GameItems.Scrap) + selling.itemsDescription.materialsCostView.amountText.Number();
        await game.Click("Shop_Sell");
        await game.Click("Popup_Cancel");
        Assert.True(PlayerSaveController.HasUsableItem(gun.Id), "It was sold unasked.");
        await game.Click("Shop_Sell");
        await game.Click("Popup_Sell");
        Assert.Equal((gold, scrap, false),
            (game.Character.CurrencyBasic, game.CountOf(GameItems.Scrap), PlayerSaveController.HasUsableItem(gun.Id)));
    }

    private static async Task BuyACoat(PlayedGame game)
    {
        // With no gold the coat can be tried on but not bought, so the refusal must appear while
        // it is worn.
        game.Character.CurrencyBasic = 0;
        await game.VisitStall(InteractableWindowType.OutfitsShop);
        var details = await game.TryOn(Tops.LongCoat);
        await game.UntilSaid(Refusals.NotEnoughGold);
        await game.CheckScreen("tailor");

        // A second click takes the coat off, and a third asks for its price again.
        game.Character.CurrencyBasic = 5000;
        await game.TryOn(Tops.LongCoat);
        Assert.False(details.mainUI.IsActive);
        await game.TryOn(Tops.LongCoat);
        await game.Pay(details.costText, details.buyButton);
        await game.Click("OutfitsShop/Close");

        var wearer = game.Player.PlayerModelsController.OutfitEquipper;
        // Buying must dress the player in the game too, and this may take a moment after the
        // window has closed.
        await game.Until(() => wearer.GetEquippedOutfitId(OutfitType.top) == Wardrobe.IdOf(Tops.LongCoat));
    }
}
