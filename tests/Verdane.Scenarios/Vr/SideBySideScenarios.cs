/*
 * Runs two headset games at once and checks after each act that both show the same things in the
 * players' hands. In the first scenario Act performs and Watch follows, though Watch also acts
 * where an item changes owner; in the second both games run ReachTogether and split by Peer.
 * Compare and Meet are the meeting points, matched by name, so both sides have to come to the same
 * names in the same order. Items, wounds and settings carry over from step to step. Each scenario
 * ends with one game crashing while it holds an item, which the other then has to be able to take.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Scenarios;

/// <summary>Two players in headsets stand side by side. Whatever one does, both must see the same afterwards.</summary>
public class SideBySideScenarios
{
    private static readonly GameSetup Headsets = new() { Build = BuildKind.Vr };

    /// <summary>
    /// Half the way from peer 0 to peer 1, whom Meet places at twice this offset: with peer 0 at
    /// (0, 0, 0), things lie at (0.6, 0, 0.6) and the friend stands at (1.2, 0, 1.2).
    /// </summary>
    private static readonly Vector3 Between = new(0.6f, 0, 0.6f);

    [Fact]
    public Task FriendsSeeTheSameAfterEveryAct() => Scenario.Run(Headsets, Act, Watch);

    /// <summary>
    /// Both games get the same steps over a bad line, so which hand wins is left open and only the
    /// outcome is checked.
    /// </summary>
    [Fact]
    public Task WhatTwoHandsReachForAtOnceStaysInOne() =>
        Scenario.Run(Headsets with { HasBadLine = true }, ReachTogether, ReachTogether);

    /// <summary>
    /// Any Compare or Meet added here or in a helper needs its partner at the same place in Watch,
    /// or one game waits for a name that the other does not say. StrikeTowardsFriend needs none, as
    /// it checks the striker's own game alone.
    /// </summary>
    private static async Task Act(PlayedGame game)
    {
        await Meet(game);
        await StrikeTowardsFriend(game);
        await LoadAndFire(game);
        await HandOverBeans(game);
        await FindABottle(game);
        await LightALighter(game);
        await game.TakeInHand(GameItems.Apple);
        game.Player.Health.GiveDamage(new DamageInfo { damage = 30, damageType = DamageType.Crushing, direction = Vector3.Forward });
        await Compare(game, "is hurt");
        await game.UseHeld(2);
        await Compare(game, "eats");
        await WearBandage(game);
        // WearBandage has just filled holster 6, so using it again with an empty hand draws the
        // same bandage.
        await game.RightHand.UseHolster(6);
        await Compare(game, "draws a bandage from the belt");
        await HandingOnSteps.LayGrenade(game);
        await PassTin(game);
        await HandingOnSteps.DieWithFullHands(game);
        await LakesideSteps.CatchAndCook(game);

        var meat = await game.UntilDropped(GameItems.CannedMeat);
        // The friend crashes with this meat in hand. It can be counted as free only when their
        // player is gone from the pool, which may take a while.
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 1, timeout: 60);
        await game.StandBefore(meat.Transform.Position);
        await game.LeftHand.Take(meat.Require<PLMGrabbable>());
    }

    /// <summary>
    /// Follows Act meeting by meeting. Where a step has its own method here, that method answers
    /// the one Act runs at that moment, such as OpenFriendsBeans for HandOverBeans.
    /// </summary>
    private static async Task Watch(PlayedGame game)
    {
        await Meet(game);
        var friend = game.Other;
        await WatchLoadAndFire(game, friend);
        await OpenFriendsBeans(game);
        await Compare(game, "finds a bottle");
        await Compare(game, "puts the bottle down");
        await SeeTheFlame(game, friend);
        await Compare(game, "is hurt");
        await Compare(game, "eats");
        await Compare(game, "draws a bandage from the belt");
        await HandingOnSteps.ThrowFriendsGrenade(game);
        await PassTin(game);
        await HandingOnSteps.DrinkFromFriend(game);
        await LakesideSteps.WatchTheCook(game);

        var meat = game.Drop(GameItems.CannedMeat).Require<PLMGrabbable>();
        // The pauses let the other game see the meat first on the ground and then in the hand,
        // before the crash cuts the line.
        await game.Seconds(1);
        await game.RightHand.Take(meat);
        await game.Seconds(1);
        game.Crash();
    }

    private static async Task LoadAndFire(PlayedGame game)
    {
        game.Give((GameItems.PistolAmmo, 60));
        var pistol = (await game.TakeInHand(GameItems.Pistol)).Require<PLMGunBase>();
        await Compare(game, "draws");

        // Its place is beside the gun, which moves with the eyes.
        var magazine = Stage.Find<PLMMagazineController>()!.Grabbable;
        // Only sends the hand off; the wait below is what proves that it got there.
        game.Headset.Left.Take(magazine);
        await game.Until(() => game.LeftHand.Held == magazine, timeout: 3);
        // Loading starts after the friend has taken a picture of the magazine in the hand, which
        // would be gone otherwise.
        await game.Meet("magazine seen");
        await game.Hold(Key.R, until: () => pistol.IsBulletChambered, timeout: 8);
        // A round may be chambered while the left hand is still moving, and a comparison in
        // mid-movement could differ between the games.
        await game.Until(() => !game.Headset.Left.IsBusy);
        await Compare(game, "loads");
        var ahead = game.Position + Vector3.Right * 6 + Vector3.Up * 1.4f;
        await game.LookAt(() => ahead);
        await game.Press(Inputs.Mouse.Left);
        await Compare(game, "fires");
        await Compare(game, "is claimed");
        // By now the friend's hand has claimed to hold this player, and the pistol has to be in
        // place all the same.
        Assert.Equal(pistol.Grabbable, game.RightHand.Held);
        game.Player.Inventory.SwapItemBetweenHands();
        await Compare(game, "swaps hands");
        await LoadOtherGuns(game);
    }

    private static async Task WatchLoadAndFire(PlayedGame game, PlayerController friend)
    {
        await Compare(game, "draws");
        // False asks for the hand that is not dominant, where the magazine is while the pistol
        // fills the other.
        await game.Until(() => InHand(friend, false)?.Get<PLMMagazineController>() is not null);
        await game.Seconds(0.3f);
        game.Screenshot("side-magazine");
        await game.Frames(2);
        await game.Meet("magazine seen");
        await Compare(game, "loads");
        await Compare(game, "fires");

        // Nobody is disarmed by a hand that says it holds them.
        var hand = game.Player.Require<VRPlayerController>().DominantHandSynchronizer;
        hand.GrabbedObject = friend.NetObject;
        // Gives the false claim time to reach the other game before both compare.
        await game.Seconds(0.5f);
        await Compare(game, "is claimed");
        // The claim is taken back before the next comparison, which is to show what the hands
        // really hold.
        hand.GrabbedObject = null;
        await Compare(game, "swaps hands");
        // Cases that are no longer kinematic have left the gun and fall freely. The long timeout
        // covers the friend's whole loading and firing of the revolver.
        await game.Until(() => Stage.FindAll<PLMMagazineController>().Exists(static cases => !cases.Rigidbody.IsKinematic), timeout: 60);
        game.Screenshot("side-cases");
        await game.Meet("cases seen");
        await Compare(game, "loads a revolver");
        // The friend does not stop for this moment, so it has to be caught by polling while a
        // single shell is in the hand.
        await game.Until(() => InHand(friend, false)?.Get<PLMMagazineController>() is { IsSingleRound: true }, timeout: 30);
        game.Screenshot("side-shell");
        await Compare(game, "loads a shotgun");
    }

    /// <summary>
    /// This side acts only up to putting the beans down. The last three comparisons wait for what
    /// the friend does in OpenFriendsBeans.
    /// </summary>
    private static async Task HandOverBeans(PlayedGame game)
    {
        await game.TakeInHand(GameItems.CannedBeans);
        await Compare(game, "takes beans");
        await PutBetween(game);
        await Compare(game, "puts beans down");
        await Compare(game, "friend takes beans");
        await Compare(game, "friend opens beans");
        await Compare(game, "friend puts beans down");
    }

    private static async Task OpenFriendsBeans(PlayedGame game)
    {
        await Compare(game, "takes beans");
        await Compare(game, "puts beans down");
        var beans = (await game.UntilDropped(GameItems.CannedBeans)).Require<PLMGrabbable>();
        await game.RightHand.Take(beans);
        await Compare(game, "friend takes beans");
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => beans.Require<ItemBehavior>().IsReadyToUse, timeout: 6);
        // Opening takes both hands, and both have to be at rest before the games compare.
        await game.Until(() => !game.Headset.Left.IsBusy && !game.Headset.Right.IsBusy);
        await Compare(game, "friend opens beans");
        if (game.RightHand.Held is not null)
            await game.RightHand.PutDown();
        await Compare(game, "friend puts beans down");
    }

    /// <summary>It is nobody's yet, like one that lies in a house.</summary>
    private static async Task FindABottle(PlayedGame game)
    {
        var found = HandScenarios.Place(GameItems.WaterBottle, game.Position + new Vector3(0.5f, 1, 0));
        await game.Seconds(1);
        await game.RightHand.Take(found);
        await Compare(game, "finds a bottle");
        await PutBetween(game);
        await Compare(game, "puts the bottle down");

        // It is everybody's by now, and makes room for the lighter within one frame.
        await game.RightHand.Take(found);
    }

    /// <summary>
    /// The trigger is pulled only after the friend has shown that their own pulls light nothing. It
    /// is then held until they report the flame, for at most ten seconds.
    /// </summary>
    private static async Task LightALighter(PlayedGame game)
    {
        await game.TakeInHand(GameItems.Lighter);
        await Compare(game, "takes a lighter");
        await game.Meet("trigger pulled");
        await game.Hold(Inputs.Mouse.Left, true, () => game.HasHeard("flame seen"), timeout: 10);
    }

    /// <summary>The friend's lighter burns by the friend's thumb alone.</summary>
    private static async Task SeeTheFlame(PlayedGame game, PlayerController friend)
    {
        await Compare(game, "takes a lighter");
        game.Screenshot("side-lighter");
        // With a pistol in the own hand, the same button is pulled while the friend's lighter is
        // in view.
        await game.TakeInHand(GameItems.Pistol);
        var lighter = InHand(friend, true)!.Require<Lighter>();
        for (var pull = 0; pull < 5; pull++)
        {
            // A pull ends as soon as the lighter is seen unlit, so one that stays lit for a second
            // fails here.
            await game.Hold(Inputs.Mouse.Left, true, () => !lighter.IsLighted, timeout: 1);
            await game.Seconds(0.2f);
        }

        Assert.False(lighter.IsLighted);
        // The pistol goes away before the friend may light up.
        game.Player.Inventory.UnequipItem(true, false);
        await game.Meet("trigger pulled");
        await game.Until(() => lighter.IsLighted);
        game.Screenshot("side-flame");
        // A message and not a meeting: this side goes on at once, while the friend polls for it
        // with the trigger down.
        game.Tell("flame seen");
    }

    /// <summary>
    /// Brings both players to a known start: peer 0 on open ground, peer 1 diagonally beside and
    /// facing them, both with empty hands and the enemies quietened.
    /// </summary>
    private static async Task Meet(PlayedGame game)
    {
        await game.MeetInRoom();
        EnemySteps.Quieten();
        if (game.Peer == 0)
            await game.TeleportToOpenGround();
        // Peer 1 reads the friend's position next, so peer 0 has to have arrived, or peer 1 would
        // stand beside the place they left.
        await game.Meet("placed");
        game.Player.Inventory.UnequipItem(true, false);
        if (game.Peer == 1)
        {
            var friend = game.Other.MovementTransformRoot;
            await game.TeleportTo(friend.Position + Between * 2, friend.Position);
            await game.LookAt(() => friend.Position + Vector3.Up * 1.2f);
        }

        await game.Meet("beside");
        await Compare(game, "comes with empty hands");
    }

    /// <summary>Whoever gets it lays it down again for the next time.</summary>
    private static async Task ReachTogether(PlayedGame game)
    {
        await Meet(game);
        if (game.Peer == 0)
        {
            await game.TakeInHand(GameItems.CannedBeans);
            await PutBetween(game);
        }

        var beans = (await game.UntilDropped(GameItems.CannedBeans)).Require<PLMGrabbable>();
        for (var time = 0; time < 3; time++)
        {
            await Compare(game, $"lies there {time}");
            var place = beans.Transform.Position;
            await game.LookAt(() => place);
            await game.Meet($"reaches {time}");
            // Sent off without waiting for a catch, because one of the two hands has to come away
            // empty.
            game.Headset.Right.Take(beans);
            await game.Seconds(2);
            await Compare(game, $"has reached {time}");
            var isMine = game.RightHand.Held == beans;
            // Each side tells the other whether it holds the tin and gets the other's answer back.
            // The one that says True expects False, so two holders fail, and so do two empty
            // hands.
            Assert.Equal($"{!isMine}", await game.Meet($"holds {time}", $"{isMine}"));
            if (!isMine)
                await ReachForFriends(game, beans);
            // The winner waits here with the tin in hand until the loser has finished the second
            // try.
            await game.Meet($"leaves it {time}");
            if (isMine)
            {
                Assert.False(beans.Require<ItemAfterTimeDisappearer>().CanBeDespawned, "It will vanish from the hand.");
                await PutBetween(game);
            }
        }

        await Compare(game, "lies there at last");
        if (game.Peer == 0)
            await ThrowAndInherit(game, beans);
        else
            await CatchAndLeave(game, beans);
    }

    /// <summary>The player stays where they are, and does not follow the friend who has it.</summary>
    private static async Task ReachForFriends(PlayedGame game, PLMGrabbable held)
    {
        var place = game.Position;
        game.Headset.Right.Take(held);
        // The reach has to end by itself, with the hand empty and the player within 0.1 of where
        // they stood.
        await game.Until(() => !game.Headset.Right.IsBusy);
        Assert.InRange(Vector3.Distance(place, game.Position), 0, 0.1f);
        Assert.Null(game.RightHand.Held);
    }

    /// <summary>
    /// Throws the tin, then waits for the catcher's crash to be noticed and takes over what they
    /// held.
    /// </summary>
    private static async Task ThrowAndInherit(PlayedGame game, PLMGrabbable beans)
    {
        await game.RightHand.Take(beans);
        await Compare(game, "is about to throw");
        var friend = game.Other.MovementTransformRoot.Position;
        await game.RightHand.Throw(friend + Vector3.Up);
        await Compare(game, "is caught");
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 1, timeout: 60);
        // The container is looked up anew at each poll, and counts only when it is there, belongs
        // to this game and is marked as held by nobody.
        await game.Until(() => beans.Require<ItemBehavior>().GetInParents<NetworkItemController>() is { HasAuthority: true, IsGrabbed: false });
        await game.Seconds(1);
        await game.StandBefore(beans.Transform.Position);
        await game.RightHand.Take(beans);
    }

    /// <summary>Out of the air, before the thrower's game can have heard of it.</summary>
    private static async Task CatchAndLeave(PlayedGame game, PLMGrabbable beans)
    {
        // Done before the meeting, so the thrower waits until the bandage is on the belt and the
        // hand is empty.
        await WearBandage(game);
        var container = beans.GetInParents<NetworkItemController>()!;
        await Compare(game, "is about to throw");
        await game.Until(() => !container.IsGrabbed);
        // Grabs at once, without the movement of a reach, as soon as this game sees the tin let
        // go.
        game.Player.Require<VRPlayerController>().GetHandGrabber(true).Grab(beans, PLMGrabTrigger.ManualRelease);
        await game.Seconds(1);
        await Compare(game, "is caught");
        Assert.Equal(beans, game.RightHand.Held);
        // Leaves with the tin still in hand, which is what ThrowAndInherit needs.
        game.Crash();
    }

    /// <summary>In frames so long that the button is up before the fingers open. A friend must not see it as free to take.</summary>
    private static async Task WearBandage(PlayedGame game)
    {
        await game.TakeInHand(GameItems.Bandage);
        var usual = GameProcess.FrameLength;
        GameProcess.FrameLength = 0.1f;
        await game.RightHand.UseHolster(6);
        // The frame length is static and holds for later steps too, so the usual one is put back
        // straight away.
        GameProcess.FrameLength = usual;
    }

    /// <summary>Nobody can be hurt in this room, so a blow does not take the player up to a friend.</summary>
    private static async Task StrikeTowardsFriend(PlayedGame game)
    {
        await game.TakeInHand(GameItems.Knife);
        var friend = game.Other.MovementTransformRoot;
        await game.LookAt(() => friend.Position + Vector3.Up * 1.2f);
        // Noted after the turn of the head, so only what the blow moves is measured.
        var place = game.Position;
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => !game.Headset.Right.IsBusy);
        Assert.InRange(Vector3.Distance(place, game.Position), 0, 0.1f);
    }

    /// <summary>One that shows its rounds when it is open, and one that is filled round by round.</summary>
    private static async Task LoadOtherGuns(PlayedGame game)
    {
        game.Give((GameItems.ShotgunAmmo, 2));
        await Load(GameItems.Revolver);
        await game.Press(Inputs.Mouse.Left);
        await game.Seconds(0.5f);
        // Opens the fired revolver so that its cases fall, and waits at the meeting until the
        // friend has seen them before it is loaded again.
        await game.Press(Key.R);
        await game.Meet("cases seen");
        await Load(GameItems.Revolver);
        await Compare(game, "loads a revolver");
        // Switched just for the shotgun, so that the friend gets to see a single shell in the
        // hand.
        UserGameSettings.Settings.weaponReloadType = WeaponReloadMode.Realistic;
        UserGameSettings.Save();
        await Load(GameItems.PumpShotgun);
        await Compare(game, "loads a shotgun");

        async Task Load(Item item)
        {
            var gun = (await game.TakeInHand(item)).Require<PLMGunBase>();
            await game.Hold(Key.R, until: () => gun.IsBulletChambered, timeout: 15);
            await game.Until(() => !game.Headset.Left.IsBusy);
        }
    }

    internal static async Task PutBetween(PlayedGame game)
    {
        // Worked out once, so the spot stays put while the player looks and reaches.
        var spot = game.Position + Between;
        await game.LookAt(() => spot);
        await game.RightHand.PutDown();
    }

    /// <summary>One puts a tin on the yard's shelf, the other takes it from there.</summary>
    private static async Task PassTin(PlayedGame game)
    {
        var tin = Stage.FindAll<PLMDamageHandler>().First(thing => thing.Get<PLMTagSocketable>() is not null).Require<PLMGrabbable>();
        var place = Stage.Find<PLMSocketContainer>()!.Sockets[2];
        if (game.Peer == 0)
        {
            await game.StandBefore(tin.Transform.Position);
            await game.LeftHand.Take(tin);
            await GoToShelf();
            await game.LeftHand.PutDown();
            await game.Until(() => place.GrabbedTarget == tin, timeout: 2);
            // Steps back out of the place before the shelf, since the friend is about to be put on
            // the same spot.
            await game.TeleportTo(game.Position + Vector3.Back * 2, facing: place.Transform.Position);
            await game.Meet("tin put");
        }
        else
        {
            await game.Meet("tin put");
            await GoToShelf();
            await game.LeftHand.Take(tin);
        }

        await Compare(game, "takes the tin");

        async Task GoToShelf()
        {
            await game.TeleportTo(Island.OnGround(place.Transform.Position + Vector3.Back * 0.75f), facing: place.Transform.Position);
            await game.LookAt(place);
            await game.Seconds(0.7f);
        }
    }

    /// <summary>
    /// Passes InHand along, so that both games read the hands by the same rule.
    /// </summary>
    internal static Task Compare(PlayedGame game, string act) => game.SeeTheSame(act, InHand);

    /// <summary>
    /// Gives the item that the grabbed part belongs to, so a gun counts as the same whichever part
    /// is held. Something with no item above it stands for itself, and an empty hand gives null.
    /// </summary>
    private static Component? InHand(PlayerController player, bool isDominant) =>
        player.Require<VRPlayerController>().GetHandGrabber(isDominant).GrabbedTarget is { } held
            ? held.GetInParents<ItemBehavior>() ?? (Component)held : null;
}
