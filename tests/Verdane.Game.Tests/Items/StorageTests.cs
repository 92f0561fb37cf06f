/*
 * Tests moving items between the backpack, the stash, the safe and a network chest. Records go
 * through the inherited Move, and the containers are then read back. The tests cover what a weapon
 * keeps, the limits of each container, outdated selections and broken chest contents. A chest
 * spawned here starts closed and has to be opened with OnStorageOpened before a move can change
 * it.
 */
namespace Verdane.Game.Tests.Items;

public sealed class StorageTests : InventoryTest
{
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
        // This pistol stays plain, so that the two records can be told apart after the trip.
        // Merging them or mixing up their ranks would show.
        PlayerSaveController.AddUsableItem(GameItems.Pistol.Id);
        Backpack.AddItem(GameItems.Pistol, out var upgraded);
        (upgraded!.Rank, upgraded.Lvl) = (2, 3);
        // Rounds are kept by id and rarity and not on the record, so they must outlast the time in
        // which the backpack holds no pistol.
        PlayerSaveController.CurrentPlayerSave.AddUseQuantityToUsableItem(upgraded.Id, upgraded.Rarity, 40);

        Move(inventory, stash);
        Move(stash, inventory);

        Assert.Equal([(0, 0), (2, 3)], inventory.GetItems().Select(record => (record.Rank, record.Lvl)));
        Assert.Equal(40, PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(upgraded.Id, upgraded.Rarity));
    }

    [Fact]
    public void TheSafeHasFiveSlotsOfFiveUnitsOrAHundredRoundsForAllCharacters()
    {
        Backpack.AddItem(GameItems.Scrap, 8);
        Backpack.AddItem(GameItems.PistolAmmo, 130);
        Backpack.AddItem(GameItems.Knife, 5);

        Move(inventory, safe);
        // A second move must not open another slot for the 3 scrap or the 30 rounds left behind,
        // nor add to full slots.
        Move(inventory, safe);

        // A new character finds the same safe but an empty backpack, which is why the scrap count
        // is 0 below.
        UserSaveManager.LoadCharacterSave(UserSaveManager.CreatePlayerCharacterSave(CharacterSaveType.PVP));

        // Scrap stops at 5 and rounds at 100. Knives do not stack, so three of the five fill the
        // remaining slots.
        Assert.Equal([5, 100, 1, 1, 1], safe.GetItems().Select(record => record.Amount));
        Assert.Equal(0, Count(GameItems.Scrap));
    }

    [Fact]
    public void AChestIsEditedOnlyWhileItIsOpen()
    {
        var chest = SpawnChest([new(GameItems.Scrap.Id, 3, RarityType.Common)]);
        // While the chest is closed this does nothing, and its contents must still be there after
        // opening.
        Move(chest, inventory);
        Assert.Equal(0, Count(GameItems.Scrap));

        chest.OnStorageOpened(true);
        var shown = chest.GetItems();
        Move(chest, inventory, shown);
        // The list still names the 3 scrap that were just taken. Moving it again must not turn
        // them into 6.
        Move(chest, inventory, shown);
        Assert.Equal(3, Count(GameItems.Scrap));
    }

    [Fact]
    public void AChestSaysWhetherItIsFullOrHasNoPlaceForUpgrades()
    {
        var said = new List<string>();
        NetworkedStorageItemsController.OnStorageFullEvent += () => said.Add("full");
        StorageTransfer.OnItemsRefused += () => said.Add("upgraded");
        // Twenty-nine knives take a slot each and leave one place free.
        var chest = SpawnChest([.. Enumerable.Repeat(new NetworkItemData(GameItems.Knife.Id, 1, RarityType.Common), 29)]);
        chest.OnStorageOpened(true);
        Backpack.AddItem(GameItems.Pistol, out var upgraded);
        upgraded!.Rank = 1;
        Move(inventory, chest);
        Assert.Equal(["upgraded"], said);

        Backpack.AddItem(GameItems.Knife, 2);
        // One knife takes the last place while the other and the upgraded pistol stay behind. As
        // something was moved, no message is due.
        Move(inventory, chest);
        Assert.Equal(["upgraded"], said);
        // Now the knife alone is offered and nothing fits, so the message is about space and not
        // about upgrades.
        Move(inventory, chest, inventory.GetItems().FindAll(record => record.Id == GameItems.Knife.Id));
        Assert.Equal(["upgraded", "full"], said);
        Assert.Equal((1, 1), (Count(GameItems.Pistol), Count(GameItems.Knife)));
    }

    [Fact]
    public void WhatAModifiedGameClaimsToHavePutIntoAChestHarmsNobodyWhoTakesIt()
    {
        // The entries carry a negative amount, a huge amount with an undefined rarity, and an id
        // outside the catalogue.
        var chest = SpawnChest(
        [
            new(GameItems.Gears.Id, -5, RarityType.Common), new(GameItems.PistolAmmo.Id, int.MaxValue, (RarityType)99), new(987654, 1, 0),
        ]);
        chest.OnStorageOpened(true);
        Backpack.AddItem(GameItems.PistolAmmo, 3);
        Move(chest, inventory);

        // The 3 rounds already owned must grow by at least one without overflowing or reaching an
        // absurd total.
        Assert.InRange(Count(GameItems.PistolAmmo), 4, 1_000_000);
        // The amount of -5 arrives as a single unit and takes nothing away.
        Assert.Equal(1, Count(GameItems.Gears));
        Assert.All(inventory.GetItems(), record => Assert.True(Enum.IsDefined(record.Rarity)));
    }
}
