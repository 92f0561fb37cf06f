/*
 * Scripts both sides of a fishing trip: CatchAndCook plays the one in the headset, and
 * WatchTheCook follows along in the friend's game. The two run side by side and are held together
 * by the topics given to Meet and Compare, so both have to name the same topics in the same order.
 * A step added to one side needs its counterpart in the other, or one game waits for a topic that
 * never comes. RestTogether is run by both.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using static Verdane.Scenarios.SideBySideScenarios;

namespace Verdane.Scenarios;

/// <summary>One player in a headset catches a fish and cooks it, and a friend beside them sees it all.</summary>
internal static class LakesideSteps
{
    public static async Task CatchAndCook(PlayedGame game)
    {
        game.Player.Inventory.UnequipItem(true, false);
        var bank = await game.GoFishing();
        await game.Meet("at the lake");
        await Catch(game, bank * (Vector3.Forward * 8));
        game.Player.Inventory.UnequipItem(true, false);
        await Compare(game, "puts the rod away");
        await Cook(game);
    }

    public static async Task WatchTheCook(PlayedGame game)
    {
        var friend = game.Other;
        await game.Meet("at the lake");
        await StandBehind();
        await See("takes a rod");
        // Kept across the moment when the rod is put away and equipped again below, so the checks
        // count on the same object coming back.
        var rod = friend.Inventory.DominantHandItem!;
        await See("casts");
        await See("has a bite");

        // Whoever sees the friend take the rod only now has missed the cast and the bite.
        friend.Inventory.UnequipItem(true, false);
        friend.Inventory.EquipNonLocalPlayerItem(GameItems.FishingRod.Id);
        // The last bone is the tip. Its local rotation is the identity while the rod is straight,
        // so more than one degree means that it bends.
        var tip = rod.GetInChildren<RodBend>()!.bones[^1].Transform;
        await game.Until(() => Quaternion.Angle(tip.LocalRotation, Quaternion.Identity) > 1, timeout: 8, "the rod bends again");
        await See("still has the bite");
        var (crank, hook) = (rod.GetInChildren<RotationInteraction>()!.Transform, Stage.Find<FishingHook>()!.Transform);
        // Taken between the second look at the bite and the reeling, so both waits below measure
        // from the start of the fight. A line of 8 metres, for example, has to come in to less
        // than 4.
        var (turned, reach) = (crank.LocalRotation, Vector3.Distance(rod.Transform.Position, hook.Position));
        // Quaternion.Angle never exceeds 180 degrees however often the crank goes round, so a
        // quarter turn is what can be asked for.
        await game.Until(() => Quaternion.Angle(crank.LocalRotation, turned) > 90, timeout: 20, "the crank turns");
        game.Screenshot("side-reel");
        await game.Until(() => Vector3.Distance(rod.Transform.Position, hook.Position) < reach / 2, timeout: 60, "the line comes in");
        await See("lands the fish");
        await See("takes the fish");
        await See("puts the rod away");
        Assert.Null(Stage.Find<FishingHook>());

        await See("takes a skewer");
        await See("skewers the fish");
        await game.Meet("at the fire");
        await StandBehind();
        // Single also demands that no other food in the scene is attached to anything.
        var fish = Stage.FindAll<BakeableItem>().Single(food => food.Get<AttachableItem>() is { IsAttached: true });
        Assert.False(fish.Require<PLMGrabbable>().CanBeGrabbed);
        // Also ends when this fish is no longer live, so a game that looks too late to catch it
        // browning does not wait in vain.
        await game.Until(() => fish is { CurrentBakeTime: > 0 } or { IsLive: false }, timeout: 15, "the fish browns");
        game.Screenshot("side-bake");
        await See("bakes the fish");
        await See("takes the fish off");
        await See("eats the fish");
        await See("skewers a steak");
        await See("puts both away");
        await RestTogether(game);

        async Task StandBehind()
        {
            var feet = friend.MovementTransformRoot;
            // As far to the right as behind, 1.5 metres each, which is about 2.1 metres away. From
            // there the friend's body does not cover what the hands do.
            await game.TeleportTo(feet.Position + (feet.Right - feet.Forward) * 1.5f, feet.Position);
            await game.LookAt(() => feet.Position + feet.Forward + Vector3.Up);
        }

        async Task See(string act)
        {
            // The act is both the topic to meet at and part of the picture's name.
            await Compare(game, act);
            game.Screenshot($"side-{act}");
        }
    }

    private static async Task Catch(PlayedGame game, Vector3 water)
    {
        // Keeps the bite well inside the 10 seconds that are waited for it below.
        var rod = (await game.TakeInHand(GameItems.FishingRod)).Require<VRFishingRodController>();
        (rod.timeToCatchMinDistance, rod.timeToCatchMaxDistance, rod.fakeBiteChancePercentage) = (3, 4, 1);
        await game.LookAt(() => water);
        await Compare(game, "takes a rod");
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => rod.fishingRodCast.IsFishing, timeout: 8);
        await Compare(game, "casts");
        await game.Until(() => rod.IsFishHooked, timeout: 10);
        await Compare(game, "has a bite");
        // Nothing happens here between two comparisons on purpose: the watcher takes the rod away
        // and equips it anew in between, and the fish must not be reeled in until that has been
        // checked.
        await Compare(game, "still has the bite");
        var fight = rod.Require<FishEscapingController>();
        while (rod.fishingRodCast.IsFishing)
        {
            // Decided anew in each frame: the button is down while the fish holds still and up
            // while it pulls away.
            Inputs.Mouse.Left.Write(!fight.IsFishEscaping);
            await game.Frames(1);
        }

        // The loop may end with the button down, and the hand would go on pulling.
        Inputs.Mouse.Left.Write(false);
        await game.Until(() => !game.Headset.Left.IsBusy);
        await Compare(game, "lands the fish");
        var fish = Stage.Find<Fish>()!.Require<PLMGrabbable>();
        await game.Press(Key.Q);
        // Compares with the very fish that was landed, not just with any fish.
        await game.Until(() => game.LeftHand.Held == fish, timeout: 5);
        await Compare(game, "takes the fish");
    }

    private static async Task Cook(PlayedGame game)
    {
        game.Give((GameItems.Skewer, 1));
        game.Player.EquipItem(PlayerSaveController.GetFirstItemSaveDataById(GameItems.Skewer.Id)!, true);
        await game.Until(() => game.RightHand.Held?.Get<Skewer>() is not null);
        await Compare(game, "takes a skewer");
        var skewer = game.RightHand.Held!.Require<Skewer>();
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => skewer.AttachedItem is not null && !game.Headset.Left.IsBusy, timeout: 6);
        await Compare(game, "skewers the fish");

        var fire = Nearby.Nearest<Campfire>(game.Position);
        await game.TeleportBeside(fire.Transform.Position, 1.6f);
        await game.Meet("at the fire");
        await game.LookAt(fire);
        // The same object is followed from the skewer to the hand and the mouth, so baking must
        // not replace it.
        var food = skewer.AttachedItem!.Require<PLMGrabbable>();
        await game.Until(() => food.Require<BakeableItemsListComponent>().BakeState == BakeState.Baked, timeout: 15);
        // Steps back from the fire as soon as the fish is done, so that it does not bake on while
        // the two games are compared.
        await game.Hold(Key.S, seconds: 1);
        await Compare(game, "bakes the fish");
        await game.Press(Key.Q);
        await game.Until(() => game.LeftHand.Held == food, timeout: 5);
        await Compare(game, "takes the fish off");

        // Puts the skewer away, because the right hand has to be free to take the fish over from
        // the left.
        game.Player.Inventory.UnequipItem(true, false);
        await game.Press(Key.E);
        await game.Until(() => game.RightHand.Held == food && !game.Headset.Right.IsBusy, timeout: 8);
        await game.UseHeld(3);
        await game.Until(() => game.RightHand.Held is null, timeout: 5);
        await Compare(game, "eats the fish");
        await PutAwayWithFood(game);
        await RestTogether(game);
    }

    /// <summary>The steak, which lay there for everybody, goes into the backpack together with the skewer.</summary>
    private static async Task PutAwayWithFood(PlayedGame game)
    {
        // An amount of zero gives no new skewer, and the one from Cook is taken in hand.
        var skewer = (await game.TakeInHand(GameItems.Skewer, amount: 0)).Require<Skewer>();
        var steak = game.Drop(GameItems.RawSteak);
        await game.Seconds(1);
        // A fixed point, so the gaze stays where the steak lay even after the skewer has lifted
        // it.
        var place = steak.Transform.Position;
        await game.LookAt(() => place);
        await game.Seconds(0.5f);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => skewer.AttachedItem is not null && !game.Headset.Right.IsBusy, timeout: 6);
        await Compare(game, "skewers a steak");
        await game.Press(Key.Digit9);
        // Owning it is the proof, as the steak was dropped into the world and not given to the
        // player.
        await game.Until(() => game.Owned(GameItems.RawSteak) == 1, timeout: 4);
        await Compare(game, "puts both away");
    }

    /// <summary>Both come to the fire from the same side, and each has to see the other there.</summary>
    private static async Task RestTogether(PlayedGame game)
    {
        var (fire, friend) = (Nearby.Nearest<Campfire>(game.Position).Transform.Position, game.Other);
        // Both games run this line and so send both players to the same point, two metres beside
        // the fire.
        await game.TeleportTo(Island.OnGround(fire) + Vector3.Right * 2, facing: fire);
        await game.LookAt(() => fire);
        await game.Meet("before the fire");
        await game.Press(Key.F);
        await game.Until(() => game.Player.buffsEffectCollector.IsCampfireResting, timeout: 5);
        // Lets go of the gaze that was set above, so that resting is not seen with the head tied
        // to the fire.
        game.Headset.Head.LookAt(null);
        await game.Meet("rests");
        await game.Seconds(1);
        // They arrived at one point, so a distance of 1 to 3 metres shows that resting has set
        // them apart.
        Assert.InRange(Vector3.Distance(game.Position, friend.MovementTransformRoot.Position), 1, 3);
        // A friend's body is hidden when one stands inside it, and has to be back once both sit
        // apart.
        Assert.True(friend.PlayerModelsController.Object.IsActive, "The friend is hidden.");
        await game.Press(Key.Escape);
        await game.Until(UiWindow.IsUIClosed);
        await Compare(game, "gets up");
    }
}
