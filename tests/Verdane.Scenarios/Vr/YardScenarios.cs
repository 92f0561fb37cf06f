/*
 * Sends a lone VR player through the practice yard in three scenarios: pistol shooting, the
 * handles, and the remaining fixtures one after another. Each step finds its object on the Stage
 * by component type, works it through the hands, keys or mouse, and waits for the object's own
 * state to show the result. Steps that end with something in the hand put it down, throw it away
 * or pass it to the next step, since the following one needs a free hand. Some shorten no wait but
 * lengthen the frames through GameProcess.FrameLength, and put the usual length back afterwards.
 */
using Verdane.Content.FrontEnds.Vr;
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Scenarios;

public class YardScenarios
{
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
        var shotAt = YardSteps.Figures[1];
        // The gun is turned aside for the copied shot, which starts 3 in front of the figure and
        // flies back at it. The figure falls only if the given origin and direction count, and not
        // the barrel.
        var turn = pistol.Transform.Rotation;
        pistol.Transform.Rotation = Quaternion.FromYaw(0);
        pistol.FireCopy(shotAt.Transform.Position + Vector3.Up * 0.9f + Vector3.Forward * 3, [Vector3.Back]);
        pistol.Transform.Rotation = turn;
        await game.Until(() => YardSteps.IsDown(shotAt), timeout: 3);

        // On a slow machine too, a gun shoots where its player looks, however lately it was taken or turned there.
        var usual = GameProcess.FrameLength;
        GameProcess.FrameLength = 0.1f;
        await game.RightHand.Take(pistol.Grabbable);
        game.Screenshot("vr-yard-pistol");
        await game.Frames(2);
        // The first round is chambered by pulling the handle, without the reload key.
        await game.LeftHand.Pull(pistol.CockingHandle!);
        Assert.True(pistol.IsBulletChambered);

        var figure = YardSteps.Figures[0];
        await game.LookAt(() => figure.Transform.Position + Vector3.Up * 0.9f);
        await game.Press(Inputs.Mouse.Left);
        await game.Seconds(0.1f);
        game.Screenshot("vr-yard-shot");
        // The figure needs time to swing down before its angle is read.
        await game.Seconds(2);
        game.Screenshot("vr-yard-hit");
        await game.Frames(2);
        Assert.True(figure.Angle < -60);
        // The function given to LookAt above reads this same variable, so it means the third
        // figure from here on.
        figure = YardSteps.Figures[2];
        await game.LookAt(() => figure.Transform.Position + Vector3.Up * 0.9f);
        // The gun is knocked down between aiming and firing, so the next shot also shows that it
        // has come back on target.
        await CatchUnderTheBench(game, pistol);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => YardSteps.IsDown(figure), timeout: 2);
        GameProcess.FrameLength = usual;

        // The zombie walks up while it is shot at, and a dead player could not finish the steps.
        game.CannotBeHurt();
        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Left * 8);
        await game.LookAt(() => zombie.Transform.Position + Vector3.Up * 1.2f);
        for (var shot = 0; shot < 8 && zombie.IsAlive; shot++)
        {
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(0.4f);
        }

        Assert.False(zombie.IsAlive);

        // Whoever has fired the last round is told where there are more.
        pistol.Ammo!.CurrentCount = 0;
        await game.Press(Key.R);
        // The gun has just been left without ammunition, so the left hand has to refuse the
        // reload, and for this very reason.
        await game.Until(() => game.Headset.Left.Refusal == Headset.Refusal.AmmunitionInDrawer, timeout: 6);
        await game.Frames();
        game.Screenshot("vr-yard-empty");
        await game.Frames(2);
    });

    [Fact]
    public Task HandlesAreWorkedByKeysAndWheel() => Scenario.Run(Alone, async game =>
    {
        await ComeToTheBench(game);
        var door = Stage.Find<PLMPhysicsDoor>()!.Transform;
        // Remembered before the first opening, to shut the door again without a hand.
        var shut = door.LocalRotation;
        await game.OpenTheDoor();

        // Once somebody has shut it, the hand has to turn its handle anew.
        door.LocalRotation = shut;
        await game.Seconds(1);
        await game.OpenTheDoor();

        var lever = Stage.Find<PLMLever>()!;
        await game.TakeHold(lever.Object.Require<PLMGrabbable>(), Vector3.Forward);
        // Drawing back with S has to bring the lever beyond 60 degrees while the hand keeps its
        // hold.
        await game.Hold(Key.S, until: () => lever.CurrentAngle > 60);
        await game.RightHand.PutDown();

        await game.HoistTheFlag();
        var dial = Stage.Find<PLMDial>()!;
        var steps = new List<int>();
        // Wired before the twist, or the steps would go unheard. How many of the six notches
        // arrive is not checked, only that some do.
        dial.DialStepChanged.Wire(steps.Add);
        await game.TakeHold(dial.Object.Require<PLMGrabbable>(), Vector3.Forward);
        await game.Twist(notches: 6);
        Assert.NotEmpty(steps);
    });

    /// <summary>
    /// The order matters in places: the crate that BreakACrate shoots is the one RenewTheCrates has
    /// brought back, and the shotgun stays in the hand for WearOnTheShoulder.
    /// </summary>
    [Fact]
    public Task APlayerTriesWhatElseTheYardHas() => Scenario.Run(Alone, async game =>
    {
        await game.EnterYard();
        await RenewTheCrates(game);
        await RingTheBell(game);
        await game.ShootTheBow();
        await game.ClearTheDrawer();
        await TryTheTester(game);
        var shotgun = await BreakACrate(game);
        await WearOnTheShoulder(game, shotgun.Grabbable);
        await CatchATin(game);
        await PassATinAlongTheShelf(game);
        await SlideDownThePole(game);
        await game.TidyUp();
        await StabThePost(game);
    });

    private static async Task RenewTheCrates(PlayedGame game)
    {
        var crate = Stage.Find<SharedCrate>()!;
        // Noted before the crate breaks, to check that the new one stands within 0.05 of it.
        var place = crate.Transform.Position;
        Stage.Find<PLMDestructible>()!.Destroy();
        await game.Until(() => !crate.Object.IsActive);
        // Picked by the name of its parent, since the yard may have other buttons of this type.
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

        // The whole blow passes in a frame or two, and is as hard as ever.
        var usual = GameProcess.FrameLength;
        GameProcess.FrameLength = 0.1f;
        Inputs.Mouse.Left.Write(true);
        // A second at 0.1 a frame leaves about ten frames with the button down.
        await game.Seconds(1);
        Inputs.Mouse.Left.Write(false);
        // The puck reports what it last met, so this holds only when it has been driven up to the
        // bell.
        await game.Until(() => puck.Collider?.Object.Name == "Bell", timeout: 3);
        GameProcess.FrameLength = usual;
    }

    private static async Task TryTheTester(PlayedGame game)
    {
        var board = Stage.Find<PLMTriggerButtonEvents>()!;
        await game.StandBefore(board.Transform.Position);
        await game.RightHand.Take(board.Grabbable);
        await game.LookAt(() => game.Position + Vector3.Back * 8 + Vector3.Up);
        // Goes up with each press and down with each release, so a press reported twice makes 2
        // and fails the first wait.
        var lit = 0;
        board.Activated.Wire(() => lit++);
        board.Deactivated.Wire(() => lit--);
        Inputs.Mouse.Left.Write(true);
        await game.Until(() => lit == 1, timeout: 1);
        Inputs.Mouse.Left.Write(false);
        await game.Until(() => lit == 0, timeout: 1);
        // Gets the board out of the way and leaves the hand free for the shotgun.
        await game.RightHand.Throw(board.Transform.Position + Vector3.Back * 4);
    }

    /// <summary>
    /// Loads the yard's shotgun, shoots a crate until it breaks, and returns the gun still in the
    /// hand.
    /// </summary>
    private static async Task<PLMRayCastShotgun> BreakACrate(PlayedGame game)
    {
        var shotgun = Stage.Find<PLMRayCastShotgun>()!;
        await game.StandBefore(shotgun.Transform.Position);
        await game.RightHand.Take(shotgun.Grabbable);
        var range = game.Position + Vector3.Back * 8;
        await game.LookAt(() => range + Vector3.Up);
        await game.Seconds(0.5f);
        // One short press has to finish the loading by itself here, while the loop below holds the
        // key.
        await game.Press(Key.R);
        await game.Until(() => shotgun.IsBulletChambered, timeout: 5);
        var crate = Stage.Find<PLMDestructible>()!;
        await game.TeleportTo(Island.OnGround(crate.Transform.Position + Vector3.Forward * 3));
        // A fixed point, as the crate is gone after the last shot and could not be asked for its
        // place.
        var aim = crate.Transform.Position + Vector3.Up * 0.15f;
        // Stops as soon as the crate is gone, and after eight shots in any case.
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
        await game.RightHand.UseHolster(YardSteps.LeftShoulder);
        Assert.True(gun.IsSocketed);
        // The first use stowed the gun, and this one draws it again from the same shoulder.
        await game.RightHand.UseHolster(YardSteps.LeftShoulder);
        Assert.Equal(gun, game.RightHand.Held);
        await game.RightHand.Throw(game.Position + Vector3.Forward * 3);
    }

    private static async Task CatchATin(PlayedGame game)
    {
        // Leaves out whatever can stab, and whatever sits in a socket already.
        var tin = Stage.FindAll<PLMTagSocketable>().First(thing => thing.Get<PLMStabber>() is null && !thing.Grabbable!.IsSocketed).Grabbable!;
        var mat = PracticeYard.Center + YardCatching.Spot.OnGround();
        await game.TeleportTo(Island.OnGround(mat), facing: tin.Transform.Position);
        await game.RightHand.Take(tin);
        game.Screenshot("vr-yard-caught");
        await game.RightHand.Throw(game.Position + Vector3.Back * 3);
    }

    private static async Task PassATinAlongTheShelf(PlayedGame game)
    {
        var shelf = Stage.Find<PLMSocketContainer>()!;
        // The tin goes from the first socket to the third, and the player stands before the third.
        var (place, next) = (shelf.Sockets[0], shelf.Sockets[2]);
        var soup = place.GrabbedTarget!;
        await game.TeleportTo(Island.OnGround(next.Transform.Position + Vector3.Back * 0.75f), facing: next.Transform.Position);
        await game.RightHand.Take(soup);
        // Looks above the shelf while the tin changes hands, and only then at the socket where the
        // left hand is to leave it.
        await game.LookAt(() => next.Transform.Position + Vector3.Up);
        await game.Seconds(0.7f);
        await game.Press(Key.Q);
        await game.Until(() => game.LeftHand.Held == soup, timeout: 3);
        await game.LookAt(next);
        await game.LeftHand.PutDown();
        // Letting go is not enough: the socket itself has to have caught the tin.
        await game.Until(() => next.GrabbedTarget == soup, timeout: 1);
        game.Screenshot("vr-yard-tins");
        await game.Frames(2);
    }

    private static async Task SlideDownThePole(PlayedGame game)
    {
        var pole = Stage.FindAll<PLMPosableGrabPoint>().First(point => point.IsLineGrab).Grabbable!;
        var chest = Island.OnGround(pole.Transform.Position) + Vector3.Up * 1.3f;
        // Stands 0.65 beside the pole, within reach of a point 1.3 above the ground.
        await game.TeleportTo(Island.OnGround(chest + Vector3.Right * 0.65f), facing: chest);
        await game.LookAt(() => chest);
        await game.Seconds(0.7f);
        await game.Press(Key.E);
        await game.Until(() => game.RightHand.Held == pole, timeout: 3);
        // Each poll drags the hand a little further through SlideDown. With the chest point at
        // 3.3, it ends once the hand is below 3.1.
        await game.Hold(Inputs.Mouse.Left, true, () => SlideDown(game) < chest.Y - 0.2f, timeout: 3);
        game.Screenshot("vr-yard-pole");
        await game.Frames(2);
        await game.RightHand.PutDown();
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
        // Holds the thrust until the post counts one blade; with the button up, the blade has to
        // come out again within three seconds.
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
        // Needs the pistol in a hand already, as the list of its grabbers would be empty
        // otherwise.
        var hand = pistol.Grabbable.HandGrabbers[0].Transform;
        var height = hand.Position.Y;
        hand.Position += Vector3.Down * 0.7f;
        // Hand and gun are moved by the same amount, so that the grip between them stays as it
        // was.
        pistol.Transform.Position += Vector3.Down * 0.7f;
        await game.Seconds(0.2f);
        // Shows that the hand is really caught and has not sprung straight back. From a height of
        // 1.2 it has to be below 0.8 now, and above 1.15 within the next half second.
        Assert.True(hand.Position.Y < height - 0.4f);
        await game.Until(() => hand.Position.Y > height - 0.05f, timeout: 0.5f);
    }

    /// <summary>Returns how high the hand is.</summary>
    private static float SlideDown(PlayedGame game)
    {
        Inputs.Mouse.MoveBy(Vector2.UnitY * -8);
        return game.Player.Object.GetAllInChildren<PLMHandGrabber>().First(hand => hand.IsLineGrab).Transform.Position.Y;
    }
}
