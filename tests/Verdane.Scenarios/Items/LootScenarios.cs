/*
 * Checks how items reach the player, get used, lie about and disappear, from single pickups to a
 * session of two. Each scenario runs in a game of its own and mostly compares the backpack before
 * and after an action. Several change global settings such as drop chances or loot bonuses first,
 * so that a random outcome becomes certain. The last one runs two players side by side, who keep
 * in step by named messages: each Hear waits for the Tell of the same name on the other side, so
 * both halves must be changed together.
 */
namespace Verdane.Scenarios;

public class LootScenarios
{
    [Fact]
    public Task FastTapsForLootOpenNothingElse() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var post = Nearby.Nearest<TravelPost>(game.Position);
        // The player stands between the post and the loot with their back to the post, so the
        // herbs ahead are selected first while the post is still in reach.
        await game.TeleportTo(post.Transform.Position + Vector3.Back * 1.2f, facing: post.Transform.Position + Vector3.Back * 5);
        var (near, far) = (game.Lay(GameItems.GreenHerb, ahead: 0.6f), game.Lay(GameItems.RedHerb, ahead: 1.4f));
        await game.Until(() => game.SelectedTarget == near.Require<PointerTarget>());
        var list = FastTravelManager.Instance.fastTravelUIController.buttonList;
        // Two herbs take two taps. The other two are spare and must not run on into the travel
        // list.
        for (var taps = 0; taps < 4; taps++)
            await game.Press(Key.F);
        Assert.False(near.IsLive || far.IsLive || list.IsActiveInHierarchy);

        // Once the taps are over, the post must become selectable again, and a single press then
        // opens the list. This shows that the spare taps were held back and the post was not out
        // of reach.
        await game.Until(() => game.SelectedTarget == post, timeout: 2);
        await game.Press(Key.F);
        await game.Until(() => list.IsActiveInHierarchy, timeout: 1);
    });

    [Fact]
    public Task AFullBackpackLeavesLootWhereItLies() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.TeleportToOpenGround();
        var backpack = BackpackController.Instance;
        // Stone takes all the free space but one unit, so the arrows that are added, dropped and
        // picked up again meet a backpack that is nearly full.
        backpack.AddItem(GameItems.Stone, backpack.FreeSpace - 1);
        backpack.AddItem(GameItems.Arrow, 30);
        var arrows = game.Player.Inventory.DropItem(GameItems.Arrow, 30)!;
        await game.Seconds(1);
        await game.Interact(arrows.Require<PointerTarget>());
        Assert.Equal(279, backpack.GetTakenSpaceInBackpack());

        var herb = game.Lay(GameItems.GreenHerb);
        await game.Interact(herb.Require<PointerTarget>());
        await game.UntilShown("Backpack full");

        // It does not keep the player from what does fit, though that is further away.
        var letter = game.Lay(GameItems.Letter, ahead: 1.9f).Require<PointerTarget>();
        await game.Until(() => game.SelectedTarget == letter, timeout: 3);
        await game.Press(Key.F);
        await game.Until(() => game.Owned(GameItems.Letter) == 1, timeout: 3);
        // The box lands 4 units away and the player is then moved onto it, so that it is offered
        // for pickup at a known moment.
        var box = LootController.Instance.DropItemAtPosition(LootBoxes.Common, game.Position + Vector3.Left * 4);
        await game.TeleportTo(box.Transform.Position);
        await game.Until(() => ItemPieceTrigger.ItemsToPickup.Count == 1);
        await game.UntilShown(ItemPieceTrigger.GetLootText());
        await game.Press(Key.F);
        game.Screenshot("backpack-full");
        Assert.True(herb.IsLive && box.IsActive);

        // There is room now, so the open menu is the only thing left that can stop the key from
        // taking the box.
        backpack.RemoveItem(GameItems.Stone, 50);
        await game.Press(Key.I);
        await game.Until(() => HUDManager.Instance.IsAnyWindowOpened);
        await game.Press(Key.F);
        Assert.True(box.IsActive, "Behind the menu, the key does nothing.");
        await game.Press(Key.Escape);
        await game.Until(() => !HUDManager.Instance.IsAnyWindowOpened);
        await game.Press(Key.F);
        await game.Until(() => !box.IsActive);

        // With a bag at their feet, somebody waits until it is picked up, but not for a bag that does not fit.
        await game.TeleportBeside(Islanders.Max.Post.Position, 0.8f);
        // One key serves both the bag and the talk. With no space left the press starts the talk;
        // with one unit free the first press takes the bag and the second talks.
        box = LootController.Instance.DropItemAtPosition(LootBoxes.Common, game.Position + Vector3.Up);
        await game.Until(() => ItemPieceTrigger.ItemsToPickup.Count == 1);
        await game.HearOut();
        backpack.AddItem(GameItems.Stone, backpack.FreeSpace);
        await game.Press(Key.F);
        Assert.True(NPCTalkController.IsAnyNPCTalking && box.IsActive);
        await game.HearOut();
        backpack.RemoveItem(GameItems.Stone, 1);
        // The change in free space needs a moment to show before the next press is judged by it.
        await game.Frames(2);
        game.Screenshot("bag-at-their-feet");
        await game.Press(Key.F);
        Assert.False(NPCTalkController.IsAnyNPCTalking || box.IsActive);
        await game.Press(Key.F);
        Assert.True(NPCTalkController.IsAnyNPCTalking);
    });

    [Fact]
    public Task AKillLeavesMarkedLootThatCanBeTaken() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        // So high a chance makes the drop certain, and the single active marker below depends on
        // it.
        LootDrops.Zombie.dropChance = 1000;
        await game.DrawPistol();
        var zombie = await game.FaceEnemy(6);
        await game.Kill(zombie);

        var marker = Stage.FindAll<DropIndicator>().Single(indicator => indicator.ui.IsActive);
        await game.TeleportBeside(marker.Transform.Position, 4);
        // The marker is fully visible from 4 units away and must have faded out at 1.5.
        await game.Until(() => marker.CurrentAlpha == 1);
        game.Screenshot("loot");
        await game.Frames();
        await game.TeleportBeside(marker.Transform.Position, 1.5f);
        await game.Until(() => marker.CurrentAlpha == 0, timeout: 2);

        var item = marker.Require<ItemBehavior>().ItemData;
        // Only an increase is asked for, since the kind and amount of the loot are left to chance.
        var owned = game.Owned(item);
        await game.Interact(marker.Require<PointerTarget>());
        await game.Until(() => game.Owned(item) > owned);
    });

    [Fact]
    public Task WhatBleedsToDeathFromAnArrowWasShotWithABow() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        // Adds the bonus for this game only after it has started, as the list belongs to the
        // running provider.
        BonusLootProvider.Instance.lootBonusControllers.Add(LootBonuses.BowHunt(extraCuts: 1));
        game.Give((GameItems.Arrow, 10));
        await game.TakeInHand(GameItems.HuntingBow);
        await game.TeleportToOpenGround();
        var boar = await game.Raise(EnemyTemplates.Boar, game.Position + Vector3.Right * 7, level: 1);
        var full = boar.Hp;
        await game.Hold(Key.K, until: () => game.TopDown.ArrowShooter.PullForce > 0.99f);
        await game.Until(() => boar.Hp < full);
        // One arrow has wounded the boar and no other is shot. With 1 health left, the bleeding
        // must kill it, and the loot must still count as won with a bow.
        boar.Hp = 1;
        await game.Until(() => !boar.IsAlive);

        var loot = Stage.FindAll<DropIndicator>().ConvertAll(marker => marker.Require<ItemBehavior>().ItemData);
        Assert.Contains(GameItems.BoarHide, loot);
        Assert.Contains(GameItems.RawSteak, loot);
    });

    [Fact]
    public Task DroppedItemsAreLimitedComeToRestAndGo() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        // One more than may lie about at once, which is what makes the oldest item go early. The
        // slice throws if the catalogue has fewer than 16 materials.
        var materials = GameItems.Catalogue.GetItemsByType(ItemType.Material)[..16];
        var (dropped, droppedAt) = (new List<ItemBehavior>(), Time.Now);
        foreach (var (index, material) in materials.Index())
        {
            BackpackController.Instance.AddItem(material, 1, RewardModifiers.NoNotification);
            var owned = game.Owned(material);
            dropped.Add(game.Player.Inventory.DropItem(material, 1)!);
            // Spreads the items over rows of four, so that they do not settle on top of each
            // other. Index 5 is moved by -0.5 sideways and 2 forward.
            dropped[^1].Transform.Position += new Vector3(index % 4 - 1.5f, 0, index / 4 + 1);
            Assert.Equal(owned - 1, game.Owned(material));
        }

        // With the sixteenth item the first has to go, while the other fifteen stay and come to
        // rest.
        await game.Until(() => !dropped[0].IsLive && dropped.Skip(1).All(item => item.IsLive && item.ItemPhysics.IsRigidbodyKinematic), 40);
        game.Screenshot("dropped");
        await game.Until(() => !dropped[1].IsLive, timeout: 300);
        // The clock was read before the first drop and the loop never waits, so all items share
        // nearly the same age. The second goes after 300 seconds and the rest must follow within
        // one more.
        Assert.InRange(Time.Now - droppedAt, 299.9f, 301);
        await game.Until(() => !dropped.Exists(item => item.IsLive), timeout: 1);
    });

    [Fact]
    public Task FoodAndKitsAreSpentOnlyWhenTheyWork() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var health = game.Player.Require<PlayerHealth>();
        BackpackController.Instance.AddItem(GameItems.MedicineKit, 2);
        var kits = game.Owned(GameItems.MedicineKit);
        // Unhurt, the player gets nothing from a kit, so the key must not spend one.
        await game.Press(Key.E);
        Assert.Equal(kits, game.Owned(GameItems.MedicineKit));

        health.Change(-0.6f);
        await game.Press(Key.E);
        // The second press comes when the first kit has already healed the player, so two presses
        // cost one kit.
        await game.Press(Key.E);
        Assert.Equal(kits - 1, game.Owned(GameItems.MedicineKit));
        Assert.True(health.Hp > health.MaxHp * 0.85f);

        // Whoever has had enough takes no bite too many, neither from the button nor by holding on.
        var hunger = game.Player.PlayerNeedsController.GetController(PlayerStatType.Hunger)!;
        hunger.SatiateFully();
        await game.TakeInHand(GameItems.Bread, amount: 3);
        await game.Press(Key.E);
        Assert.Equal(3, game.Owned(GameItems.Bread));
        // Holding on for 6 seconds may cost one bread, from 3 to 2, but no more, since the player
        // is full.
        await game.UseHeld(seconds: 6);
        Assert.Equal(2, game.Owned(GameItems.Bread));

        // What is picked up takes the quick slot, whatever the player has put there.
        await game.OpenMenuPage(MenuViewType.Inventory);
        await game.Pick(Stage.Find<InventoryView>()!.itemList, GameItems.MedicineKit.GetIcon());
        await game.CheckScreen("kit-in-backpack");
        // Puts the kit in the quick slot by hand, so that the tomato has a deliberate choice to
        // replace.
        await game.Click("Inventory_KeepAtHand");
        await game.Click("CloseMenu");
        Assert.Equal(GameItems.MedicineKit.Id, game.Character.CurrentConsumableItemId);
        game.Give((GameItems.Tomato, 1));
        Assert.Equal(GameItems.Tomato.Id, game.Character.CurrentConsumableItemId);

        // In the hand a kit is used like a bandage, but never two by one press.
        health.Change(-0.6f);
        await game.TakeInHand(GameItems.MedicineKit);
        await game.UseHeld(seconds: 4);
        Assert.Equal((1, true), (game.Owned(GameItems.MedicineKit), health.Hp > health.MaxHp * 0.85f));

        // An empty stomach lets the player eat the rest in one hold, which the full one prevented
        // above.
        hunger.DesatiateFully();
        game.SwitchTo(GameItems.Bread);
        await game.Hold(Key.K, until: () => game.Owned(GameItems.Bread) == 0);
        // An empty hand passes as well, as there is then no item to compare with bread.
        await game.Until(() => game.Player.Inventory.DominantHandItem?.ItemData != GameItems.Bread);
    });

    [Fact]
    public Task AnImprovementWorksWhileItIsWornAndNotOnceItIsStored() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var health = game.Player.Require<PlayerHealth>();
        var bare = health.MaxHp;
        BackpackController.Instance.AddItem(GameItems.HealthImprovement, out var record, rarity: RarityType.Epic);
        // The record from adding the item is kept, because its pointer names this very piece both
        // for wearing it and for storing it.
        game.Character.ChangeImprovement(record!.Pointer, equip: true);
        Assert.Equal(bare + 40, health.MaxHp);

        // The backpack's storage is looked up among inactive objects too, since no menu has been
        // opened.
        var backpack = Stage.Find<InventoryStorageItemsController>(includeInactive: true)!;
        // Moving the worn piece into the stash must take it off, so the 40 extra health are gone
        // without a separate call.
        new StorageTransfer(GameItems.Catalogue, backpack, Stage.Find<StashStorageItemsController>()!).MoveItems([record], 1);
        Assert.Equal(bare, health.MaxHp);
    });

    /// <summary>
    /// The first function is the player who is there from the start, the second the one who joins
    /// after the first bottle has been broken and the mine armed.
    /// </summary>
    [Fact]
    public Task ALatecomerSeesWhatIsBrokenAndWhatIsArmed() => Scenario.Run(
        async game =>
        {
            await game.MeetInRoom(players: 1);
            await game.EnterArena();
            await game.TakeInHand(GameItems.Mine);
            await game.Press(Key.K);
            await game.Until(() => Stage.Find<NetworkItemController>() is { IsThrown: true });
            var early = game.Drop(GameItems.EmptyBottle).Require<DestructibleController>();
            // Broken pieces would otherwise be cleared by their timer, perhaps before the
            // latecomer has looked at them.
            early.secondsToDestroy = game.Setup.Patience;
            early.GiveDamage(new DamageInfo { damageType = DamageType.Bullet });
            game.Tell("broken");
            await game.Hear("late");
            early.DestroyableObject.DestroyItem();
            // The shards of the first bottle must be gone, since the later checks take any shards
            // they find as those of the second.
            await game.Until(() => Stage.Find<BrokenPartsController>() is null, 60);
            await game.Hear("gone");

            // A shot that hit the mine would break this one too.
            await game.TeleportTo(game.Position + Vector3.Right * 10);
            var bottle = game.Drop(GameItems.EmptyBottle).Require<DestructibleController>();
            await game.Hear("seen");
            // A slash leaves the bottle whole, unlike the bullet that broke the first one, so no
            // shards may appear.
            bottle.GiveDamage(new DamageInfo { damageType = DamageType.Slashing });
            Assert.Null(Stage.Find<BrokenPartsController>());
            await game.DrawPistol();
            // Waits for the bottle to stop rolling, as the player is placed beside it and shoots
            // at where it lies.
            await game.Until(() => bottle.rigidbody.Velocity.Length() < 0.01f);
            await game.TeleportBeside(bottle.Transform.Position, 4);
            await game.Hold(Key.K, until: () => Stage.Find<BrokenPartsController>() is not null);
            await game.Seconds(0.1f);
            game.Screenshot("bottle");
            await game.Hear("shattered");

            var blasts = 0;
            var laid = Stage.FindAll<NetworkItemController>().Single(item => item.IsThrown).InstantiatedItem!;
            // Listens before telling the friend to shoot, or the blast could come before anybody
            // counts it.
            laid.Require<ExplosionController>().OnExplode += () => blasts++;
            game.Tell("mine laid");
            await game.Until(() => blasts > 0, timeout: 10, "a friend's shot sets off the mine");
            await game.Until(() => !laid.IsLive);
            await game.TakeInHand(GameItems.Mine);
            await game.Press(Key.K);
            await game.Until(() => Stage.FindAll<NetworkItemController>().Any(item => item.IsThrown));
            var chair = Stage.Find<InteriorSynchronizer>()!;
            // Held on purpose when the session is left, so that the friend can see the chair set
            // free again.
            chair.OnGrabbed();
            await game.Until(() => chair.IsHeld);
            game.Tell("another mine laid");
            await game.Hear("chair seen");
            LobbyManager.Instance.LeaveSession();
            await game.Hear("disarmed");
        },
        async game =>
        {
            await game.Hear("broken");
            await game.MeetInRoom();
            var early = (await game.UntilDropped(GameItems.EmptyBottle)).Require<DestructibleController>();
            // The latecomer must find the bottle already broken, with its parts off, but no
            // shards, because the breaking itself happened before they came.
            Assert.All(early.objectsToDisable, part => Assert.False(part.IsActive));
            Assert.Null(Stage.Find<BrokenPartsController>());
            var mine = await game.UntilDropped(GameItems.Mine);
            // An armed mine cannot be picked up, and somebody who did not see it being laid must
            // know that too.
            Assert.False(mine.Require<PointerTarget>().IsInteractable);
            game.Tell("late");
            await game.Until(() => !early.IsLive);
            game.Tell("gone");

            var bottle = (await game.UntilDropped(GameItems.EmptyBottle)).Require<DestructibleController>();
            Assert.All(bottle.objectsToDisable, part => Assert.True(part.IsActive));
            // The second bottle is whole and close to the friend who dropped it, which shows that
            // it is not the first one.
            Assert.InRange(Vector3.Distance(bottle.Transform.Position, game.Other.Transform.Position), 0, 4);
            game.Tell("seen");
            await game.Until(() => Stage.Find<BrokenPartsController>() is not null);
            game.Tell("shattered");

            await game.Hear("mine laid");
            // The friend shoots the mine on their side, and the blast is counted on the side of
            // the player who laid it.
            mine.Require<DamageableItem>().GiveDamage(new DamageInfo { damageType = DamageType.Bullet });
            await game.Hear("another mine laid");
            // The variable now means the second mine, which is the one that must vanish when its
            // owner leaves.
            mine = await game.UntilDropped(GameItems.Mine);
            var chair = Stage.Find<InteriorSynchronizer>()!;
            await game.Until(() => chair.IsHeld);
            game.Tell("chair seen");

            // An armed mine goes with the player who laid it, and what they held is free again.
            await game.Until(() => !mine.IsLive);
            // The chair has to be both let go and solid again, so that the one who stays can use
            // it.
            await game.Until(() => !chair.IsHeld && chair.IsValidForCollision);
            game.Tell("disarmed");
        });
}
