using Verdane.Content.FrontEnds.Vr;
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Scenarios;

public class YardScenarios
{
    private const int LeftShoulder = 2;

    private static List<HingeJoint> Figures => Stage.FindAll<HingeJoint>().FindAll(static hinge => hinge.Object.Name == "Figure");

    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task APlayerTriesAPistolInThePracticeYard() => Scenario.Run(Alone, async game =>
    {
        var pistol = await ComeToTheBench(game);
        await game.LookAt(pistol);
        await game.Seconds(0.5f);
        game.Screenshot("vr-yard-bench");
        await game.Frames(2);

        // A friend's shot arrives before the gun is seen to turn to the target.
        var shotAt = Figures[1];
        var turn = pistol.Transform.Rotation;
        pistol.Transform.Rotation = Quaternion.FromYaw(0);
        pistol.FireCopy(shotAt.Transform.Position + Vector3.Up * 0.9f + Vector3.Forward * 3, [Vector3.Back]);
        pistol.Transform.Rotation = turn;
        await game.Until(() => IsDown(shotAt), timeout: 3);

        // On a slow machine too, a gun shoots where its player looks, however lately it was taken or turned there.
        var usual = GameProcess.FrameLength;
        GameProcess.FrameLength = 0.1f;
        await game.RightHand.Take(pistol.Grabbable);
        game.Screenshot("vr-yard-pistol");
        await game.Frames(2);
        await game.LeftHand.Pull(pistol.CockingHandle!);
        Assert.True(pistol.IsBulletChambered);

        var figure = Figures[0];
        await game.LookAt(() => figure.Transform.Position + Vector3.Up * 0.9f);
        await game.Press(Inputs.Mouse.Left);
        await game.Seconds(0.1f);
        game.Screenshot("vr-yard-shot");
        await game.Seconds(2);
        game.Screenshot("vr-yard-hit");
        await game.Frames(2);
        Assert.True(figure.Angle < -60);
        figure = Figures[2];
        await game.LookAt(() => figure.Transform.Position + Vector3.Up * 0.9f);
        await CatchUnderTheBench(game, pistol);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => IsDown(figure), timeout: 2);
        GameProcess.FrameLength = usual;

        game.CannotBeHurt();
        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Left * 8);
        await game.LookAt(() => zombie.Transform.Position + Vector3.Up * 1.2f);
        for (var shot = 0; shot < 8 && zombie.IsAlive; shot++)
        {
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(0.4f);
        }

        Assert.False(zombie.IsAlive);
    });

    [Fact]
    public Task FriendsShareThePracticeYard() => Scenario.Run(new GameSetup { Build = BuildKind.Vr }, ShootAndPassOn, WatchAndShoot);

    [Fact]
    public Task HandlesAreWorkedByKeysAndWheel() => Scenario.Run(Alone, async game =>
    {
        await ComeToTheBench(game);
        await OpenTheDoor(game);

        var lever = Stage.Find<PLMLever>()!;
        await TakeHold(game, lever.Object.Require<PLMGrabbable>(), Vector3.Forward);
        await game.Hold(Key.S, until: () => lever.CurrentAngle > 60);
        await game.RightHand.PutDown();

        await HoistTheFlag(game);
        var dial = Stage.Find<PLMDial>()!;
        var steps = new List<int>();
        dial.DialStepChanged.Wire(steps.Add);
        await TakeHold(game, dial.Object.Require<PLMGrabbable>(), Vector3.Forward);
        await Twist(game, notches: 6);
        Assert.NotEmpty(steps);
    });

    [Fact]
    public Task APlayerTriesWhatElseTheYardHas() => Scenario.Run(Alone, async game =>
    {
        await game.EnterYard();
        await RenewTheCrates(game);
        await RingTheBell(game);
        await ShootTheBow(game);
        await ClearTheDrawer(game);
        await TryTheTester(game);
        var shotgun = await BreakACrate(game);
        await WearOnTheShoulder(game, shotgun.Grabbable);
        await CatchATin(game);
        await PassATinAlongTheShelf(game);
        await SlideDownThePole(game);
        await TidyUp(game);
        await StabThePost(game);
    });

    private static async Task ShootAndPassOn(PlayedGame game)
    {
        await game.MeetInRoom(players: 1);
        EnemySteps.KeepOnly(null);
        await game.FreeHands();
        await MoveWhatMoves(game);
        game.Tell("moved");
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 2, timeout: 240);
        await SeeTheSameYard(game, "comes late");

        var pistol = Stage.Find<PLMRayCastPistol>()!;
        await game.StandBefore(pistol.Transform.Position);
        await game.Meet("at the bench");
        await game.RightHand.Take(pistol.Grabbable);
        await game.Meet("taken");
        await ShootAt(game, pistol, Figures[0]);
        await game.Meet("shot");

        // The friend has to take it up from beside who still stands there.
        await game.LookAt(() => PracticeYard.Center + new Vector3(-0.6f, 0.95f, 2.4f));
        await game.RightHand.PutDown();
        await game.Meet("passed on");
        await game.Hear("shot back");
        await game.Until(() => IsDown(Figures[1]));
        Assert.False(pistol.Grabbable.CanBeGrabbed);
        await game.Meet("seen");
        await ShootTheBow(game);
        await SeeTheSameYard(game, "shots");

        var crank = Stage.Find<PLMPhysicsLever>()!;
        await TakeHold(game, crank.Require<PLMGrabbable>(), crank.Transform.Forward);
        await game.Meet("crank taken");
        await game.Meet("crank refused");
        await Twist(game, notches: -4);
        await SeeTheSameYard(game, "tidied up");
        await game.Meet("crash");
        game.Crash();
    }

    private static async Task WatchAndShoot(PlayedGame game)
    {
        await game.ReachMenu();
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
        await game.Until(() => Vector3.Distance(pistol.Transform.Position, game.Other.TrackedDominantHand.handTransform.Position) < 0.15f);
        game.Screenshot("yard-friend");
        await game.Meet("shot");
        await game.Until(() => IsDown(Figures[0]));
        await game.Meet("passed on");
        await game.Until(() => pistol.Grabbable.CanBeGrabbed);
        await game.StandBefore(pistol.Transform.Position);
        await game.RightHand.Take(pistol.Grabbable);
        await ShootAt(game, pistol, Figures[1]);
        game.Tell("shot back");

        // Where a bow is seen from the side.
        await game.TeleportTo(Island.OnGround(PracticeYard.Center + new Vector3(1.2f, 0, 1.3f)));
        await game.Meet("seen");
        var bow = Stage.Find<SharedArrows>()!;
        await game.LookAt(bow);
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
        await game.RightHand.PutDown();
        await TidyUp(game);
        await SeeTheSameYard(game, "tidied up");
        var door = Stage.Find<PLMPhysicsDoor>()!.Tracker;
        var (height, gap) = (flag.Angle, door.Angle);
        await game.Meet("crash");
        await game.Until(() => crank.Require<NetworkGrabLock>() is { HasAuthority: true, IsHeld: false }, timeout: 60);
        Assert.Equal(height, flag.Angle, 15f);
        Assert.Equal(gap, door.Angle, 2f);
        await TakeHold(game, crank.Require<PLMGrabbable>(), crank.Transform.Forward);
        await Twist(game, notches: -3);
        Assert.True(flag.UnsignedAngle < MathF.Abs(height) - 60);
    }

    private static async Task MoveWhatMoves(PlayedGame game)
    {
        await OpenTheDoor(game);
        await HoistTheFlag(game);
        await ClearTheDrawer(game);
        Stage.Find<PLMDestructible>()!.Destroy();
        await WearARifle(game);
    }

    private static async Task WearARifle(PlayedGame game)
    {
        var rifle = Stage.Find<PLMAssaultRifle>()!.Grabbable;
        await game.StandBefore(rifle.Transform.Position);
        await game.RightHand.Take(rifle);
        await game.LookAt(() => PracticeYard.Center);
        await game.RightHand.UseHolster(LeftShoulder);
        Assert.True(rifle.IsSocketed);
    }

    /// <summary>Both players call this after something has changed.</summary>
    private static async Task SeeTheSameYard(PlayedGame game, string act)
    {
        var differences = "";
        for (var look = 0; look < 12; look++)
        {
            await game.Seconds(0.4f);
            var own = YardSight.Take();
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
        if (!pistol.IsBulletChambered)
            await game.LeftHand.Pull(pistol.CockingHandle!);
        for (var shot = 0; shot < 4 && !IsDown(figure); shot++)
        {
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(1.5f);
        }

        // It falls in the game of the friend who moves it.
        await game.Until(() => IsDown(figure));
    }

    private static bool IsDown(HingeJoint figure) => figure.Require<PLMRotationTracker>().UnsignedAngle > 60;

    private static async Task OpenTheDoor(PlayedGame game)
    {
        var door = Stage.Find<PLMPhysicsDoor>()!;
        await TakeHold(game, door.HandleGrabbable!, Vector3.Back);
        await game.Hold(Key.S, 0.5f);
        Assert.Equal(0, door.Tracker.Angle, 1f);
        await Twist(game, notches: 5);
        await game.Hold(Key.S, 0.7f);

        // It is heavy, and after a long frame still on its way.
        await game.Until(() => door.Tracker.UnsignedAngle > 10, timeout: 3);
        game.Screenshot("vr-yard-door");
        await game.Frames(2);
        await game.RightHand.PutDown();
    }

    private static async Task HoistTheFlag(PlayedGame game)
    {
        var crank = Stage.Find<PLMPhysicsLever>()!;
        await TakeHold(game, crank.Require<PLMGrabbable>(), crank.Transform.Forward);
        await Twist(game, notches: 12);
        Assert.True(crank.Require<PLMRotationTracker>().UnsignedAngle > 360);
        await game.RightHand.PutDown();
    }

    private static async Task RenewTheCrates(PlayedGame game)
    {
        var crate = Stage.Find<SharedCrate>()!;
        var place = crate.Transform.Position;
        Stage.Find<PLMDestructible>()!.Destroy();
        await game.Until(() => !crate.Object.IsActive);
        var button = Stage.FindAll<PLMPhysicsButton>().First(cap => cap.Object.Parent!.Name == "Crates");
        await game.StandBefore(button.Transform.Position);
        await game.LookAt(button);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => crate.Object.IsActive && Vector3.Distance(crate.Transform.Position, place) < 0.05f, timeout: 3);
    }

    private static async Task RingTheBell(PlayedGame game)
    {
        var pad = Stage.Find<PLMButton>()!;
        var puck = Stage.Find<PLMCollisionMonitor>()!;
        await game.StandBefore(pad.Transform.Position);
        await game.LookAt(pad);
        Inputs.Mouse.Left.Write(true);
        await game.Seconds(1);
        Inputs.Mouse.Left.Write(false);
        await game.Until(() => puck.Collider?.Object.Name == "Bell", timeout: 3);
    }

    private static async Task ShootTheBow(PlayedGame game)
    {
        var bow = Stage.Find<PLMArrowLoader>()!;
        await game.StandBefore(bow.Transform.Position);
        await game.LeftHand.Take(bow.Require<PLMGrabbable>());
        var bullseye = Stage.FindAll<PLMDamageHandler>().First(thing => thing.Object.Name == "Carriage").Transform.Position + Vector3.Up * 1.45f;

        // Before the bench, at which a friend may stand.
        await game.TeleportTo(Island.OnGround(bullseye + Vector3.Forward * 2.6f));
        await game.LookAt(() => bullseye);
        Inputs.Mouse.Left.Write(true);
        await game.Seconds(1.5f);
        Inputs.Mouse.Left.Write(false);
        await game.Until(() => Stage.FindAll<PLMArrow>().Exists(static arrow => arrow.Require<PLMStabber>().IsStabbing), timeout: 3);
        await game.LeftHand.Throw(game.Position + Vector3.Forward * 3);
    }

    private static async Task ClearTheDrawer(PlayedGame game)
    {
        var drawer = Stage.Find<PLMPhysicsDrawer>()!;
        await game.TeleportTo(Island.OnGround(drawer.Transform.Position + Vector3.Forward * 0.85f), facing: drawer.Transform.Position);
        await game.Seconds(0.7f);
        await game.RightHand.Take(drawer.Require<PLMGrabbable>());
        await game.Hold(Key.S, seconds: 0.8f);
        await game.RightHand.PutDown();
        var spare = Stage.FindAll<PLMAmmo>().First(ammo => ammo.Object.Name == "Pistol magazine" && ammo.GetInParents<PLMPhysicsDrawer>() is not null);
        await game.RightHand.Take(spare.Require<PLMGrabbable>());
        await game.RightHand.Throw(drawer.Transform.Position + Vector3.Back * 4);
    }

    private static async Task TryTheTester(PlayedGame game)
    {
        var board = Stage.Find<PLMTriggerButtonEvents>()!;
        await game.StandBefore(board.Transform.Position);
        await game.RightHand.Take(board.Grabbable);
        await game.LookAt(() => game.Position + Vector3.Back * 8 + Vector3.Up);
        var lit = 0;
        board.Activated.Wire(() => lit++);
        board.Deactivated.Wire(() => lit--);
        Inputs.Mouse.Left.Write(true);
        await game.Until(() => lit == 1, timeout: 1);
        Inputs.Mouse.Left.Write(false);
        await game.Until(() => lit == 0, timeout: 1);
        await game.RightHand.Throw(board.Transform.Position + Vector3.Back * 4);
    }

    private static async Task<PLMRayCastShotgun> BreakACrate(PlayedGame game)
    {
        var shotgun = Stage.Find<PLMRayCastShotgun>()!;
        await game.StandBefore(shotgun.Transform.Position);
        await game.RightHand.Take(shotgun.Grabbable);
        var range = game.Position + Vector3.Back * 8;
        await game.LookAt(() => range + Vector3.Up);
        await game.Seconds(0.5f);
        await game.Press(Key.R);
        await game.Until(() => shotgun.IsBulletChambered, timeout: 5);
        var crate = Stage.Find<PLMDestructible>()!;
        await game.TeleportTo(Island.OnGround(crate.Transform.Position + Vector3.Forward * 3));
        var aim = crate.Transform.Position + Vector3.Up * 0.15f;
        for (var shot = 0; shot < 8 && crate.Exists(); shot++)
        {
            await game.Hold(Key.R, until: () => shotgun.IsBulletChambered, timeout: 5);
            Inputs.Mouse.Right.Write(true);
            await game.LookAt(() => aim);
            await game.Seconds(0.8f);
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(0.1f);
            Inputs.Mouse.Right.Write(false);
        }

        game.Screenshot("vr-yard-crate");
        Assert.False(crate.Exists());
        return shotgun;
    }

    private static async Task WearOnTheShoulder(PlayedGame game, PLMGrabbable gun)
    {
        await game.RightHand.UseHolster(LeftShoulder);
        Assert.True(gun.IsSocketed);
        await game.RightHand.UseHolster(LeftShoulder);
        Assert.Equal(gun, game.RightHand.Held);
        await game.RightHand.Throw(game.Position + Vector3.Forward * 3);
    }

    private static async Task CatchATin(PlayedGame game)
    {
        var tin = Stage.FindAll<PLMTagSocketable>().First(thing => thing.Get<PLMStabber>() is null && !thing.Grabbable!.IsSocketed).Grabbable!;
        await game.TeleportTo(Island.OnGround(PracticeYard.Center + new Vector3(YardCatching.Spot.X, 0, YardCatching.Spot.Y)), facing: tin.Transform.Position);
        await game.RightHand.Take(tin);
        game.Screenshot("vr-yard-caught");
        await game.RightHand.Throw(game.Position + Vector3.Back * 3);
    }

    private static async Task PassATinAlongTheShelf(PlayedGame game)
    {
        var shelf = Stage.Find<PLMSocketContainer>()!;
        var (place, next) = (shelf.Sockets[0], shelf.Sockets[2]);
        var soup = place.GrabbedTarget!;
        await game.TeleportTo(Island.OnGround(next.Transform.Position + Vector3.Back * 0.75f), facing: next.Transform.Position);
        await game.RightHand.Take(soup);
        await game.LookAt(() => next.Transform.Position + Vector3.Up);
        await game.Seconds(0.7f);
        await game.Press(Key.Q);
        await game.Until(() => game.LeftHand.Held == soup, timeout: 3);
        await game.LookAt(next);
        await game.LeftHand.PutDown();
        await game.Until(() => next.GrabbedTarget == soup, timeout: 1);
        game.Screenshot("vr-yard-tins");
        await game.Frames(2);
    }

    private static async Task SlideDownThePole(PlayedGame game)
    {
        var pole = Stage.FindAll<PLMPosableGrabPoint>().First(point => point.IsLineGrab).Grabbable!;
        var chest = Island.OnGround(pole.Transform.Position) + Vector3.Up * 1.3f;
        await game.TeleportTo(Island.OnGround(chest + Vector3.Right * 0.65f), facing: chest);
        await game.LookAt(() => chest);
        await game.Seconds(0.7f);
        await game.Press(Key.E);
        await game.Until(() => game.RightHand.Held == pole, timeout: 3);
        await game.Hold(Inputs.Mouse.Left, true, () => SlideDown(game) < chest.Y - 0.2f, timeout: 3);
        game.Screenshot("vr-yard-pole");
        await game.Frames(2);
        await game.RightHand.PutDown();
    }

    private static async Task TidyUp(PlayedGame game)
    {
        var tidy = Stage.FindAll<PLMPhysicsButton>().First(cap => cap.Object.Parent!.Name == "Tidy");
        await game.StandBefore(tidy.Transform.Position);
        await game.LookAt(tidy);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => Stage.Find<PLMArrowLoader>()!.Require<PLMGrabbable>().IsSocketed && Stage.Find<PLMArrow>() is null, timeout: 3);
    }

    private static async Task StabThePost(PlayedGame game)
    {
        var machete = Stage.FindAll<PLMStabber>().First(blade => blade.Object.Name == "Machete");
        await game.TeleportTo(Island.OnGround(machete.Transform.Position + Vector3.Back * 0.7f), facing: machete.Transform.Position);
        await game.Seconds(0.7f);
        await game.RightHand.Take(machete.Require<PLMGrabbable>());
        var post = Stage.FindAll<PLMStabbable>().First(soft => soft.Object.Name == "Straw post");
        await game.TeleportTo(Island.OnGround(post.Transform.Position + Vector3.Back * 0.95f));
        await game.LookAt(() => post.Transform.Position + Vector3.Up * 1.3f);
        await game.Hold(Inputs.Mouse.Left, true, () => post.Stabbers.Count == 1, timeout: 2);
        game.Screenshot("vr-yard-stab");
        await game.Until(() => post.Stabbers.Count == 0, timeout: 3);
    }

    /// <summary>Comes with empty hands to the pistol of the yard.</summary>
    private static async Task<PLMRayCastPistol> ComeToTheBench(PlayedGame game)
    {
        await game.EnterYard();
        var pistol = Stage.Find<PLMRayCastPistol>()!;
        var place = pistol.Transform.Position;
        await game.TeleportTo(Island.OnGround(place + Vector3.Forward * 0.75f), facing: place);
        await game.Seconds(1);
        return pistol;
    }

    /// <summary>A hand that comes up from the hip may end there with its gun, and has to come free by itself.</summary>
    private static async Task CatchUnderTheBench(PlayedGame game, PLMRayCastPistol pistol)
    {
        var hand = pistol.Grabbable.HandGrabbers[0].Transform;
        var height = hand.Position.Y;
        hand.Position += Vector3.Down * 0.7f;
        pistol.Transform.Position += Vector3.Down * 0.7f;
        await game.Seconds(0.2f);
        Assert.True(hand.Position.Y < height - 0.4f);
        await game.Until(() => hand.Position.Y > height - 0.05f, timeout: 0.5f);
    }

    /// <summary>Takes something that stays where it is, from a step away.</summary>
    private static async Task TakeHold(PlayedGame game, PLMGrabbable handle, Vector3 side)
    {
        var place = handle.Transform.Position;
        await game.TeleportTo(Island.OnGround(place + side * 1.6f), facing: place);
        await game.Seconds(0.5f);
        await game.RightHand.Take(handle);
    }

    /// <summary>Returns how high the hand is.</summary>
    private static float SlideDown(PlayedGame game)
    {
        Inputs.Mouse.MoveBy(Vector2.UnitY * -8);
        return game.Player.Object.GetAllInChildren<PLMHandGrabber>().First(hand => hand.IsLineGrab).Transform.Position.Y;
    }

    private static async Task Twist(PlayedGame game, int notches)
    {
        for (var notch = 0; notch < Math.Abs(notches); notch++)
        {
            Inputs.Mouse.Scroll(Vector2.UnitY * Math.Sign(notches));
            await game.Seconds(0.1f);
        }
    }
}
