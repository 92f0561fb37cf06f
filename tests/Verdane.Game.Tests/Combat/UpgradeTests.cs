using Verdane.Game.Tests.Saves;

namespace Verdane.Game.Tests.Combat;

public class UpgradeTests : SaveTest
{
    private static readonly Item Rifle = MakeRifle();

    [Theory]
    [InlineData(0, 0, 1f, 2)]
    [InlineData(0, 5, 1.125f, 12)]
    [InlineData(1, 2, 1.175f, 2)]
    [InlineData(3, 5, 1.625f, 25)]
    public void LevelsAndRanksRaiseTheDamageAndPriceTheNextStep(int rank, int level, float damage, int cost)
    {
        var pattern = Rifle.PatternFor(RarityType.Common);
        Assert.Equal(damage, pattern.CalculateTotalUpgradeBonus(rank, level).damageUpgrade, 1e-4f);
        Assert.Equal(cost, pattern.UpgradeCost(Rifle, rank, level));
    }

    [Fact]
    public void DismantlingGivesBackPartOfWhatWentIn()
    {
        var owned = PlayerSaveController.AddUsableItem(GameItems.Carbine.Id);
        (owned.Rank, owned.Lvl, owned.Exp) = (1, 2, 1);
        var refund = new WeaponRefund(owned, Rifle);

        Assert.Equal(5 * 2 + 12 + 2 * 2, refund.CalculateRefundedGold());
        Assert.Equal([GameItems.RifleSchematic], refund.CalculateRefundedSchematics());
        Assert.Equal([GameItems.Firewood], refund.CalculateRefundedMaterials([GameItems.Cloth, GameItems.Stone, GameItems.Firewood]));
    }

    [Fact]
    public void TheSelectorTakesUnitsInOrderOrOneThatIsEnough()
    {
        static List<Item> Choose(int exp, params List<Item> items) => WeaponLevelUpMaterialSelector.ChooseMaterialsForLevelUp(items, exp);
        var (ten, five, dear, three) = (GameItems.Gunpowder, GameItems.Scrap, GameItems.Battery, GameItems.Firewood);

        Assert.Equal([ten, five], Choose(12, ten, five, five));
        Assert.Equal([ten, five, five], Choose(30, ten, five, five));
        Assert.Equal([dear], Choose(15, dear, three));
    }

    [Fact]
    public void TheGunsmithTakesNothingUnlessAllOfItIsThere()
    {
        var backpack = new SceneObject("Backpack").Add(new BackpackController { itemList = GameItems.Catalogue });
        var owned = PlayerSaveController.AddUsableItem(GameItems.Pistol.Id);
        var upgrader = new WeaponUpgrader();
        upgrader.SetData(owned, GameItems.Pistol);
        Character.CurrencyBasic = upgrader.GetUpgradePrice();
        backpack.AddItem(GameItems.Scrap, 1);

        upgrader.LevelUpWeapon();
        Assert.Equal(
            (0, upgrader.GetUpgradePrice(), 1), (owned.Lvl, Character.CurrencyBasic, backpack.GetAmountOfItem(GameItems.Scrap.Id)));

        backpack.AddItem(GameItems.Scrap, 1);
        upgrader.LevelUpWeapon();
        Assert.Equal((1, 0, 0), (owned.Lvl, Character.CurrencyBasic, backpack.GetAmountOfItem(GameItems.Scrap.Id)));
    }

    [Theory]
    [InlineData(3600, 10)]
    [InlineData(200000, 550)]
    public void SkippingATrainingCostsTenGemsAnHour(long seconds, int gems) => Assert.Equal(gems, TrainingTabData.GemsCost(seconds));

    private static Item MakeRifle()
    {
        var rifle = GameItems.Carbine.ShallowCopy();
        var schematics = GameItems.Carbine.PatternFor(RarityType.Common).GetRequiredItemsForUpgrade(null!);
        var pattern =
            new StepRankMilestoneUpgradePattern { maxRank = 3, maxLevelByRank = [5, 5, 5, 5], itemsRequiredToUpgrade = schematics };
        rifle.weaponData = new WeaponData { baseDamage = 100, damageToDpsMultiplier = 1, upgradePatterns = [pattern] };
        return rifle;
    }
}
