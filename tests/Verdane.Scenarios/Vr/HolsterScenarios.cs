/*
 * Plays one long solo session in which the steps share the player's inventory, hands and equipment
 * slots. APlayerWearsWeaponsAndHasLootFlyIntoTheHand awaits them in a fixed order, and later ones
 * draw what earlier ones hung up. Most act through scripted hands and number keys, then compare
 * what is held with what the slots record. A step that leaves something in hand does so for the
 * next one to deal with.
 */
using Verdane.Game.VrWeapons;
using Verdane.Headset;

namespace Verdane.Scenarios;

/// <summary>What a player wears on the body, and what comes to the hand from afar.</summary>
public class HolsterScenarios
{
    private const int LeftHip = 0;
    private const int RightHip = 1;
    private const int LeftShoulder = 2;
    private const int RightShoulder = 3;
    /// <summary>
    /// Also the base for the belt: WearTheRest fills Back + 0 to Back + 3, which are slots 4 to 7.
    /// A slot's number key is its index plus one, so Digit2 means RightHip (1) and Digit5 means
    /// Back (4).
    /// </summary>
    private const int Back = 4;

    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    private static Transform Eyes => Camera.Main!.Transform;

    [Fact]
    public Task APlayerWearsWeaponsAndHasLootFlyIntoTheHand() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(1);
        // The order matters. This step hangs the pistol at RightHip, where five later ones draw
        // it. WearTheRest has to come before whatever uses Back and the slots after it, and
        // FinishAMeal leaves the apple that the last two steps need. LeaveWithAMealInHand ends the
        // session, so nothing can follow it.
        await WearAPistolAndAKnife(game);
        await ThrowAllGrenades(game);
        await FetchCans(game);
        await PackWhatWasFound(game);
        await PutBackIntoAnOverfullBackpack(game);
        await WearTheRest(game);
        await ChangeToABowAndBack(game);
        await LoadWithACanteenInHand(game);
        await PutAwayInUse(game);
        await DieWithAHandAtTheBelt(game);
        await FinishAMeal(game);
        await TalkUnarmed(game);
        await LeaveWithAMealInHand(game);
    });

    private static async Task WearAPistolAndAKnife(PlayedGame game)
    {
        // Read while the pistol is still in the hand, since DominantHandItem is null once it has
        // been put away.
        var pistol = game.Player.Inventory.DominantHandItem!.ItemSaveData!.Pointer;
        BackpackController.Instance.AddItem(GameItems.Knife);
        var knife = PlayerSaveController.GetFirstItemSaveDataById(GameItems.Knife.Id)!.Pointer;
        PlayerSaveController.TrySetItemToEquipmentSlot(RightHip, pistol);
        PlayerSaveController.TrySetItemToEquipmentSlot(LeftHip, knife);

        // The same call puts away and draws: with the pistol in hand it hangs it up, and with an
        // empty hand it takes what hangs there.
        await game.RightHand.UseHolster(RightHip);
        Assert.Null(game.RightHand.Held);
        Assert.Null(game.Player.Inventory.DominantHandItem);
        await game.LookAt(() => Eyes.Position + Eyes.Forward.Flat.Normalized * 0.3f + Vector3.Down);
        await game.Seconds(0.5f);
        game.Screenshot("vr-hips");
        await game.Frames(2);

        // Goes to the headset's hand directly, which starts the movement without waiting for its
        // end. That leaves time for a picture halfway, and is why IsBusy has to be polled
        // afterwards.
        game.Headset.Right.UseHolster(LeftHip);
        await game.Seconds(0.55f);
        game.Screenshot("vr-reaching");
        await game.Until(() => !game.Headset.Right.IsBusy);
        Assert.Equal(GameItems.Knife.Id, game.Player.Inventory.DominantHandItem?.ItemId);
        await game.Seconds(0.5f);
        game.Screenshot("vr-knife-drawn");
        await game.Frames(2);

        await game.RightHand.UseHolster(LeftShoulder);
        // The knife came from LeftHip and was hung at LeftShoulder, so its record has to move
        // along: the new slot has the same pointer and the old one has none.
        Assert.Equal(knife, PlayerSaveController.GetPointerFromEquipmentSlot(LeftShoulder));
        Assert.Equal(PlayerSaveController.None, PlayerSaveController.GetPointerFromEquipmentSlot(LeftHip));

        // Hung at an empty place by its key, it still comes at the key that drew it before.
        foreach (var (key, isDrawn) in new[] { (Key.Digit3, true), (Key.Digit1, false), (Key.Digit3, true), (Key.Digit3, false) })
        {
            await game.Press(key);
            await game.Until(() => !game.Headset.Right.IsBusy, timeout: 4);
            // Compares only whether the knife is in the hand. Digit3 draws it, Digit1 hangs it at
            // the empty left hip, Digit3 draws it again and a last Digit3 puts it away.
            Assert.Equal(isDrawn, game.Player.Inventory.DominantHandItem?.ItemId == GameItems.Knife.Id);
            game.Screenshot($"vr-moved-{key}-{isDrawn}");
        }
    }

    /// <summary>What is in the hand makes room for a grenade, and that for the next one.</summary>
    private static async Task ThrowAllGrenades(PlayedGame game)
    {
        BackpackController.Instance.AddItem(GameItems.Grenade, 2, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
        var grenades = PlayerSaveController.GetFirstItemSaveDataById(GameItems.Grenade.Id)!.Pointer;
        // Both grenades hang at the hip under one pointer, so the slot has to outlast the first
        // throw.
        PlayerSaveController.TrySetItemToEquipmentSlot(LeftHip, grenades);
        // Draws the knife first, so that the grenade finds the hand taken.
        await game.RightHand.UseHolster(LeftShoulder);
        await game.RightHand.UseHolster(LeftHip);
        await game.LookAt(() => Eyes.Position + Eyes.Forward.Flat.Normalized * 12 + Vector3.Down);
        // Here left is what remains after the throw: 1, then 0. The check at the top of the second
        // round therefore also proves that another grenade came to the hand by itself.
        for (var left = 1; left >= 0; left--)
        {
            Assert.Equal(GameItems.Grenade.Id, game.Player.Inventory.DominantHandItem?.ItemId);
            await game.Press(Inputs.Mouse.Left);
            await game.Until(() => game.Owned(GameItems.Grenade) == left && !game.Headset.Right.IsBusy, timeout: 8);
        }

        // With the last grenade gone the slot has to be free again, not point to a record that is
        // used up.
        Assert.Equal(PlayerSaveController.None, PlayerSaveController.GetPointerFromEquipmentSlot(LeftHip));
    }

    private static async Task FetchCans(PlayedGame game)
    {
        var can = HandScenarios.Place(GameItems.CannedBeans, Eyes.Position + Eyes.Forward.Flat.Normalized * 3 + Vector3.Down * 0.6f);
        // Counted beforehand, so cans that the player already owns do not matter.
        var cans = BackpackController.Instance.GetAmountOfItem(GameItems.CannedBeans.Id);
        await game.Seconds(0.5f);
        await game.RightHand.Take(can);
        await game.RightHand.Stash();
        await game.Until(() => BackpackController.Instance.GetAmountOfItem(GameItems.CannedBeans.Id) == cans + 1);

        // A can is nothing for a holster.
        can = HandScenarios.Place(GameItems.CannedBeans, Eyes.Position + Eyes.Forward.Flat.Normalized * 2.5f + Vector3.Down * 0.6f);
        await game.Seconds(0.5f);
        await game.RightHand.Take(can);
        game.Screenshot("vr-fetched");
        await game.Frames(2);
        game.Headset.Right.UseHolster(LeftHip);
        await game.Until(() => !game.Headset.Right.IsBusy);
        // Read only once the hand has come to rest, because the refusal is the outcome of that
        // reach. The can is still in the hand afterwards, and the menu is worked with it below.
        Assert.Equal(Refusal.WrongPlace, game.Headset.Right.Refusal);
        Assert.Equal(PlayerSaveController.None, PlayerSaveController.GetPointerFromEquipmentSlot(LeftHip));

        // With the can in it, the hand points from beside the pistol at the belt.
        await game.Press(Key.I);
        await game.Click("Menu_Survivor");
        Assert.Equal(MenuViewType.PlayerOverview, Stage.Find<MenuFrame>()!.Manager.CurrentView);
        await game.Press(Key.Escape);
        // Empties the hand, as PackWhatWasFound begins by drawing the pistol with it.
        await game.RightHand.Stash();
    }

    /// <summary>What hangs across the back and from the belt.</summary>
    private static async Task WearTheRest(PlayedGame game)
    {
        var gear = new[] { GameItems.HuntingBow, GameItems.Canteen, GameItems.Bandage, GameItems.CannedMeat };
        foreach (var (place, item) in gear.Index())
        {
            BackpackController.Instance.AddItem(item);
            // Unlocked before it is filled. The result of TrySetItemToEquipmentSlot is not looked
            // at here, so a slot that stayed empty would only show in the loop below.
            PlayerSaveController.UnlockEquipmentSlot(Back + place);
            PlayerSaveController.TrySetItemToEquipmentSlot(Back + place, PlayerSaveController.GetFirstItemSaveDataById(item.Id)!.Pointer);
        }

        foreach (var (place, item) in gear.Index())
        {
            var pointer = PlayerSaveController.GetPointerFromEquipmentSlot(Back + place);
            // The bandage, at place 2, goes through the left hand and the rest through the right,
            // so both hands get to use the belt.
            var hand = place == 2 ? game.LeftHand : game.RightHand;
            await hand.UseHolster(Back + place);
            // Asks the inventory rather than a hand, so the same wait serves for either.
            await game.Until(() => game.Player.Inventory.GetEquippedItem(item.Id) is not null, timeout: 2);
            await game.Seconds(0.4f);
            game.Screenshot($"vr-gear-{place}");
            await hand.UseHolster(Back + place);
            Assert.Null(game.Player.Inventory.GetEquippedItem(item.Id));
            // Compares pointers, not kinds: the very record that was drawn has to hang there
            // again.
            Assert.Equal(pointer, PlayerSaveController.GetPointerFromEquipmentSlot(Back + place));
        }

        // The backpack lets a player hang anything anywhere, so it has to go back there.
        var bandage = PlayerSaveController.GetPointerFromEquipmentSlot(Back + 2);
        PlayerSaveController.UnlockEquipmentSlot(RightShoulder);
        PlayerSaveController.TrySetItemToEquipmentSlot(RightShoulder, bandage);
        // Draws the bandage from the shoulder, and the next call has to put it back there without
        // a refusal.
        await game.RightHand.UseHolster(RightShoulder);
        await game.RightHand.UseHolster(RightShoulder);
        Assert.Null(game.RightHand.Held);
        // Later steps look for the bandage at Back + 2, so it returns there.
        PlayerSaveController.TrySetItemToEquipmentSlot(Back + 2, bandage);
    }

    /// <summary>It belongs in the hand that does not draw it, and needs both free.</summary>
    private static async Task ChangeToABowAndBack(PlayedGame game)
    {
        // Each row holds a key and what the left and right hands hold after it. The bow drives the
        // pistol out of the right hand and the pistol drives out the bow, while Digit5 with the
        // bow already out leaves both empty. The typed defaults in the last row give the array its
        // element type, which a bare null cannot do.
        foreach (var (key, left, right) in new[]
        {
            (Key.Digit2, null, GameItems.Pistol), (Key.Digit5, GameItems.HuntingBow, null), (Key.Digit2, null, GameItems.Pistol),
            (Key.Digit5, GameItems.HuntingBow, null), (Key.Digit5, default(Item), default(Item)),
        })
        {
            await game.Press(key);
            await game.Until(() => !game.Headset.Left.IsBusy && !game.Headset.Right.IsBusy, timeout: 4);
            Assert.Equal((left, right), (InHand(game.LeftHand), InHand(game.RightHand)));
        }

        // Gives null for an empty hand as well as for a thing that is no item, which is what the
        // rows with null compare against.
        static Item? InHand(HandActions.ScriptedHand hand) => hand.Held?.Get<ItemBehavior>()?.ItemData;
    }

    /// <summary>It hangs on the belt again by the time that the other hand loads.</summary>
    private static async Task LoadWithACanteenInHand(PlayedGame game)
    {
        game.Give((GameItems.PistolAmmo, 30));
        await game.RightHand.UseHolster(RightHip);
        var gun = game.RightHand.Held!.Require<PLMMagazineSlotController>();
        await game.Hold(Key.R, until: IsFull, timeout: 6);
        await game.Until(() => !game.Headset.Left.IsBusy);
        // One shot makes the gun less than full, so that the reload below has something to do. The
        // left hand had to finish the first reload before that, as it fetches the canteen next.
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => !IsFull(), timeout: 1);

        await game.LeftHand.UseHolster(Back + 1);
        Assert.Equal(GameItems.Canteen, game.LeftHand.Held?.Get<ItemBehavior>()?.ItemData);
        await game.Hold(Key.R, until: IsFull, timeout: 6);
        // Loading needs the left hand, so the canteen must have left it without a key being
        // pressed for that.
        Assert.Null(game.Player.Inventory.GetEquippedItem(GameItems.Canteen.Id));
        await game.RightHand.UseHolster(RightHip);

        bool IsFull() => gun.BulletsInGunCount >= GameItems.Pistol.WeaponData.BulletsPerMag;
    }

    /// <summary>A bandage that goes back to the belt while it still works is used up there, and the next one hangs in its place.</summary>
    private static async Task PutAwayInUse(PlayedGame game)
    {
        game.Give((GameItems.Bandage, 2));
        var owned = game.Owned(GameItems.Bandage);
        game.Player.Health.ChangeHealth(game.Player.Health.MaxHp / 4);
        // Counts down what should be left after each bandage. With 3 owned, left is 2 and then 1,
        // so two are used up and one remains for the belt.
        for (var left = owned - 1; left > owned - 3; left--)
        {
            await game.RightHand.UseHolster(Back + 2);
            // Looked up in each round, as the bandage of the round before has been used up.
            var bandage = game.Player.Inventory.DominantHandItem!.Require<EdibleItem>();
            // Lets go as soon as the bandage begins to work, so that the next line puts it away in
            // the middle of its use.
            await game.Hold(Inputs.Mouse.Left, true, () => bandage.IsConsuming, timeout: 3);
            await game.RightHand.UseHolster(Back + 2);
            await game.Until(() => game.Owned(GameItems.Bandage) == left, timeout: 3);
        }

        // Should one ever get lost, the next is there for the hand that comes for it.
        game.Give((GameItems.Bandage, 2));
        await game.Seconds(1);
        // Removes the hanging bandage itself while others are still owned, so the slot has to find
        // a replacement when the hand comes.
        game.Player.Inventory.RemoveItem(game.Player.Inventory.GetItemByPointer(PlayerSaveController.GetPointerFromEquipmentSlot(Back + 2))!);
        await game.RightHand.UseHolster(Back + 2);
        Assert.Equal(GameItems.Bandage, game.RightHand.Held?.Get<ItemBehavior>()?.ItemData);
        await game.RightHand.UseHolster(Back + 2);
    }

    /// <summary>Whoever comes back finds the belt in order, and the last weapon in the hand.</summary>
    private static async Task DieWithAHandAtTheBelt(PlayedGame game)
    {
        await game.RightHand.UseHolster(RightHip);
        Assert.Equal(GameItems.Pistol, game.RightHand.Held?.Get<ItemBehavior>()?.ItemData);
        // Swaps the pistol for a bandage just before death. The pistol expected after the respawn
        // is thus the last weapon, not the last thing held.
        await game.RightHand.UseHolster(Back + 2);
        // An immortal player would survive the strike, and the respawn button would never come.
        game.Player.Health.SetImmortality(false);
        game.Strike(game.Player.Health, 3);
        await game.Click("DeathPanel/Respawn", timeout: 30);
        await game.Until(() => game.RightHand.Held?.Get<ItemBehavior>()?.ItemData == GameItems.Pistol, timeout: 2);
        await game.RightHand.UseHolster(Back + 2);
        Assert.Equal(GameItems.Bandage, game.RightHand.Held?.Get<ItemBehavior>()?.ItemData);
        await game.RightHand.UseHolster(Back + 2);
    }

    /// <summary>Once a meal is eaten up, the hand and the belt get the smallest of the others.</summary>
    private static async Task FinishAMeal(PlayedGame game)
    {
        // Added before the apple, so that picking whichever came first would give bread and fail
        // below.
        BackpackController.Instance.AddItem(GameItems.Bread);
        BackpackController.Instance.AddItem(GameItems.Apple);
        await game.RightHand.UseHolster(Back + 3);
        await game.LookAt(() => Eyes.Position + Eyes.Forward.Flat);
        await game.Hold(Inputs.Mouse.Left, true, () => game.Owned(GameItems.CannedMeat) == 0, timeout: 20);
        await game.Until(() => game.RightHand.Held?.Get<ItemBehavior>()?.ItemData == GameItems.Apple, timeout: 2);
        // The hand alone is not enough: the slot has to name the apple too, since the next steps
        // draw it from there.
        Assert.Equal(GameItems.Apple.Id, PlayerSaveController.GetItemFromEquipmentSlot(Back + 3)?.Id);
    }

    /// <summary>With a gun in the other hand, the key of the backpack means what was found.</summary>
    private static async Task PackWhatWasFound(PlayedGame game)
    {
        // With the pistol here and the can in the left hand, both hands are full when Digit9 is
        // pressed. Only the can may go.
        await game.RightHand.UseHolster(RightHip);
        var can = HandScenarios.Place(GameItems.CannedBeans, Eyes.Position + Eyes.Forward.Flat.Normalized * 2.5f + Vector3.Down * 0.6f);
        await game.Seconds(0.5f);
        await game.LeftHand.Take(can);
        await game.Press(Key.Digit9);
        await game.Until(() => game.LeftHand.Held is null, timeout: 4);
        Assert.Equal(GameItems.Pistol, game.RightHand.Held?.Get<ItemBehavior>()?.ItemData);
        await game.RightHand.UseHolster(RightHip);
    }

    /// <summary>What came out of it has its place there, whatever was given to the player since.</summary>
    private static async Task PutBackIntoAnOverfullBackpack(PlayedGame game)
    {
        await game.TakeInHand(GameItems.Soda);
        // Given while the soda is out of the backpack, so that its room is taken before it
        // returns.
        game.Give((GameItems.Firewood, 500));
        await game.RightHand.Stash();
        await game.Until(() => game.Owned(GameItems.Soda) == 1, timeout: 1);
        // Taken out again, or the steps after this one would run with an overfull backpack.
        BackpackController.Instance.RemoveAcrossRecords(GameItems.Firewood, 500);
    }

    /// <summary>Nobody talks with a gun in hand.</summary>
    private static async Task TalkUnarmed(PlayedGame game)
    {
        // Puts away the apple that FinishAMeal left in the hand, which frees it for the pistol.
        await game.RightHand.UseHolster(Back + 3);
        await game.RightHand.UseHolster(RightHip);
        await game.StandBy(Stage.Find<NpcInteractionsController>()!.Transform, distance: 1.8f, inFront: true);
        await game.Press(Key.F);
        // The first talk runs to its end, and the pistol has to come back by itself. The second
        // one is broken off by walking backwards, which must bring it back just as well.
        await game.Until(() => game.RightHand.Held is null, timeout: 2);
        await game.Until(() => game.RightHand.Held is not null, timeout: 12, "the weapon is back once all is said");

        await game.Press(Key.F);
        await game.Until(() => game.RightHand.Held is null, timeout: 2);
        await game.Hold(Key.S, until: () => game.RightHand.Held is not null, timeout: 3);
    }

    private static async Task LeaveWithAMealInHand(PlayedGame game)
    {
        await game.LeftHand.UseHolster(Back + 3);
        Assert.Equal(GameItems.Apple, game.LeftHand.Held?.Get<ItemBehavior>()?.ItemData);
        // Counted with the apple in hand and compared after the session is over, so one that is
        // lost on leaving shows up as well as one that is doubled.
        var apples = game.Owned(GameItems.Apple);

        // The belt would catch what falls beside it.
        await game.Seconds(1);
        LobbyManager.Instance.LeaveSession();
        await game.Until(() => Stage.Find<LobbyMainView>() is not null, timeout: 60);
        Assert.Equal(apples, game.Owned(GameItems.Apple));
    }
}
