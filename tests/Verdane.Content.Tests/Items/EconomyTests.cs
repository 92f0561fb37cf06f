namespace Verdane.Content.Tests;

/// <summary>The catalogue as a whole: everything can be had, and no round of trading and crafting pays.</summary>
public sealed class EconomyTests
{
    /// <summary>Better than any skill and offer together can haggle.</summary>
    private const float BestDiscount = 0.25f;

    private static readonly List<Item> Items = GameItems.Catalogue.Items;
    private static readonly List<CraftingRecipe> Recipes = GameRecipes.All.GetAllRecipes();

    public EconomyTests() => GlobalSettings.pricesContainer = GameBalance.Prices;

    [Fact]
    public void TheCatalogueIsWellFormed()
    {
        Assert.Distinct(Items.Select(item => item.Id));
        Assert.Distinct(Recipes.Select(recipe => recipe.Id));
        Assert.All(Enum.GetValues<ItemType>(), type => Assert.True(GameItems.Catalogue.HasItemOfType(type)));
        Assert.All(Items.Where(item => item.AdditionalType != WeaponTypes.NotWeapon), item => Assert.InRange(item.Id, 1, byte.MaxValue));
        Assert.All(Items.Where(ConsumableItemController.IsConsumable), item => Assert.NotNull(item.ConsumableData));
        Assert.All(
            GameItems.Catalogue.GetItemsByType(ItemType.Weapon),
            weapon => Assert.InRange(weapon.Price.value, weapon.Value - 1, weapon.Value + 1));
    }

    [Fact]
    public void NothingSellsForMoreThanTheCheapestWayToGetIt()
    {
        var cost = CheapestCosts();
        Assert.Empty(
            from item in Items
            where item.IsSellable && item.SellPrice.value >= cost[item]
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
            Assert.True(units.Select(unit => unit.SellPrice.value).OrderDescending().Take(returned).Sum() < cost[item]);
        });
    }

    [Fact]
    public void EveryItemCanBeBoughtFoundOrMade()
    {
        ItemsRandomizer[] tables = [LootTables.Chest, LootTables.RichChest, LootTables.AirDrop, LootTables.Nest];
        var inChests = tables.SelectMany(table => table.presets).SelectMany(entry => entry.LootChestPreset.CategoriesInfo)
            .SelectMany(category => category.ItemsPool.ItemsData).Select(entry => entry.Item);
        var caught = DataAsset.Loaded<Item>().Where(item => item.Prefab.Prototype.Get<FishableItem>() is not null);
        var had = Items.Where(item => item.IsBuyable).Concat(inChests).Concat(caught).ToHashSet();
        had.UnionWith(had.ToList().SelectMany(CookedFrom));
        had.UnionWith(
            Recipes.Where(recipe => recipe.GetIngredients(RecipeType.Normal).All(part => had.Contains(part.Item)))
                .Select(recipe => recipe.ItemToCraft).ToList());

        // Quest items and hints come from the story, not from trade or loot.
        Assert.Empty(Items.Where(item => item.Type is not (ItemType.Quest or ItemType.TreasureHint)).Except(had));
    }

    private static IEnumerable<Item> CookedFrom(Item raw) => raw.Has(ItemAttribute.IsRaw)
        ? raw.Prefab.Get<BakeableItemsListComponent>().bakeableItemsList.Select(state => state.Item)
        : [];

    /// <summary>The least gold that each item can be had for, by any chain of buying, crafting and cooking.</summary>
    private static Dictionary<Item, float> CheapestCosts()
    {
        var cost = Items.ToDictionary(
            item => item, item => item.IsBuyable ? item.Price.value * (1 - BestDiscount) : float.PositiveInfinity);
        for (var round = 0; round < Recipes.Count; round++)
        {
            foreach (var recipe in Recipes)
                Offer(
                    recipe.ItemToCraft,
                    recipe.GetIngredients(RecipeType.Expert).Sum(part => cost[part.Item] * part.Quantity) / recipe.AmoutToCraft);
        }

        foreach (var raw in Items)
        {
            foreach (var cooked in CookedFrom(raw))
                Offer(cooked, cost[raw]);
        }

        return cost;

        void Offer(Item item, float gold) => cost[item] = Math.Min(cost[item], gold);
    }
}
