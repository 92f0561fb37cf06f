/*
 * Checks moves of items between an inventory, a stash, a small safe and a networked chest. Moves
 * go through Move, which builds a StorageTransfer for one direction, so a round trip takes two
 * calls. The constructor makes the first three containers; a test that needs a chest spawns one
 * and must open it before anything can be taken out. Census sums what the containers hold, so that
 * a long random run can be compared with its start.
 */
namespace Verdane.Game.Tests.Items;

public sealed class StorageTests : InventoryTest
{
    private const int All = StorageCapacity.Unlimited;

    private readonly IItemsSetter inventory;
    private readonly IItemsSetter stash;
    private readonly IItemsSetter safe;

    public StorageTests()
    {
        inventory = Add(new InventoryStorageItemsController());
        stash = Add(new StashStorageItemsController { listOfItems = GameItems.Catalogue });
        safe = Add(new PersistentStorageItemsController { listOfItems = GameItems.Catalogue });
    }

    [Fact]
    public void AStoredWeaponComesBackWithItsRankAndItsRounds()
    {
        PlayerSaveController.AddUsableItem(GameItems.Pistol.Id);
        // The first pistol stays at rank 0 and level 0, so the two must return as separate records
        // and not as one merged stack.
        Backpack.AddItem(GameItems.Pistol, out var upgraded);
        (upgraded!.Rank, upgraded.Lvl) = (2, 3);
        PlayerSaveController.CurrentPlayerSave.AddUseQuantityToUsableItem(upgraded.Id, upgraded.Rarity, 40);

        Move(inventory, stash);
        Move(stash, inventory);

        Assert.Equal([(0, 0), (2, 3)], inventory.GetItems().Select(record => (record.Rank, record.Lvl)));
        Assert.Equal(40, PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(upgraded.Id, upgraded.Rarity));
    }

    [Fact]
    public void TheSafeHasFiveSlotsOfFiveUnitsOrAHundredRounds()
    {
        Backpack.AddItem(GameItems.Scrap, 8);
        Backpack.AddItem(GameItems.PistolAmmo, 130);
        Backpack.AddItem(GameItems.Knife, 5);

        Move(inventory, safe);
        Move(inventory, safe);

        // Scrap fills one slot with 5, ammunition one with 100, and knives the other three with 1
        // each. The other 3 scrap, 30 rounds and 2 knives stay out, although the second move
        // offers them again.
        Assert.Equal([5, 100, 1, 1, 1], safe.GetItems().Select(record => record.Amount));
    }

    [Fact]
    public void AChestIsEditedOnlyWhileItIsOpen()
    {
        var chest = SpawnChest([new(GameItems.Scrap.Id, 3, RarityType.Common)]);
        Move(chest, inventory);
        Assert.Equal(0, Count(GameItems.Scrap));

        chest.OnStorageOpened(true);
        var shown = chest.GetItems();
        Move(chest, inventory, shown);
        // The list still names the 3 scrap that have already left, so trusting it would give 6.
        Move(chest, inventory, shown);
        Assert.Equal(3, Count(GameItems.Scrap));
    }

    /// <summary>Lists are kept from earlier steps on purpose: a double click acts on a list that is no longer true.</summary>
    [Fact]
    public void NoSequenceOfMovesMakesOrDestroysAnything()
    {
        var chest = SpawnChest([.. Enumerable.Range(0, 4).SelectMany(_ => LootTables.AirDrop.GetRandomItems())]);
        chest.OnStorageOpened(true);
        IItemsSetter[] containers = [inventory, stash, safe, chest];
        Backpack.AddItem(GameItems.Scrap, 200);
        Backpack.AddItem(GameItems.Revolver, out var upgraded, 3);
        // Rank is part of the census key, so a move that dropped it would show up as a difference.
        upgraded!.Rank = 1;
        var shown = containers.ToDictionary(container => container, container => container.GetItems());
        var before = Census(containers);

        for (var step = 0; step < 3000; step++)
        {
            var from = Rng.Pick(containers);
            var to = Rng.Pick(containers.Except([from]).ToList());
            // In about three steps of ten the list is not refreshed and may name items that have
            // since moved.
            if (Rng.Chance(0.7f))
                shown[from] = from.GetItems();
            if (Rng.Chance(0.05f))
                chest.OnStorageOpened(Rng.Chance(0.8f));
            // The limit jumps in both directions, so a move can meet a backpack with less room
            // than a step earlier.
            Backpack.BackpackCapacity = Rng.Range(20, 400);
            Move(from, to, shown[from].FindAll(_ => Rng.Chance(0.3f)), Rng.Pick([1, 5, All]));

            Assert.Equal(before, Census(containers));
            Assert.InRange(safe.GetSlotsTaken(), 0, PersistentStorageItemsController.MaximumItemSlots);
        }
    }

    /// <summary>
    /// The container is left out of the key and amounts are summed, so moving or splitting a stack
    /// changes nothing here. Sorting makes the lists comparable whatever order the containers
    /// return.
    /// </summary>
    private static List<(int Id, RarityType Rarity, int Rank, int Amount)> Census(IItemsSetter[] containers) =>
    [
        .. containers.SelectMany(container => container.GetItems())
            .GroupBy(record => (record.Id, record.Rarity, record.Rank))
            .Select(same => (same.Key.Id, same.Key.Rarity, same.Key.Rank, same.Sum(record => record.Amount)))
            .Order(),
    ];

    /// <summary>
    /// Without a list, it moves what the source holds at the time of the call.
    /// </summary>
    private static void Move(IItemsSetter from, IItemsSetter to, List<ItemSaveData>? records = null, int amount = All) =>
        new StorageTransfer(GameItems.Catalogue, from, to).MoveItems(records ?? from.GetItems(), amount);

    private static NetworkedStorageItemsController SpawnChest(List<NetworkItemData> items)
    {
        NetSettings.Templates = new NetTemplates([StorageTemplates.Chest]);
        var runner = Add(new NetRunner());
        runner.JoinRoom(new RoomRequest { Name = "Solo", IsSolo = true });
        return runner.Spawn(
            StorageTemplates.Chest.Get<NetworkedStorageItemsController>(),
            beforeSpawn: chest => chest.InitNetworkState(items, 0, Vector3.Zero, Quaternion.Identity));
    }
}
