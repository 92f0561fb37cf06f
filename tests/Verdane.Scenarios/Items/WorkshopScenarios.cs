/*
 * Takes one rifle through feeding, ranking up, dismantling and selling in the main menu, then
 * sells an equipped weapon and trains a skill. The steps pass on the same carbine and purse, so
 * their order matters: Feed brings it to level 5, RankUp turns that into rank 1 at level 0, and
 * DismantleAndSell takes the rank off before it sells. Most buttons that cost something are
 * pressed through ClickTwice, and the exact balance afterwards shows whether the second click was
 * charged.
 */
namespace Verdane.Scenarios;

/// <summary>The main menu's upgrade windows, with second thoughts, second clicks and an empty purse.</summary>
public class WorkshopScenarios
{
    [Fact]
    public Task NothingIsPaidOrRefundedTwice() => Scenario.Run(async game =>
    {
        await game.ReachMenu();
        game.RaiseLevelTo(10);
        game.Backpack.AddItem(GameItems.Carbine, out var carbine, rarity: RarityType.Legendary);
        game.Give((GameItems.Stone, 10), (GameItems.Diamond, 1), (GameItems.RifleSchematic, 2));
        await game.Click("Menu_Shop");
        await game.Click($"WeaponTabs/{WeaponTypes.Rifle}");

        await Feed(game, carbine!);
        await RankUp(game, carbine!);
        await DismantleAndSell(game, carbine!);
        await SellTheWeaponInHand(game);
        await game.Click("CloseMenu");
        await Train(game);
    });

    /// <summary>Two clicks that arrive before the screen has changed.</summary>
    private static async Task ClickTwice(PlayedGame game, Button button)
    {
        button.Clicked.Raise();
        button.Clicked.Raise();
        await game.Frames(3);
    }

    private static async Task Feed(PlayedGame game, ItemSaveData weapon)
    {
        game.Character.CurrencyBasic = 10000;
        await game.Click("Upgrade_LevelUp");
        var window = Stage.Find<WeaponLevelUpWindowController>()!;
        var (info, cells) = (window.levelUpInfo, window.materialsPanelController.scrollList);
        var dps = info.dpsText.Text;

        await game.Pick(cells, GameItems.Diamond.GetIcon());
        // The increase is counted up on screen, and the final figure must appear after about a
        // second. Unscaled time keeps the measure free of the game's own time scale.
        var start = Time.UnscaledNow;
        await game.Until(() => info.totalExpIncreaseText.Text == "(+1000)" && game.Shows(LocalizationController.Text("Max")));
        Assert.InRange(Time.UnscaledNow - start, 0.8f, 1.1f);
        Assert.NotEqual(dps, info.dpsText.Text);

        // Picking the same material again takes it back, so the value, the price and the damage
        // figure must all return to where they were.
        await game.Pick(cells, GameItems.Diamond.GetIcon());
        await game.Until(() => info.dpsText.Text == dps);
        Assert.Equal((0, 0), (window.ValueOfSelectedMaterials, info.buttonWithCost.price.Number()));

        // Five levels of three points each, from stones worth two.
        await game.Click("Upgrade_PickForMax");
        await game.Seconds(0.5f);
        await game.CheckScreen("feeding");
        var left = game.Character.CurrencyBasic - info.buttonWithCost.price.Number();
        await ClickTwice(game, window.button.Require<Button>());
        // Five levels need 15 points. Seven stones give 14, so eight are used, and 2 of the 10 are
        // left. The diamond is untouched, and the price is taken once.
        Assert.Equal((5, left), (weapon.Lvl, game.Character.CurrencyBasic));
        Assert.Equal((2, 1), (game.Owned(GameItems.Stone), game.Owned(GameItems.Diamond)));
        await game.Click("LevelUpWindow/Close");
    }

    private static async Task RankUp(PlayedGame game, ItemSaveData weapon)
    {
        (game.Character.CurrencyBasic, game.Character.CurrencyPremium) = (1, 1000);
        await game.Click("Upgrade_RankUp");
        var button = Stage.Find<WeaponUpgradeInfo>()!.upgradeButton;
        await game.UntilShown(LocalizationController.Text(WeaponUpgradeController.NotEnoughGoldKey));
        await ClickTwice(game, button);
        await game.CheckScreen("rank-up-short");
        await game.Click("TopUp_Close");
        // With 1 gold the clicks can only bring up the offer. Closing it must leave rank, gold and
        // gems as they were.
        Assert.Equal((0, 1, 1000), (weapon.Rank, game.Character.CurrencyBasic, game.Character.CurrencyPremium));

        // The schematics go while the offer is open, so what was paid comes back as gold.
        var price = GameItems.Carbine.PatternFor(weapon.Rarity).UpgradeCost(weapon, GameItems.Carbine);
        await game.Click(button);
        game.Backpack.RemoveItem(GameItems.RifleSchematic, 2);
        IapLinkWindowController.Instance.OnBuyCurrencyBasicButton();
        // The balance goes from 1 to exactly the price, so only the missing part was bought and
        // the rank-up did not spend it.
        await game.Until(() => game.Character.CurrencyBasic == price);
        Assert.Equal(0, weapon.Rank);

        game.Give((GameItems.RifleSchematic, 2));
        // Gold and schematics are both enough for a second rank-up, so a second click that counted
        // would show. One payment leaves 2 * price and one schematic.
        game.Character.CurrencyBasic = 3 * price;
        await ClickTwice(game, button);
        Assert.Equal((1, 0, 2 * price, 1), (weapon.Rank, weapon.Lvl, game.Character.CurrencyBasic, game.Owned(GameItems.RifleSchematic)));
        await game.Click("RankUpWindow/Close");
    }

    private static async Task DismantleAndSell(PlayedGame game, ItemSaveData weapon)
    {
        await game.Click("WeaponCard/Dismantle");
        // Read after the window has opened, since the amount to be given back is taken from that
        // window.
        var gold = game.Character.CurrencyBasic + Stage.Find<WeaponDismantleController>()!.currencyGiver.Amount;
        await game.Click("DismantleWindow/Inventory_Dismantle");
        Assert.Equal((0, gold), (weapon.Rank, game.Character.CurrencyBasic));

        // At rank 0 the same button leads to the sale instead of the dismantling.
        await game.Click("WeaponCard/Dismantle");
        await game.CheckScreen("selling");
        await game.Click("Popup_Sell");
        // The sale pays 60 percent of the price, and the cast cuts off the fraction: a value of
        // 101 would give 60.
        Assert.Equal(gold + (int)(GameItems.Carbine.GetPrice(weapon.Rarity).value * 0.6f), game.Character.CurrencyBasic);
    }

    private static async Task SellTheWeaponInHand(PlayedGame game)
    {
        game.Backpack.AddItem(GameItems.Hatchet, out var hatchet);
        // The slot points at the hatchet when it is sold. Afterwards it must not keep that
        // pointer, and the player must own one knife.
        PlayerSaveController.SetItemToEquipmentSlot(0, hatchet!.Pointer);
        await game.Click($"WeaponTabs/{WeaponTypes.Melee}");
        await game.Click("Hatchet");
        await game.Click("WeaponCard/Dismantle");
        await game.Click("Popup_Sell");

        Assert.Equal((0, 1), (game.Owned(GameItems.Hatchet), game.Owned(GameItems.Knife)));
        Assert.NotEqual(hatchet.Pointer, PlayerSaveController.GetPointerFromEquipmentSlot(0));
    }

    private static async Task Train(PlayedGame game)
    {
        (game.Character.CurrencyBasic, game.Character.CurrencyPremium) = (1000, 10);
        await game.Click("Training_Title");
        var tab = Stage.Find<TrainingTab>()!;
        // Both prices are read before the first click, as the labels may change once training has
        // begun.
        var left = (1000 - tab.costGoldText.Number(), 10 - tab.costSkipGemsText.Number());

        // The order is that of one training: pay to start, pay gems to skip the wait, then claim.
        // Two clicks on each must still cost one price in each currency and give one level.
        foreach (var button in new[] { tab.buyWithGoldButton, tab.skipWithGemsButton, tab.claimButton })
            await ClickTwice(game, button.Require<Button>());

        Assert.Equal(left, (game.Character.CurrencyBasic, game.Character.CurrencyPremium));
        Assert.Equal(1, game.Character.TrainingLevels[(int)tab.category]);
    }
}
