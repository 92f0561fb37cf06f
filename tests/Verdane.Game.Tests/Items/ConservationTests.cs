/*
 * Plays thousands of random clicks against one character and checks the books after each. An Offer
 * method picks an action from the current state and returns a delegate, or null if there is
 * nothing to act on; the main loop may invoke that delegate twice, so the second click works on
 * outdated choices. ChangeBy measures the net effect of a click on gold and items over all
 * containers, and AssertExchange compares it with the price and the yield. Moves are checked
 * apart, by comparing totals per exact kind of item.
 */
namespace Verdane.Game.Tests.Items;

/// <summary>
/// Whatever a player does, each click either changes nothing or makes exactly the exchange that it offers. Every action may be clicked
/// twice on what the screen showed before the first click, and the backpack is often full.
/// </summary>
public sealed class ConservationTests : InventoryTest
{
    /// <summary>
    /// Gold is tallied like an item under this key, so no item in the catalogue may use id 0.
    /// </summary>
    private const int Gold = 0;

    private readonly IItemsSetter[] containers;
    private readonly NetworkedStorageItemsController chest;
    private readonly CraftingController crafting = new();
    private readonly DismantlingController dismantling = new() { recipesList = GameRecipes.All };
    private readonly WeaponUpgrader upgrader = new();
    private readonly WeaponDismantleController stripping =
        new() { itemsList = GameItems.Catalogue, currencyGiver = RewardGivers.Gold.Copy() };
    private readonly HashSet<string> succeeded = [];

    /// <summary>
    /// Field initializers run before the base constructor, so whatever needs the scene or the
    /// character is built here instead.
    /// </summary>
    public ConservationTests()
    {
        chest = SpawnChest([.. Enumerable.Range(0, 3).SelectMany(_ => LootTables.AirDrop.GetRandomItems())]);
        // The order matters: the main loop finds the safe at index 2.
        containers =
        [
            Add(new InventoryStorageItemsController()),
            Add(new StashStorageItemsController { listOfItems = GameItems.Catalogue }),
            Add(new PersistentStorageItemsController { listOfItems = GameItems.Catalogue }),
            chest,
        ];
    }

    [Fact]
    public void NoSequenceOfActionsMakesOrDestroysAnything()
    {
        // Upgrading is listed twice to be drawn twice as often, since a weapon needs many levels
        // before it can rank up.
        Func<Action?>[] offers = [OfferMove, OfferCraft, OfferDismantling, OfferUpgrade, OfferUpgrade, OfferStripping];
        for (var step = 0; step < 4000; step++)
        {
            if (step % 20 == 0)
                Restock();
            // Capacity is set relative to what is held. Two of the five choices, -5 and 0, leave
            // the backpack full, so that refusals are common.
            Backpack.BackpackCapacity = Backpack.GetTakenSpaceInBackpack() + Rng.Pick([-5, 0, 1, 3, 200]);
            var click = Rng.Pick(offers)();
            for (var clicks = Rng.Range(1, 3); clicks > 0; clicks--)
                click?.Invoke();

            Assert.True(Character.CurrencyBasic >= 0);
            Assert.InRange(containers[2].GetSlotsTaken(), 0, PersistentStorageItemsController.MaximumItemSlots);
        }

        // Without this, a run in which every action was refused would pass. Moves are missing
        // because OfferMove records no success.
        Assert.Equal(["craft", "dismantle", "level", "rank", "strip"], succeeded.Order());
    }

    /// <summary>
    /// Entries that cancel out are dropped, so +3 and -3 of one id leave nothing. Both sides of a
    /// comparison go through this, and a click without effect equals an empty dictionary.
    /// </summary>
    private static Dictionary<int, int> Sum(IEnumerable<(int Id, int Amount)> entries) =>
        entries.GroupBy(entry => entry.Id, entry => entry.Amount).Where(same => same.Sum() != 0)
            .ToDictionary(same => same.Key, same => same.Sum());

    private static (ItemSaveData Record, Item Item)? AnyOf(List<(ItemSaveData, Item)> owned) => owned.Count > 0 ? Rng.Pick(owned) : null;

    /// <summary>
    /// The changes made here happen outside ChangeBy and are not checked. Limits are ignored so
    /// that a full backpack cannot starve the later actions of materials.
    /// </summary>
    private void Restock()
    {
        Character.CurrencyBasic = Rng.Pick([0, 30, 5000]);
        chest.OnStorageOpened(Rng.Chance(0.8f));
        var ingredients = Rng.Pick(GameRecipes.All.GetAllRecipes()).GetIngredients(RecipeType.Normal);
        foreach (var (item, amount) in ingredients.Append(new(GameItems.Scrap, 12)).Append(new(GameItems.PistolSchematic, 1)))
            Backpack.AddItem(item, amount, RewardModifiers.IgnoreLimit);
        // A new revolver comes only when none is left, so that one weapon can gather levels. Its
        // skin and experience vary so that a move that loses them is noticed.
        if (!Backpack.HasItem(GameItems.Revolver.Id)
            && Backpack.AddItem(GameItems.Revolver, out var gun, 1, RewardModifiers.IgnoreLimit, RarityType.Rare))
        {
            (gun.SkinId, gun.Exp) = (Rng.Range(0, 4), Rng.Range(0, 30));
        }
    }

    private IEnumerable<ItemSaveData> Records() => containers.SelectMany(container => container.GetItems());

    /// <summary>What an action adds to, or takes from, the gold and the units of each item in all containers together.</summary>
    private Dictionary<int, int> ChangeBy(Action action)
    {
        List<(int Id, int Amount)> Holdings() =>
            [(Gold, Character.CurrencyBasic), .. Records().Select(record => (record.Id, record.Amount))];

        // The list copies numbers and not records, because the action may change the records in
        // place. Seven units before and four after then sum to -3.
        var before = Holdings();
        action();
        return Sum([.. Holdings(), .. before.Select(entry => (entry.Id, -entry.Amount))]);
    }

    private void AssertExchange(string name, Dictionary<int, int> change, bool isDone, params IEnumerable<(int Id, int Amount)> offered)
    {
        // A refused action must leave no trace at all, not even a partial payment.
        Assert.Equal(isDone ? Sum(offered) : [], change);
        if (isDone)
            succeeded.Add(name);
    }

    private Action OfferMove()
    {
        var from = Rng.Pick(containers);
        var to = Rng.Pick(containers.Except([from]).ToList());
        // The records are chosen once, when the offer is made. On a second click they may already
        // have left the source, and must not be moved again.
        var shown = from.GetItems().FindAll(_ => Rng.Chance(0.2f));
        return () =>
        {
            var before = Kinds();
            Move(from, to, shown, Rng.Pick([1, 5, StorageCapacity.Unlimited]));
            Assert.Equal(before, Kinds());
        };

        // Plain totals per id would miss an upgraded weapon arriving as a basic one, so rarity,
        // rank, level, skin and experience belong to the key.
        Dictionary<(int, RarityType, int, int, int, int), int> Kinds() =>
            Records()
                .AggregateBy(
                    record => (record.Id, record.Rarity, record.Rank, record.Lvl, record.SkinId, record.Exp),
                    0,
                    (sum, record) => sum + record.Amount)
                .ToDictionary();
    }

    private Action OfferCraft()
    {
        var (recipe, list) = (Rng.Pick(GameRecipes.All.GetAllRecipes()), Rng.Pick([RecipeType.Normal, RecipeType.Expert]));
        return () =>
        {
            var isDone = false;
            var change = ChangeBy(() => isDone = crafting.CraftItem(recipe, list));
            var spent = recipe.GetIngredients(list).Select(part => (part.Item.Id, -part.Quantity));
            AssertExchange("craft", change, isDone, [(recipe.ItemToCraft.Id, recipe.AmoutToCraft), .. spent]);
        };
    }

    private Action? OfferDismantling()
    {
        if (AnyOf(Backpack.GetOwnedItems(dismantling.GetIsDismantable)) is not var (record, item))
            return null;

        return () =>
        {
            var isDone = false;
            var change = ChangeBy(() => isDone = dismantling.Dismantle(record, item));
            // Which parts come back is not known in advance, so they are read from the change and
            // clamped to the recipe. If 7 came back where the recipe has 5, the clamp gives 5 and
            // the exchange no longer matches.
            var back = dismantling.GetRecipeComponents(item)
                .ConvertAll(part => (part.Item.Id, Amount: Math.Clamp(change.GetValueOrDefault(part.Item.Id), 0, part.Quantity)));
            AssertExchange("dismantle", change, isDone, [(item.Id, -1), .. back]);
            Assert.Equal(isDone ? dismantling.GetIngredientsToRecover(item).Count : 0, back.Sum(part => part.Amount));
        };
    }

    private Action? OfferUpgrade()
    {
        if (AnyOf(Backpack.GetOwnedItems(item => item == GameItems.Revolver)) is not var (record, weapon))
            return null;

        upgrader.SetData(record, weapon);
        return () =>
        {
            // Price and materials are read before the action, since the action moves the weapon on
            // to its next step. They are read again for each click, because the first may have
            // reached the level limit and turned the next into a rank-up.
            var (isRank, before, price) = (upgrader.DoesWeaponHaveMaxLevel(), (record.Rank, record.Lvl), upgrader.GetUpgradePrice());
            var spent = (isRank ? upgrader.GetRankUpItems() : upgrader.GetLevelUpItems()).ConvertAll(part => (part.obj.Id, -part.amount));
            var change = ChangeBy(isRank ? upgrader.RankUpWeapon : upgrader.LevelUpWeapon);
            AssertExchange(isRank ? "rank" : "level", change, before != (record.Rank, record.Lvl), [(Gold, -price), .. spent]);
        };
    }

    private Action? OfferStripping()
    {
        var upgraded = Backpack.GetOwnedItems(ItemType.Weapon).FindAll(owned => WeaponRefund.IsWeaponRefundable(owned.itemSave));
        // Nine times in ten this passes, which gives the weapon time to collect upgrades worth
        // refunding.
        if (Rng.Chance(0.9f) || AnyOf(upgraded) is not var (record, weapon))
            return null;

        var refund = new WeaponRefund(record, weapon);
        var units = refund.CalculateRefundedMaterials(GameItems.Catalogue.GetItemsByType(ItemType.Material))
            .Concat(refund.CalculateRefundedSchematics());
        // The weapon itself has no entry, so stripping must pay out the refund and leave the
        // weapon in place.
        List<(int, int)> offered = [(Gold, refund.CalculateRefundedGold()), .. units.Select(unit => (unit.Id, 1))];
        stripping.CreateMaterials(record, weapon);
        return () =>
        {
            // The first click uses up the refund, so a second one must pay nothing and log exactly
            // one error.
            var isDue = WeaponRefund.IsWeaponRefundable(record);
            AssertExchange("strip", ChangeBy(stripping.Dismantle), isDue, offered);
            Assert.Equal(isDue ? 0 : 1, Logged.Take(LogLevel.Error).Count);
        };
    }
}
