/*
 * Plays the safe, the stash and chests through their windows, as a player would, and checks where
 * the items end up. The first two scenarios run a single game; the third runs two, whose scripts
 * take turns through Tell and Hear. The chest scenarios share one rule: an emptied chest goes only
 * after the players have moved away from it. For that reason each of them teleports off before it
 * waits for the chest to disappear.
 */
namespace Verdane.Scenarios;

public class StorageScenarios
{
    private const int Gears = 7;

    /// <summary>
    /// Fills the backpack with random loot, so the waits and checks go by rules that hold for
    /// whatever was drawn. The safe is tried first because it takes only five entries, and the
    /// stash then gets the rest.
    /// </summary>
    [Fact]
    public Task TheStashAndTheSafeKeepWhatIsPutInThem() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        foreach (var found in LootTables.AirDrop.GetRandomItems().Concat(LootTables.RichChest.GetRandomItems()))
            BackpackController.Instance.AddItem(found.Id, found.Amount, RewardModifiers.NoNotification, found.Rarity);

        game.Give((GameItems.PistolAmmo, 10), (GameItems.Hatchet, 1));
        var safe = Stage.Find<PersistentStorageItemsController>()!;
        await game.Interact(safe.Require<PointerTarget>());
        await game.UntilSaid("Storage_Safe");
        await game.Click("Storage_PutAll");
        await game.UntilShown("5/5");
        // The safe is full after the first click, so the second must be refused with a message.
        await game.Click("Storage_PutAll");
        await game.UntilShown("Storage full");
        await game.Seconds(0.5f);
        await game.CheckScreen("safe");
        await game.Press(Key.Escape);

        var stash = Stage.Find<StashStorageItemsController>()!;
        await game.Interact(stash.Require<PointerTarget>(), distance: 0.9f);
        await game.Click("Storage_PutAll");
        // What may stay behind is what sits in an equipment slot, the pistol's rounds, and items
        // that are not stashable. Everything else has to have left before the check below means
        // anything.
        await game.Until(() => PlayerSaveController.GetAllUsableItems().All(record =>
            PlayerSaveController.IsItemInEquipmentSlot(record.Pointer) || record.Id == GameItems.PistolAmmo.Id
            || !GameItems.Catalogue.GetItem(record.Id)!.Has(ItemAttribute.Stashable)));
        Assert.True(game.Owned(GameItems.Pistol) > 0 && game.Owned(GameItems.PistolAmmo) > 0, "The gun in the slot keeps its rounds.");
        await game.CheckScreen("stash");
        await game.Click("Storage_TakeAll");
        await game.Until(() => stash.GetItems().Count == 0);
    });

    [Fact]
    public Task AnEmptiedChestStaysWhileSomebodyStandsBesideIt() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.TeleportToOpenGround();
        // Placed 1.2 to the right, within reach. The later step of 8 to the left leaves the player
        // 9.2 away, which is far enough for the chest to go.
        var chest = game.SpawnChest(game.Position + Vector3.Right * 1.2f, [new(GameItems.Gears.Id, Gears, RarityType.Rare)]);
        await game.Interact(chest.Require<PointerTarget>());
        await game.Click("Storage_TakeAll");
        await game.Press(Key.Escape);
        // Long enough for a chest that ignored the player beside it to have started to go.
        await game.Seconds(4);
        Assert.True(chest.IsSpawned && !chest.IsDespawning);

        await game.TeleportTo(game.Position + Vector3.Left * 8);
        await game.Until(() => !chest.IsSpawned, timeout: 6);
    });

    /// <summary>
    /// The first player makes the chest but lets the second open it, and is turned away twice: once
    /// while it is in use and once when it is empty. The second holds the chest open until
    /// "refused" and stays beside it until "seen", because the emptied chest would otherwise vanish
    /// before the first could try it.
    /// </summary>
    [Fact]
    public Task AChestServesOnePlayerAtATimeAndSinksOnceEmptied() => Scenario.Run(
        async game =>
        {
            await game.MeetInRoom();
            var chest = game.SpawnChest(Places.Camp.Anchor(AnchorKind.Spare).Position, [new(GameItems.Gears.Id, Gears, RarityType.Rare)]);
            // Without this wait the first player could reach the chest before the second and open
            // it.
            await game.Until(() => chest.IsOpened, 60);
            await game.Interact(chest.Require<PointerTarget>());
            await game.UntilShown("Another player has this chest open");
            game.Screenshot("chest-in-use");
            Assert.False(UIWindowsController.Instance.IsWindowActive(InteractableWindowType.Chest));

            game.Tell("refused");
            await game.Hear("emptied");
            await game.Interact(chest.Require<PointerTarget>());
            await game.UntilShown("has taken everything");
            game.Screenshot("chest-emptied");
            await game.TeleportTo(Places.Camp.Anchor(AnchorKind.Stash).Position);
            game.Tell("seen");
            await game.Until(() => !chest.IsSpawned, 60);
            Assert.Equal(0, game.Owned(GameItems.Gears));
        },
        async game =>
        {
            await game.MeetInRoom();
            var chest = await game.UntilChestHolds(GameItems.Gears, Gears);
            await game.Interact(chest.Require<PointerTarget>());
            await game.Hear("refused");
            await game.CheckScreen("chest");
            await game.Click("Storage_TakeAll");
            await game.Until(() => game.Owned(GameItems.Gears) == Gears);
            await game.Press(Key.F);
            // The news of the empty chest goes out only once it is closed, or the first player
            // would be told again that it is in use.
            await game.Until(() => !chest.IsOpened);
            game.Tell("emptied");
            await game.Hear("seen");

            await game.TeleportTo(Places.Camp.Anchor(AnchorKind.Stash).Position);
            await game.Until(() => !chest.IsSpawned, 60);
        });
}
