/*
 * Runs two players through one practice yard and checks that each sees what the other does.
 * ShootAndPassOn changes the yard alone before its friend joins, and WatchAndShoot arrives late
 * and has to find those changes. They keep in step through named meetings, while Tell and Hear
 * pass word one way. A pistol goes from one to the other, then a crank is held by one and refused
 * to the other. At the end the first player crashes, and the one who stays must be able to turn
 * the crank.
 */
using Verdane.Content.FrontEnds.Vr;
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Scenarios;

public class SharedYardScenarios
{
    /// <summary>
    /// The names given to Meet have to come in the same order in both methods. A meeting added,
    /// renamed or moved in one needs the same change in the other.
    /// </summary>
    [Fact]
    public Task FriendsShareThePracticeYard() => Scenario.Run(new GameSetup { Build = BuildKind.Vr }, ShootAndPassOn, WatchAndShoot);

    private static async Task ShootAndPassOn(PlayedGame game)
    {
        await game.MeetInRoom(players: 1);
        EnemySteps.KeepOnly(null);
        await game.FreeHands();
        // All this happens before the friend is told to come, so the first comparison shows
        // whether a latecomer gets the yard as it now stands.
        await MoveWhatMoves(game);
        game.Tell("moved");
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 2, timeout: 240);
        await SeeTheSameYard(game, "comes late");

        var pistol = Stage.Find<PLMRayCastPistol>()!;
        await game.StandBefore(pistol.Transform.Position);
        await game.Meet("at the bench");
        await game.RightHand.Take(pistol.Grabbable);
        await game.Meet("taken");
        await ShootAt(game, pistol, YardSteps.Figures[0]);
        await game.Meet("shot");

        // The friend has to take it up from beside who still stands there.
        await game.LookAt(() => PracticeYard.Center + new Vector3(-0.6f, 0.95f, 2.4f));
        await game.RightHand.PutDown();
        await game.Meet("passed on");
        await game.Hear("shot back");
        await game.Until(() => YardSteps.IsDown(YardSteps.Figures[1]));
        // The friend still holds the pistol, so it must not be free to take here. They go on
        // holding it until after the crank is refused.
        Assert.False(pistol.Grabbable.CanBeGrabbed);
        // The friend stands beside the bow before coming to this meeting, so the draw that follows
        // can be watched from its start.
        await game.Meet("seen");
        await game.ShootTheBow();
        await SeeTheSameYard(game, "shots");

        var crank = Stage.Find<PLMPhysicsLever>()!;
        await game.TakeHold(crank.Require<PLMGrabbable>(), crank.Transform.Forward);
        await game.Meet("crank taken");
        // The crank is held still until the friend has seen that it cannot be grabbed. Only then
        // is it turned.
        await game.Meet("crank refused");
        await game.Twist(notches: -4);
        await SeeTheSameYard(game, "tidied up");
        await game.Meet("crash");
        // The crank has not been let go, so the crash also shows what becomes of a thing whose
        // holder vanishes. The meeting before it gives the friend time to note the angles.
        game.Crash();
    }

    private static async Task WatchAndShoot(PlayedGame game)
    {
        await game.ReachMenu();
        // Joining any sooner would let this player watch the changes happen, and the late arrival
        // would go untested.
        await game.Hear("moved");
        await game.MeetInRoom();
        EnemySteps.KeepOnly(null);
        await game.FreeHands();
        await SeeTheSameYard(game, "comes late");

        var pistol = Stage.Find<PLMRayCastPistol>()!;
        var place = pistol.Transform.Position;
        await game.TeleportTo(Island.OnGround(place + new Vector3(-1.6f, 0, 1.6f)), place);
        await game.Meet("at the bench");
        await game.Meet("taken");
        // The pistol has to follow the other's hand in this game too, to within 0.15.
        await game.Until(() => Vector3.Distance(pistol.Transform.Position, game.Other.TrackedDominantHand.handTransform.Position) < 0.15f);
        game.Screenshot("yard-friend");
        await game.Meet("shot");
        await game.Until(() => YardSteps.IsDown(YardSteps.Figures[0]));
        await game.Meet("passed on");
        // Meeting is not enough, as word of the release may reach this game later than the meeting
        // does.
        await game.Until(() => pistol.Grabbable.CanBeGrabbed);

        // Where it comes to rest there is room beside the other. Where it is let go, their body would be before the muzzle.
        await game.Seconds(1);
        await game.StandBefore(pistol.Transform.Position);
        await game.RightHand.Take(pistol.Grabbable);
        await ShootAt(game, pistol, YardSteps.Figures[1]);
        game.Tell("shot back");

        // Where a bow is seen from the side.
        await game.TeleportTo(Island.OnGround(PracticeYard.Center + new Vector3(1.2f, 0, 1.3f)));
        await game.Meet("seen");
        var bow = Stage.Find<SharedArrows>()!;
        await game.LookAt(bow);
        // A drawn bow lasts only a moment, so it is awaited before the yards are compared.
        await game.Until(() => bow.shownArrow.Object.IsActive && bow.Require<PLMPhysicsBow>().Tension > 0.5f);
        game.Screenshot("yard-friend-bow");
        await game.LookAt(() => game.Other.MovementTransformRoot.Position + Vector3.Up);
        await SeeTheSameYard(game, "shots");
        game.Screenshot("yard-friend-rifle");

        await game.Meet("crank taken");
        var crank = Stage.Find<PLMPhysicsLever>()!;
        var flag = crank.Require<PLMRotationTracker>();
        await game.Until(() => !crank.Require<PLMGrabbable>().CanBeGrabbed);
        await game.Meet("crank refused");
        // The pistol has been in this hand since it was taken from the bench, and tidying up needs
        // the hand free.
        await game.RightHand.PutDown();
        await game.TidyUp();
        await SeeTheSameYard(game, "tidied up");
        var door = Stage.Find<PLMPhysicsDoor>()!.Tracker;
        // Noted before the crash, so that the flag and the door can be held against them once the
        // other is gone.
        var (height, gap) = (flag.Angle, door.Angle);
        await game.Meet("crash");
        // The lock must pass to this player and count as not held, or the crank would stay refused
        // for good.
        await game.Until(() => crank.Require<NetworkGrabLock>() is { HasAuthority: true, IsHeld: false }, timeout: 60);
        Assert.Equal(height, flag.Angle, 15f);
        Assert.Equal(gap, door.Angle, 2f);
        await game.TakeHold(crank.Require<PLMGrabbable>(), crank.Transform.Forward);
        await game.Twist(notches: -3);
        // The flag must have come down by more than 60 degrees. From 200, it has to end below 140.
        Assert.True(flag.UnsignedAngle < MathF.Abs(height) - 60);
    }

    /// <summary>
    /// Leaves a different kind of change behind with each step: things turned, a drawer emptied,
    /// something destroyed and a rifle worn on the body.
    /// </summary>
    private static async Task MoveWhatMoves(PlayedGame game)
    {
        await game.OpenTheDoor();
        await game.HoistTheFlag();
        await game.ClearTheDrawer();
        Stage.Find<PLMDestructible>()!.Destroy();
        await WearARifle(game);
    }

    private static async Task WearARifle(PlayedGame game)
    {
        var rifle = Stage.Find<PLMAssaultRifle>()!.Grabbable;
        await game.StandBefore(rifle.Transform.Position);
        await game.RightHand.Take(rifle);
        await game.LookAt(() => PracticeYard.Center);
        await game.RightHand.UseHolster(YardSteps.LeftShoulder);
        Assert.True(rifle.IsSocketed);
    }

    /// <summary>Both players call this after something has changed.</summary>
    private static async Task SeeTheSameYard(PlayedGame game, string act)
    {
        var differences = "";
        for (var look = 0; look < 12; look++)
        {
            // Changes take time to reach the other game, so up to twelve looks are taken and the
            // first without differences ends it.
            await game.Seconds(0.4f);
            var own = YardSight.Take();
            // The number of the look is part of the meeting's name, so both compare the same pair
            // of sights. Both must also stop at the same look, so DifferencesFrom has to come out
            // empty for both or for neither.
            differences = own.DifferencesFrom(YardSight.Parse(await game.Meet($"yard {act} {look}", own.ToString())));
            if (differences.Length == 0)
                return;
        }

        Assert.Fail($"After '{act}' the players see different yards:\n{differences}");
    }

    private static async Task ShootAt(PlayedGame game, PLMRayCastPistol pistol, HingeJoint figure)
    {
        await game.LookAt(() => figure.Transform.Position + Vector3.Up * 0.9f);
        await game.Seconds(0.5f);
        // The handle is pulled only when no round is chambered, as the pistol may come from the
        // friend ready to fire.
        if (!pistol.IsBulletChambered)
            await game.LeftHand.Pull(pistol.CockingHandle!);
        // Up to four shots are fired, with time after each for the figure to fall before the next
        // is spent.
        for (var shot = 0; shot < 4 && !YardSteps.IsDown(figure); shot++)
        {
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(1.5f);
        }

        // It falls in the game of the friend who moves it.
        await game.Until(() => YardSteps.IsDown(figure));
    }
}
