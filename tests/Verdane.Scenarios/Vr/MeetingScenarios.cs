/*
 * Runs two scripts against each other: Perform acts in one game, while Watch checks in the other
 * what arrives there. Meet holds both sides until each has reached the topic, whereas Tell and
 * Hear pass word one way only. The methods come in pairs, such as HoldRifle with WatchRifle or
 * Throw with CatchTin and what follows it, and each pair must use its topics in the same order.
 * See hears that the performer has come to a meeting, checks the pose, and only then joins, so the
 * pose lasts until the check is done.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Scenarios;

/// <summary>What two players in headsets see of each other.</summary>
public class MeetingScenarios
{
    /// <summary>
    /// Exactly as many rounds as are given out. ShootToTheLast and CountShots both pull two times
    /// more, so the loops have to stay alike.
    /// </summary>
    private const int ShotsToTheLast = 3;

    /// <summary>Shorter than in play, where it would take a long walk.</summary>
    private const float RootsReach = 1.5f;

    /// <summary>In metres a second, and rather more than it is.</summary>
    private const float WalkingPace = 3;

    private static readonly GameSetup Headsets = new() { Build = BuildKind.Vr };

    /// <summary>Those on the far shelf.</summary>
    private static List<NetworkGrabLock> Tins =>
        [.. Stage.FindAll<PLMTagSocketable>().Where(thing => thing.Get<PLMDamageHandler>() is not null)
            .Select(thing => thing.Require<NetworkGrabLock>()).OrderBy(tin => tin.NetObject.Id.Value)];

    [Fact]
    public Task AFriendSeesWhatThePlayerDoesAndPlaysCatch() => Scenario.Run(Headsets, Perform, Watch);

    /// <summary>Until the friend has seen it, whose game may run slower.</summary>
    private static async Task PullTrigger(PlayedGame game, string topic)
    {
        Inputs.Mouse.Left.Write(true);
        await game.Meet(topic);
        Inputs.Mouse.Left.Write(false);
    }

    /// <summary>
    /// Worked out from the archer's place in both games, so they agree on the point without sending
    /// it. The archer must not move between aiming and the watcher's check.
    /// </summary>
    private static Vector3 ArrowTarget(PlayerController archer) => Island.OnGround(archer.MovementTransformRoot.Position + Vector3.Right * 5);

    /// <summary>
    /// An arrow in flight may pass near the target, so it counts only once its body is kinematic,
    /// which means that it no longer moves by physics.
    /// </summary>
    private static Task UntilArrowSticks(PlayedGame game, Vector3 target) => game.Until(
        () => Stage.FindAll<PLMTarsilArrow>().Exists(arrow => arrow.Rigidbody.IsKinematic && Vector3.Distance(arrow.Transform.Position, target) < 1),
        timeout: 5);

    /// <summary>There and back. Each time that the root comes after the player, nobody may notice.</summary>
    private static async Task WalkAwayFromRoot(PlayedGame game)
    {
        var root = game.Player.Require<PlayerPositionSynchronizer>();
        // Brought down to a distance that the walk below is sure to exceed.
        root.treshold = RootsReach;
        var (start, held) = (root.Transform.Position, (game.LeftHand.Held, game.RightHand.Held));
        await game.Hold(Key.W, seconds: 2.5f);
        // If the root had not moved at all, the walk would have tested nothing.
        Assert.NotEqual(start, root.Transform.Position);
        // Measured along the ground only, as the height of the head over the root is no lag.
        Assert.InRange((game.Position - root.Transform.Position).Flat.Length(), 0, RootsReach);
        await game.Hold(Key.S, seconds: 2.5f);
        // Hands that were torn loose when the root caught up would have dropped the rifle.
        Assert.Equal(held, (game.LeftHand.Held, game.RightHand.Held));
    }

    private static async Task Perform(PlayedGame game)
    {
        await game.MeetInRoom();
        EnemySteps.KeepOnly(null);
        await game.TeleportToOpenGround();
        // The friend picks a place to stand relative to this one, so it has to be final by now.
        // The next meeting then waits until the friend has got there.
        await game.Meet("placed");
        await game.Meet("watching");
        // Fixed once, straight to the right. WatchRifle relies on that direction when it checks
        // where the barrel points.
        var ahead = game.Position + Vector3.Right * 8 + Vector3.Up * 1.4f;
        await game.LookAt(() => ahead);
        await game.Seconds(0.5f);
        await game.Meet("stands");

        await Move(game);
        await HoldRifle(game);
        await ShootToTheLast(game);
        await ShootArrow(game);
        await HoldTwoPistols(game);
        await Throw(game);
    }

    private static async Task Watch(PlayedGame game)
    {
        await game.MeetInRoom();
        EnemySteps.KeepOnly(null);
        var friend = game.Other;
        await game.Meet("placed");
        await game.Seconds(1);
        // Puts away the watcher's own weapon, which would otherwise be in the pictures.
        game.Player.Inventory.UnequipItem(true, false);
        await game.TeleportTo(friend.MovementTransformRoot.Position + new Vector3(1.4f, 0, 2.2f), friend.MovementTransformRoot.Position);
        await game.Seconds(1);
        await game.LookAt(() => friend.MovementTransformRoot.Position + Vector3.Up * 1.1f);
        await game.Meet("watching");

        await See(game, "stands", () =>
        {
            // Inactive children are included, since a ghost hand that is rightly hidden would not
            // be found otherwise.
            Assert.All(friend.Object.GetAllInChildren<PLMGhostHand>(includeInactive: true), ghost => Assert.False(ghost.GhostHand.Object.IsActive));
            Assert.False(friend.GetInChildren<VRHeadInWallDetector>()!.Enabled, "A friend's head in a wall would darken this view.");
        });
        await WatchMoves(game, friend);
        await WatchRifle(game, friend);
        await CountShots(game, friend);
        await See(game, "bow drawn", () =>
            Assert.True(friend.Inventory.OffHandItem!.Require<PLMPhysicsBow>() is { ArrowNocked: true, Tension: > 0.7f }));
        // Both games wait for their own copy of the arrow, so it has to stick at the same place in
        // each.
        await UntilArrowSticks(game, ArrowTarget(friend));
        game.Screenshot("friends-arrow");
        await game.Meet("arrow");
        await See(game, "pistols", () =>
        {
            var (one, other) = (friend.Inventory.DominantHandItem, friend.Inventory.OffHandItem);
            Assert.Equal((GameItems.Pistol.Id, GameItems.Pistol.Id), (one?.ItemId, other?.ItemId));
            // Two pistols of one kind must be two objects, not one that is reported for both
            // hands.
            Assert.NotSame(one, other);
        });
        await CatchTin(game);
        await game.Hear("beans thrown");
        var beans = await game.UntilDropped(GameItems.CannedBeans);
        await game.Seconds(1.5f);
        game.Screenshot("friends-beans");
        await game.Frames(2);
        Assert.InRange(Vector3.Distance(beans.Transform.Position.Flat, game.Position.Flat), 0, 3);
        // The performer waits for this before going on, so the beans stay untouched until they
        // have been measured.
        game.Tell("beans seen");

        // These three depend on their order: the performer dies only after hearing that they were
        // kept apart, and takes the last tin only after the watcher has seen them alive again.
        await StandInTheWay(game, friend);
        await WatchDeath(game, friend);
        await InheritTin(game);
    }

    /// <summary>Waits for the player to stand as they are to be seen, and keeps them so until this has been checked.</summary>
    private static async Task See(PlayedGame game, string pose, Action? check = null)
    {
        // The ending -0 stands for the performer's arrival at the meeting. Hearing it does not
        // count as arriving, so the performer is still held there.
        await game.Hear($"{pose}-0");
        await game.Seconds(0.4f);
        game.Screenshot($"friends-{pose}");
        await game.Frames(2);
        // Has to run before Meet, which sets the performer free to change the pose.
        check?.Invoke();
        await game.Meet(pose);
    }

    private static async Task Move(PlayedGame game)
    {
        // Told before the first step, because the watcher wants to see the walk itself and not
        // where it ends.
        game.Tell("walks");
        await game.Hold(Key.W, seconds: 1.6f);
        await game.Meet("walked");

        Inputs.Keyboard.Press(Key.LeftCtrl);
        await game.Seconds(0.8f);
        // The key stays down through the meeting, so the player is still ducking while the friend
        // measures.
        await game.Meet("ducks");
        Inputs.Keyboard.Release(Key.LeftCtrl);
        await game.Seconds(0.8f);

        Inputs.Mouse.Right.Write(true);
        await game.Seconds(1);
        await game.Meet("aims");
        Inputs.Mouse.Right.Write(false);
    }

    private static async Task WatchMoves(PlayedGame game, PlayerController friend)
    {
        await game.Hear("walks");
        await game.Seconds(0.6f);
        game.Screenshot("friends-walks-1");
        // A quarter of a second later in the same walk, so the two pictures show different moments
        // of a stride.
        await game.Seconds(0.25f);
        game.Screenshot("friends-walks-2");
        await See(game, "walked");
        var head = friend.ModelData.Head;
        // Taken after the walk and before the ducking is looked at, as the drop is measured from
        // it. From 1.7 down to 1.15, for example, is 0.55 and passes.
        var standing = head.Position.Y;
        await See(game, "ducks", () =>
        {
            Assert.InRange(standing - head.Position.Y, 0.4f, 0.7f);
            // The capsule has to shrink along with the head, or the friend would only look
            // smaller.
            Assert.InRange(friend.characterController.Height, 0.9f, 1.3f);
        });
        await See(game, "aims", () => Assert.Equal(GameItems.Pistol.Id, friend.Inventory.DominantHandItem?.ItemId));
    }

    private static async Task HoldRifle(PlayedGame game)
    {
        game.Give((GameItems.RifleAmmo, 60));
        var rifle = (await game.TakeInHand(GameItems.AssaultRifle)).Require<PLMGunBase>();
        await game.Hold(Key.R, until: () => rifle.IsBulletChambered, timeout: 8);
        await game.Seconds(1);
        await game.Meet("rifle");
        Inputs.Mouse.Right.Write(true);
        await game.Seconds(1);
        // Aiming brings the left hand to the rifle, and the friend checks for both hands.
        await game.Until(() => game.LeftHand.Held is not null);
        await game.Meet("rifle up");
        // Waits until the friend is about to note the places, so that the walk is watched from its
        // first step.
        await game.Hear("following");
        await WalkAwayFromRoot(game);
        game.Tell("followed");
        // The shot must not fall before the friend has begun to count, or it would be missed.
        await game.Hear("listening");
        await PullTrigger(game, "shot");
        Inputs.Mouse.Right.Write(false);
    }

    private static async Task WatchRifle(PlayedGame game, PlayerController friend)
    {
        await See(game, "rifle");
        await See(game, "rifle up", () =>
        {
            var rifle = friend.Inventory.DominantHandItem!;
            Assert.Equal(GameItems.AssaultRifle.Id, rifle.ItemId);
            // The dot product of two unit vectors is the cosine of the angle between them, so
            // above 0.95 means within about 18 degrees.
            Assert.True(Vector3.Dot(rifle.Transform.Forward, Vector3.Right) > 0.95f);
            Assert.True(friend.Object.Require<BothHandsWeaponHoldingController>().IsHoldingInOffhand);
            Assert.Same(
                rifle,
                friend.Object.GetAllInChildren<PLMHandGrabber>().Single(hand => hand.HandSide == PLMHandSide.Left)
                    .GrabbedTarget?.GetInParents<ItemBehavior>());
        });
        await Follow(game, friend.MovementTransformRoot, friend.Inventory.DominantHandItem!.Transform);
        var shots = 0;
        // Added before listening is told, because that word is what lets the performer shoot.
        friend.Inventory.DominantHandItem!.Require<PLMGunBase>().InvokeFiredEffects.Add(() => shots++);
        game.Tell("listening");
        await game.Until(() => shots > 0);
        // Checked straight after the shot with no wait between, since a short sound would soon
        // stop playing.
        Assert.Contains(Stage.FindAll<SoundSource>(), source => source.IsPlaying && FirearmSounds.Rifle.Contains(source.Clip)
            && Vector3.Distance(source.Transform.Position, friend.MovementTransformRoot.Position) < 1);
        game.Screenshot("friends-shot");
        await game.Frames(2);
        // The performer keeps the trigger down until this meeting.
        await game.Meet("shot");
    }

    private static async Task ShootToTheLast(PlayedGame game)
    {
        await game.Until(() => !game.Headset.Left.IsBusy);
        // No more rounds than are to be counted, so that the pulls after the last one find the
        // rifle empty.
        game.Give((GameItems.SniperAmmo, ShotsToTheLast));
        var rifle = (await game.TakeInHand(GameItems.MarksmanRifle)).Require<PLMGunBase>();
        await game.Hold(Key.R, until: () => rifle.IsBulletChambered, timeout: 8);
        await game.Until(() => !game.Headset.Left.IsBusy);
        await game.Seconds(0.5f);
        await game.Meet("few rounds");
        await game.Hear("counting");
        for (var pull = 0; pull < ShotsToTheLast + 2; pull++)
        {
            // The number makes each pull a topic of its own, so the two loops cannot slip against
            // each other.
            await PullTrigger(game, $"pull {pull}");
            await game.Seconds(0.6f);
            await game.Meet($"release {pull}");
        }
    }

    private static async Task CountShots(PlayedGame game, PlayerController friend)
    {
        await game.Meet("few rounds");
        var shots = 0;
        // A fresh counter on the new rifle, added before the performer hears that counting has
        // begun.
        friend.Inventory.DominantHandItem!.Require<PLMGunBase>().InvokeFiredEffects.Add(() => shots++);
        game.Tell("counting");
        var trigger = friend.Object.GetAllInChildren<HandSynchronizer>().Single(hand => hand.handGrabber.HandSide == PLMHandSide.Right);
        for (var pull = 0; pull < ShotsToTheLast + 2; pull++)
        {
            // Waits for the trigger to go all the way down and then all the way up in this game,
            // so no pull can merge with the next.
            await game.Until(() => trigger.Trigger > 0.9f);
            await game.Meet($"pull {pull}");
            await game.Until(() => trigger.Trigger < 0.1f);
            await game.Meet($"release {pull}");
        }

        // Five pulls and three rounds: more than 3 means that an empty rifle fired here, fewer
        // that a shot did not arrive.
        Assert.Equal(ShotsToTheLast, shots);
    }

    private static async Task ShootArrow(PlayedGame game)
    {
        game.Give((GameItems.Arrow, 2));
        game.Player.Inventory.UnequipItem(true, false);
        await game.TakeInHand(GameItems.HuntingBow);
        // Taken once, so the aim stays on the ground where the friend will look for the arrow.
        var ground = ArrowTarget(game.Player);
        await game.LookAt(() => ground);
        Inputs.Mouse.Left.Write(true);
        // Gives the string time to pass the tension of 0.7 that the friend asks for. The button
        // stays down until that has been checked.
        await game.Seconds(1.5f);
        await game.Meet("bow drawn");
        Inputs.Mouse.Left.Write(false);
        await UntilArrowSticks(game, ground);
        await game.Meet("arrow");
    }

    private static async Task HoldTwoPistols(PlayedGame game)
    {
        game.Give((GameItems.Pistol, 1));
        // Read after the second pistol was given, so that there are two records, one for each
        // hand.
        var pistols = PlayerSaveController.GetAllItemsWithId(GameItems.Pistol.Id);
        game.Player.EquipItem(pistols[0], dominantHand: true);
        game.Player.EquipItem(pistols[1], dominantHand: false);
        await game.Seconds(1);
        await game.Meet("pistols");
        // Puts away the one in the off hand. Throw sees to the other.
        game.Player.Inventory.UnequipItem(false, false);
    }

    /// <summary>Neither a friend nor what they hold may jump. In a long frame they walk on.</summary>
    private static async Task Follow(PlayedGame game, params Transform[] parts)
    {
        game.Tell("following");
        var places = Array.ConvertAll(parts, part => part.Position);
        while (!game.HasHeard("followed"))
        {
            await game.Frames();
            var now = Array.ConvertAll(parts, part => part.Position);
            // Half the reach, plus what a walker covers in this frame. At 0.02 seconds that is
            // 0.75 + 0.06 = 0.81, so a root that jumps its whole 1.5 is caught, while a frame of
            // half a second may cover 2.25.
            var furthest = RootsReach / 2 + WalkingPace * Time.UnscaledDelta;
            Assert.All(now, (place, index) => Assert.InRange(Vector3.Distance(place, places[index]), 0, furthest));
            // Compared from frame to frame, so the length of the whole walk does not matter.
            places = now;
        }
    }

    /// <summary>Nobody stands before an open panel, or it could not be read.</summary>
    private static async Task ReadBefore(PlayedGame game, PlayerController friend)
    {
        var body = friend.PlayerModelsController.Object;
        await game.Hold(Key.W, until: () => (friend.MovementTransformRoot.Position - game.Position).Flat.Length() < 1.1f, timeout: 4);
        // The body has to be visible this close, or its vanishing below could come from nearness
        // and not from the panel.
        Assert.True(body.IsActive);
        game.Screenshot("friends-before-panel");
        await game.Press(Key.Escape);
        await game.Until(() => !body.IsActive, timeout: 3);
        await game.Seconds(0.5f);
        game.Screenshot("friends-panel");
        await game.Press(Key.Escape);
        // Closing the panel has to bring the friend back without a step being taken.
        await game.Until(() => body.IsActive, timeout: 3);
    }

    private static async Task Throw(PlayedGame game)
    {
        await game.Until(() => !game.Headset.Left.IsBusy);
        game.Player.Inventory.UnequipItem(true, false);
        // Tins sorts by network id, so index 0 is the same tin in both games, in whatever order
        // each finds them.
        var tin = Tins[0].Require<PLMGrabbable>();
        await game.StandBefore(tin.Transform.Position);
        await game.Meet("at the shelf");
        await game.LeftHand.Take(tin);
        game.Screenshot("friends-own-tin");
        await game.Meet("tin taken");
        var friend = game.Other.MovementTransformRoot.Position;
        await game.LookAt(() => friend + Vector3.Up * 0.5f);
        // Aims 0.6 metres short of the friend, on the thrower's side. With the friend 3 metres
        // away it is thrown 2.4 metres far.
        await game.LeftHand.Throw(friend + (game.Position - friend).Flat.Normalized * 0.6f);
        game.Tell("thrown");
        // The friend still has to pick the tin up and put it down before the beans follow.
        await game.Hear("caught");

        await game.TakeInHand(GameItems.CannedBeans);
        await game.Seconds(0.5f);
        await game.RightHand.Throw(friend + (game.Position - friend).Flat.Normalized * 0.6f);
        game.Tell("beans thrown");
        await game.Hear("beans seen");

        await game.Hear("kept apart");
        // Damage would do nothing while the player is immortal, so this has to lapse first.
        await game.Until(() => !game.Player.Health.IsImmortal, timeout: 15);

        // Death in the middle of a teleport must not keep them from ever moving again.
        game.Player.MoveToPosition(game.Position);
        // Comes right after the move with no wait between, so that it strikes while the teleport
        // is under way.
        game.Player.Health.GiveDamage(new DamageInfo { damage = 9999, damageType = DamageType.Crushing, direction = Vector3.Forward });
        // Being alive is not enough, since the friend may still be looking at the ghost.
        await game.Until(() => game.Player.IsAlive && game.HasHeard("ghost seen"), timeout: 60);
        await game.Hear("life seen");

        // The second tin, as the first one lies where the friend put it down.
        var last = Tins[1].Require<PLMGrabbable>();
        await game.StandBefore(last.Transform.Position);
        await game.LeftHand.Take(last);
        // The script ends here with the tin still in hand, which is what InheritTin needs.
        await game.Meet("last taken");
    }

    private static async Task CatchTin(PlayedGame game)
    {
        var friend = game.Other;
        var tin = Tins[0];
        var place = tin.Transform.Position;
        await game.TeleportTo(Island.OnGround(place + new Vector3(-0.6f, 0, 3)), facing: place);
        await game.Seconds(1);
        await game.LookAt(() => tin.Require<PLMGrabbable>().ModelBounds.Center);
        await game.Meet("at the shelf");
        // Hears only that the tin was taken and does not join yet, so the friend keeps it for all
        // the checks below.
        await game.Hear("tin taken-0");
        await game.Until(() => tin.IsHeld);
        await game.Seconds(0.5f);
        game.Screenshot("friends-tin");
        await game.Frames(2);
        Assert.False(tin.Require<PLMGrabbable>().CanBeGrabbed);
        // The tin has to be seen in the friend's off hand, not left behind on the shelf.
        Assert.InRange(Vector3.Distance(tin.Transform.Position, friend.TrackedOffHand.handTransform.Position), 0, 0.15f);

        // The hand stays empty, rather than fetch what lies behind it.
        await game.Press(Key.Q);
        // Both are compared: the reason for the refusal, and that the hand did not set out all the
        // same.
        Assert.Equal((Headset.Refusal.HeldByFriend, false), (game.Headset.Left.Refusal, game.Headset.Left.IsBusy));
        game.Screenshot("friends-refused");

        // What only brushes against it does not take it away.
        tin.NetObject.RequestAuthority();
        await game.Until(() => tin.HasAuthority);
        await game.Until(() => tin is { IsHeld: true, HasAuthority: false });
        await game.Meet("tin taken");

        await game.Hear("thrown");
        await game.Until(() => !tin.IsHeld);
        await game.Seconds(1.5f);
        game.Screenshot("friends-thrown");
        await game.Frames(2);
        Assert.InRange(Vector3.Distance(tin.Transform.Position.Flat, game.Position.Flat), 0, 2);
        // Noted before the tin is picked up, so that it can be put down where it lay.
        var ground = tin.Transform.Position;
        await game.RightHand.Take(tin.Require<PLMGrabbable>());
        // This time taking hold of it has to bring authority here and keep it.
        await game.Until(() => tin.IsHeld && tin.HasAuthority);
        await game.LookAt(() => ground);
        await game.RightHand.PutDown();
        game.Tell("caught");
    }

    /// <summary>A body that one walks into is hidden, rather than seen from inside.</summary>
    private static async Task StandInTheWay(PlayedGame game, PlayerController friend)
    {
        var body = friend.PlayerModelsController.Object;
        var feet = friend.MovementTransformRoot;
        // Near enough for the name above the head to show, yet not so near that the body is
        // hidden.
        await game.TeleportTo(feet.Position + new Vector3(0, 0, 1.3f), facing: feet.Position);
        await game.LookAt(() => feet.Position + Vector3.Up * 1.4f);
        await game.Until(() => Stage.Find<PlayerInfoAboveHeadUI>() is not null, timeout: 3);
        game.Screenshot("friends-talk");
        await game.Frames(2);
        Assert.InRange(Stage.Find<PlayerInfoAboveHeadUI>()!.Transform.Position.Y - feet.Position.Y, 1.9f, 2.1f);
        await game.Hold(Key.W, until: () => !body.IsActive, timeout: 4);
        await game.Frames(5);
        // Checked again five frames later, so a body that only flickers does not pass.
        Assert.False(body.IsActive);
        // The name goes with the body, or it would hang in the air.
        Assert.Null(Stage.Find<PlayerInfoAboveHeadUI>());
        await game.TeleportTo(friend.MovementTransformRoot.Position + new Vector3(0, 0, 2), facing: friend.MovementTransformRoot.Position);
        // Stepping back has to undo the hiding. ReadBefore starts from a visible body.
        await game.Until(() => body.IsActive);
        await game.LookAt(() => friend.MovementTransformRoot.Position + Vector3.Up * 1.1f);
        await ReadBefore(game, friend);
        // The performer waits for this word before dying.
        game.Tell("kept apart");
    }

    private static async Task WatchDeath(PlayedGame game, PlayerController friend)
    {
        var skin = friend.PlayerModelsController.Object.GetAllInChildren<SkinnedVisual>().First(visual => visual.IsLive && visual.Mesh is not null);
        // Noted while the friend still lives. Whatever differs from it counts as the ghost, so no
        // particular blend is expected.
        var alive = skin.Material.Blend;
        await game.Until(() => skin.Material.Blend != alive, timeout: 30);
        await game.Seconds(0.7f);
        game.Screenshot("friends-ghost");
        await game.Frames(2);
        // Holds the performer back until the picture is taken.
        game.Tell("ghost seen");
        await game.Until(() => skin.Material.Blend == alive, timeout: 30);
        game.Tell("life seen");
    }

    /// <summary>What a friend holds who leaves falls to the ground, for whoever is left.</summary>
    private static async Task InheritTin(PlayedGame game)
    {
        await game.Hear("last taken-0");
        var last = Tins[1];
        await game.Until(() => last.IsHeld);
        // The performer has nothing left to do after this meeting, so the friend goes with the tin
        // in hand.
        await game.Meet("last taken");
        // Only this player's controller is left once the friend has gone.
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 1);
        // All of it has to hold at once: the tin belongs to this game, nobody holds it, and its
        // body is moved by physics again so that it can fall.
        await game.Until(() => last is { HasAuthority: true, IsHeld: false } && !last.Require<Body>().IsKinematic);
        Assert.True(last.Require<PLMGrabbable>().CanBeGrabbed);
    }
}
