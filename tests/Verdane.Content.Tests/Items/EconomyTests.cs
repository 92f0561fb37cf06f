/*
 * Looks for ways to earn gold without end from the item catalogue, the recipes and the weapon
 * upgrades. CheapestCosts works out the least gold an item can be had for, and the selling,
 * dismantling and upgrade tests hold what the player gets back against that figure. Upgrades walks
 * the upgrade patterns step by step with the gold spent so far, and feeds the tests on selling and
 * refunding weapons. The item and recipe lists are static and shared, while the constructor puts
 * the prices in place before a test body runs.
 */
namespace Verdane.Content.Tests;

/// <summary>The catalogue as a whole: no round of trading, crafting and upgrading pays.</summary>
public sealed class EconomyTests
{
    /// <summary>Better than any skill and offer together can haggle.</summary>
    private const float BestDiscount = 0.25f;

    private static readonly List<Item> Items = GameItems.Released.Items;
    private static readonly List<Item> Weapons = GameItems.Released.GetItemsByType(ItemType.Weapon);
    private static readonly List<CraftingRecipe> Recipes = GameRecipes.All.GetAllRecipes();

    /// <summary>
    /// xUnit creates the class anew for each test, so the prices are set before each one. The
    /// setting is static and stays in place afterwards.
    /// </summary>
    public EconomyTests() => GlobalSettings.pricesContainer = GameBalance.Prices;

    [Fact]
    public void TheCatalogueIsWellFormed()
    {
        Assert.Distinct(Items.Select(item => item.Id));
        Assert.Distinct(Recipes.Select(recipe => recipe.Id));
        Assert.All(Enum.GetValues<ItemType>(), type => Assert.True(GameItems.Released.HasItemOfType(type)));
        Assert.All(Items.Where(item => item.AdditionalType != WeaponTypes.NotWeapon), item => Assert.InRange(item.Id, 1, byte.MaxValue));
        Assert.All(Items.Where(ConsumableItemController.IsConsumable), item => Assert.NotNull(item.ConsumableData));
        Assert.All(
            Weapons.Where(weapon => weapon != GameItems.Released.DefaultItem),
            weapon => Assert.InRange(weapon.Price.value, weapon.Value - 1, weapon.Value + 1));
        // The lower limits keep the checks above from passing on an empty or half-loaded
        // catalogue.
        Assert.True(Items.Count >= 120 && Weapons.Count >= 18 && Recipes.Count >= 25);
    }

    [Fact]
    public void NothingSellsForMoreThanTheCheapestWayToGetIt()
    {
        var cost = CheapestCosts();
        // Breaking even already fails: a buyable item priced 100 can cost 75, so it may sell for
        // 74 at most. An item that cannot be had at all costs infinity and passes.
        Assert.Empty(
            from item in Items
            where item.IsSellable && item.SellPrice.value > 0 && item.SellPrice.value >= cost[item]
            select $"{item} costs {cost[item]:0.#} and sells for {item.SellPrice.value}");
    }

    /// <summary>Even the luckiest dismantling, which returns the dearest units, is worth less than the item cost.</summary>
    [Fact]
    public void DismantlingNeverPays()
    {
        var cost = CheapestCosts();
        var dismantling = new DismantlingController { recipesList = GameRecipes.All };
        Assert.All(Items.Where(dismantling.GetIsDismantable), item =>
        {
            var units = DismantlingController.GetItemIngredients(dismantling.GetRecipeComponents(item));
            var returned = dismantling.GetIngredientsToRecover(units).Count;
            // Only the number of returned units is taken from the controller. With units that sell
            // for 5, 3 and 1, of which two come back, the sum is 8, whichever two were picked.
            Assert.True(units.Select(unit => unit.SellPrice.value).OrderDescending().Take(returned).Sum() < cost[item]);
        });
    }

    /// <summary>The gunsmith gives back scrap by the levels, however cheaply they were fed in the main menu.</summary>
    [Fact]
    public void AnUpgradedWeaponSellsForLessThanItCost()
    {
        var cost = CheapestCosts();

        Assert.Empty(
            from upgrade in Upgrades()
            let materials = upgrade.Weapon.WeaponData.GetMaterialsOnSell(upgrade.Record)
            let proceeds = upgrade.Weapon.SellPrice.value + materials.Amount * materials.Material.SellPrice.value
            where upgrade.Price > 0 && proceeds >= PurchaseOf(upgrade) + upgrade.Gold
            select $"{upgrade} sells for {proceeds}");

        // A common weapon may also be crafted, so its cheapest cost counts. For other rarities the
        // full price of that rarity is taken.
        float PurchaseOf(Upgrade upgrade) => upgrade.Record.Rarity == RarityType.Common ? cost[upgrade.Weapon] : upgrade.Price;
    }

    /// <summary>Buy, upgrade, dismantle, sell.</summary>
    [Fact]
    public void ARefundNeverGivesBackMoreThanWentIn() => Assert.All(Upgrades(), upgrade =>
    {
        var record = upgrade.Record;
        var refund = new WeaponRefund(record, upgrade.Weapon);
        var materials = refund.CalculateRefundedMaterials(GameItems.Released.GetItemsByType(ItemType.Material));

        if (WeaponRefund.IsWeaponRefundable(record))
            Assert.InRange(refund.CalculateRefundedGold(), 0, upgrade.Gold);
        else
            Assert.InRange(refund.CalculateRefundedGold(), 0, upgrade.Price * (1 - BestDiscount));
        Assert.InRange(materials.Sum(material => material.Price.value), 0, refund.GetTotalXPToRefund());
        Assert.Equal(record.Rank, refund.CalculateRefundedSchematics().Count());
    });

    [Fact]
    public void WhatIsGivenAwayOverAndOverIsWorthNothing()
    {
        var gear = Campaign.Scripts.SelectMany(script => script.Stagings).Select(entry => entry.Staging).OfType<GearAtHand>();
        Assert.All(
            gear.Select(staging => staging.Item).Append(GameItems.Released.DefaultItem),
            item => Assert.False(item.IsSellable && item.SellPrice.value > 0 || item.Has(ItemAttribute.Dismantable), $"{item}"));
    }

    /// <summary>Every step of every weapon at every rarity.</summary>
    private static IEnumerable<Upgrade> Upgrades()
    {
        foreach (var (weapon, pattern) in from weapon in Weapons from pattern in weapon.WeaponData.upgradePatterns select (weapon, pattern))
        {
            // The sum starts again for each pattern but runs on through its ranks.
            var gold = 0;
            for (var rank = 0; rank <= pattern.MaxRank; rank++)
            {
                for (var level = 0; level <= pattern.MaxLevelByRank(rank); level++)
                {
                    // The step is handed out before its own cost is added, so Gold holds only what
                    // led up to it. With costs of 10 and 20 the first three steps carry 0, 10 and
                    // 30.
                    yield return new Upgrade(weapon, new ItemSaveData { Rarity = pattern.Rarity, Rank = rank, Lvl = level }, gold);
                    gold += pattern.UpgradeCost(weapon, rank, level);
                }
            }
        }
    }

    private static IEnumerable<Item> CookedFrom(Item raw) => raw.Has(ItemAttribute.IsRaw)
        ? raw.Prefab.Get<BakeableItemsListComponent>().bakeableItemsList.Select(state => state.Item)
        : [];

    /// <summary>The least gold that each item can be had for, by any chain of buying, crafting and cooking.</summary>
    private static Dictionary<Item, float> CheapestCosts()
    {
        // Items that cannot be bought start at infinity, which any finite offer beats and which
        // passes through the sums of recipes that need them.
        var cost = Items.ToDictionary(
            item => item, item => item.IsBuyable ? item.Price.value * (1 - BestDiscount) : float.PositiveInfinity);
        // One pass is not enough when a recipe is listed before the one that makes its ingredient.
        // A chain that uses each recipe once settles within as many rounds as there are recipes,
        // and the fixed count ends the loop even if recipes feed each other.
        for (var round = 0; round < Recipes.Count; round++)
        {
            foreach (var recipe in Recipes)
            {
                // The cost is per piece made: two parts at 30 gold that yield four pieces offer
                // each piece at 15.
                Offer(
                    recipe.ItemToCraft,
                    recipe.GetIngredients(RecipeType.Expert).Sum(part => cost[part.Item] * part.Quantity) / recipe.AmoutToCraft);
            }
        }

        // Cooking comes after the rounds, so that a raw item which is crafted passes on its
        // settled cost.
        foreach (var raw in Items)
        {
            foreach (var cooked in CookedFrom(raw))
                Offer(cooked, cost[raw]);
        }

        return cost;

        // A cost can only go down, so repeated or worse offers do no harm.
        void Offer(Item item, float gold) => cost[item] = Math.Min(cost[item], gold);
    }

    /// <summary>A weapon at some rank and level, and the gold that its upgrades have cost.</summary>
    private sealed record Upgrade(Item Weapon, ItemSaveData Record, int Gold)
    {
        public int Price => Weapon.GetPrice(Record.Rarity).value;

        public override string ToString() => $"{Record.Rarity} {Weapon} of rank {Record.Rank}, level {Record.Lvl}";
    }
}
