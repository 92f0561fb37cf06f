/*
 * Compares the released items with two sets gathered from the shipped content, the recipes and the
 * balance data: the items a player can get hold of, and the items that serve a purpose. Each test
 * fills its set from every known source or use, and then expects no released item to be left over.
 * A new way to get or use items has to be added to the matching set, or the items that depend on
 * it are reported.
 */
namespace Verdane.Content.Tests;

/// <summary>Every item can be had in the game as it ships, and is good for something there.</summary>
public sealed class CatalogueCheck : EngineTest
{
    private static readonly List<Item> Items = GameItems.Released.Items;

    /// <summary>
    /// Joins the content of all families, so an item that only one of them offers passes here.
    /// </summary>
    private static ShippedContent Shipped => ShippedContent.Get();

    private static IEnumerable<CraftingRecipe> Recipes => GameRecipes.All.GetAllRecipes();

    [Fact]
    public void EveryItemCanBeBoughtFoundOrMade()
    {
        // Being buyable counts only if some stall lists the item's category. Weapons are taken as
        // stocked whatever the stalls list.
        var stocked = Shipped.All<ItemShopBuyView>().SelectMany(stall => stall.AllCategories).Append(ItemType.Weapon).ToHashSet();
        IEnumerable<Template> lyingAbout =
        [
            .. Shipped.All<ItemToSpawn>().Select(entry => entry.Item),
            .. Shipped.All<ItemSpawnData>().Select(entry => entry.itemToSpawn),
            .. Shipped.All<LootDropByChance.LootToLevel>().Select(drop => drop.Loot),
            .. Shipped.All<LootDropDamageTypeBased.LootRange>().Select(drop => drop.Prefab),
        ];
        // An ItemBehavior counts only if its object has a parent. Without that, the root of an
        // item's own prototype would pass for an item placed in the world.
        HashSet<Item> had =
        [
            .. Items.Where(item => item.IsBuyable && stocked.Contains(item.Type)),
            .. lyingAbout.Select(template => template.Get<ItemBehavior>().ItemData),
            .. Shipped.All<ItemBehavior>().Where(placed => placed.Object.Parent is not null).Select(placed => placed.ItemData),
            .. Shipped.All<PoolItemData>().Select(entry => entry.Item),
            .. Shipped.All<FishingChance>().Select(entry => entry.Item),
            .. Shipped.All<StashGatherer>().SelectMany(stash => stash.items),
            .. Shipped.All<StoryQuestItemsCondition>().SelectMany(step => step.itemsToAddAfterCompletion).Select(given => given.item),
        ];

        // The player at a campfire takes the food off as soon as it is done, so nothing burns there.
        had.UnionWith([.. had.Where(item => item.Has(ItemAttribute.IsRaw)).Select(Baked)]);
        // Runs after the cooking, so that cooked food can be an ingredient. It is a single pass:
        // what is made from found items counts, but not what needs another crafted item first. The
        // spread finishes the query before UnionWith changes the set that it reads.
        had.UnionWith([.. Recipes.Where(recipe => IngredientsOf(recipe).All(had.Contains)).Select(recipe => recipe.ItemToCraft)]);

        Assert.Empty(Items.Except(had));

        static Item Baked(Item raw) => raw.Prefab.Get<BakeableItemsListComponent>().GetItemBasedOnBakeState(BakeState.Baked);
    }

    [Fact]
    public void EveryItemIsGoodForSomething()
    {
        // Sets the global price table here, before IsTreasure reads prices, so that the test
        // doesn't depend on what ran earlier.
        GlobalSettings.pricesContainer = GameBalance.Prices;
        var weapons = GameItems.Released.GetItemsByType(ItemType.Weapon);
        // Ammunition is useful only if a released weapon shares its AdditionalType, and an
        // improvement only if the entry with its Id has effects.
        HashSet<Item> used =
        [
            .. weapons,
            .. Items.Where(item => item.Type == ItemType.Ammo && weapons.Exists(weapon => weapon.AdditionalType == item.AdditionalType)),
            .. Items.Where(item => item.AdditionalType is WeaponTypes.Throwable or WeaponTypes.Tool),
            .. Items.Where(item => item.ItemEffects.Count > 0 || item.ConsumableData is { Boost: not 0 }),
            .. Items.Where(item => GameItems.Improvements.Items.Exists(worn => worn.Id == item.Id && worn.Effects.Count > 0)),
            .. Items.Where(IsTreasure),
            .. Recipes.SelectMany(IngredientsOf),
            .. Shipped.All<UpgradeItems>().SelectMany(upgrade => upgrade.requiredItems).Select(entry => entry.obj),
            .. Shipped.All<StoryQuestItemsCondition>().SelectMany(step => step.items).Select(asked => asked.item),
            .. Shipped.All<TreasureHuntSpotController>().Select(spot => spot.treasureHintItem),
        ];

        Assert.Empty(Items.Except(used));

        // Treasure is good for its price alone: a material that can be sold for more than nothing
        // but not bought.
        static bool IsTreasure(Item item) => item is { Type: ItemType.Material, IsBuyable: false, IsSellable: true, SellPrice.value: > 0 };
    }

    private static IEnumerable<Item> IngredientsOf(CraftingRecipe recipe) =>
        recipe.GetIngredients(RecipeType.Normal).Select(part => part.Item);
}
