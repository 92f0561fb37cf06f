/*
 * Drives a complete player rig through simulated headset and controller input and checks where the
 * body, the view and the screen fades end up. The constructor runs before every test case: it
 * resets the settings, starts the XR session, builds floor, wall and rig, and lets half a second
 * pass. Settings and session are static, and are set up before the rig is instantiated. A test
 * then writes to the sticks or moves the head, lets time run, and reads the result from the
 * player.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.Tests.Pellam;

/// <summary>A player in a headset on a level floor, with a wall ahead.</summary>
public class RigTests : EngineTest
{
    private const float WallDistance = 2;

    private readonly PLMPlayerController player;
    private readonly PLMCanvasFade headFade;
    private readonly PLMCanvasFade movementFade;

    public RigTests()
    {
        UserGameSettings.Settings = new UserGameSettingsData();
        XrSession.Available = new TestHeadset();
        XrSession.Start();
        new SceneObject("Input").Add(new PLMInputManager { OculusInputMap = new PLMInputSettings() });
        new SceneObject("Floor").At(0, -0.5f, 0).Add(new BoxCollider { Size = new Vector3(40, 1, 40) });
        new SceneObject("Wall").At(0, 1.5f, WallDistance + 0.5f).Add(new BoxCollider { Size = new Vector3(40, 3, 1) });

        var template = new Template("Rig", root =>
        {
            root.Add(new CharacterCapsule { Radius = 0.2f });
            var controls = PLMInputSystemController.Actions;
            var (leftStick, rightStick) = (controls.LeftHand.Primary2DAxis, controls.RightHand.Primary2DAxis);
            root.Add(new GameControlsPLMPlayerInputs
            {
                movementAxis = leftStick, turnAxis = rightStick, teleport = leftStick, teleportDev = leftStick,
            });
            var rig = root.Child("Rig");
            var floor = rig.Child("Floor");
            var camera = floor.Child("Camera");
            camera.Add(new PLMTrackedPoseDriver { PositionInput = Pose("centerEyePosition"), RotationInput = Pose("centerEyeRotation") });
            var left = floor.Child("Left");
            left.Add(new PLMTrackedPoseDriver { Side = PLMHandSide.Left });
            var right = floor.Child("Right");
            right.Add(new PLMTrackedPoseDriver { Side = PLMHandSide.Right });
            // One fader serves both the controller and the head collision, while the movement fade
            // has a cover of its own, so the tests can tell the two kinds of darkness apart.
            var fade = Fade(root, "Head fade");
            var controller = root.Add(new PLMPlayerControllerWithSliding
            {
                GroundedLayerMask = LayerMask.Of(0), zeroFrictionMaterial = SurfaceMaterial.Frictionless,
                Camera = camera.Transform, LeftControllerTransform = left.Transform, RightControllerTransform = right.Transform,
                CameraRig = rig.Add(new PLMCameraRig { Camera = camera.Transform, FloorOffset = floor.Transform }),
                MovementFade = Fade(root, "Movement fade"), ScreenFader = fade, RotationType = RotationType.Snap,
            });
            controller.HeadCollision = camera.Add(new PLMHeadCollision { Player = controller, ScreenFade = fade, LayerMask = LayerMask.All });
        });
        player = template.Instantiate().Require<PLMPlayerController>();
        (headFade, movementFade) = ((PLMCanvasFade)player.ScreenFader!, (PLMCanvasFade)player.MovementFade);
        // The body leaves layer 0 and the head then looks only at layer 0, so the head finds
        // floor, wall and table but not the player's own capsule.
        player.Object.Layer = 1;
        player.HeadCollision!.LayerMask = LayerMask.Of(0);
        Run(0.5f);
    }

    [Theory]
    [InlineData(0.4f, 0.5f)]
    [InlineData(0.8f, 1.2f)]
    [InlineData(1, 3.5f)]
    public void TheStickSetsThePaceAndItsRimSprints(float push, float speed)
    {
        XrSession.LeftHand.Stick.Write(new Vector2(-push, 0.03f));
        Run(0.5f);
        // The first half second lets the player reach full pace. Only the second is measured, so
        // 1.2 metres a second comes out as 0.6 metres.
        var start = player.Transform.Position;
        Run(0.5f);
        AssertNear(new Vector3(-speed / 2, 0, 0), player.Transform.Position - start, 0.1f);

        XrSession.LeftHand.Stick.Write(Vector2.Zero);
        Step(2);
        Assert.False(player.Sprinting);
    }

    [Fact]
    public void AClickOfTheStickSprintsUntilItIsLetGo()
    {
        XrSession.LeftHand.Stick.Write(new Vector2(0, 0.5f));
        XrSession.LeftHand.StickClick.Write(true);
        Run(0.1f);
        // The click is over here, but the sprint has to last for as long as the stick stays
        // pushed.
        XrSession.LeftHand.StickClick.Write(false);
        Run(0.3f);
        Assert.True(player.Sprinting);
        XrSession.LeftHand.Stick.Write(Vector2.Zero);
        Step(2);
        XrSession.LeftHand.Stick.Write(new Vector2(0, 0.5f));
        Run(0.3f);
        Assert.False(player.Sprinting);
    }

    [Fact]
    public void EachPushOfTheTurnStickTurnsOnceAboutTheHead()
    {
        var eyes = player.Camera.Position;
        XrSession.RightHand.Stick.Write(new Vector2(1, 0));
        // Holding the stick for half a second still counts as one push. The return to zero makes
        // the next one count, so two pushes turn 2 x 45 = 90 degrees.
        Run(0.5f);
        XrSession.RightHand.Stick.Write(Vector2.Zero);
        Run(0.1f);
        XrSession.RightHand.Stick.Write(new Vector2(0.8f, 0));
        Run(0.1f);

        Assert.Equal(90, player.Camera.Forward.Yaw, 0.1f);
        AssertNear(eyes, player.Camera.Position, 0.01f);
    }

    [Fact]
    public void AFadingSnapTurnsInTheDarkAndThenClears()
    {
        UserGameSettings.Settings.fadeWhenRotatingSnap = true;
        XrSession.RightHand.Stick.Write(new Vector2(1, 0));
        // Stops at the first frame in which the view has turned, since the screen has to be fully
        // dark at that very moment.
        RunUntil(() => player.Camera.Forward.Yaw > 1);
        Assert.Equal(1, movementFade.CurrentFade);
        RunUntil(() => player.MovementFadeFinished);
        Assert.Equal(0, movementFade.CurrentFade);
        Assert.Equal(45, player.Camera.Forward.Yaw, 0.1f);
    }

    [Fact]
    public void TheBodyFollowsTheHeadAndTheViewStaysWithIt()
    {
        MoveHead(new Vector3(0.4f, 1.7f, 0.3f));
        AssertNear(player.Camera.Position.Flat, player.Transform.Position.Flat, 0.01f);
        Assert.Equal(1.7f, player.CharacterController.Height, 0.01f);
    }

    /// <param name="aside">The chute is 0.4 m wide to either side, and the player 0.2.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    public void ASlideTakesThePlayerDownWhereverTheyAreOnIt(float aside)
    {
        // Rolled by 45 degrees, the surface is about 2.4 high at x = -4 (1.4 + 1), so the player
        // drops some 0.3 onto it. The lower end is at floor level: 1.4 - 2 x sin 45 is about 0.
        var chute = new SceneObject("Chute").At(-5, 1.4f, 0).Turned(0, roll: 45);
        chute.Add(new BoxCollider { Size = new(4, 0.04f, 0.8f), Material = SurfaceMaterial.Frictionless });
        // At 0.5 aside the middle of the capsule is 0.1 beyond the edge, and only its rim is over
        // the chute.
        player.Transform.Position = new Vector3(-4, 2.7f, aside);
        Run(4);
        Assert.Equal(0, player.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void AWalkOffAPlatformGoesOnDownItsSlide()
    {
        // Its upper end stands a little above the boards, as that of any box does that is turned about there.
        new SceneObject("Platform").At(2, 1.9f, 0).Add(new BoxCollider { Size = new(4, 0.2f, 2) });
        // With half a length of 2 at 48 degrees, the upper end comes to x = 0, the platform's
        // edge, at a height near 2.15 against boards at 2.0.
        var chute = new SceneObject("Chute").At(-1.34f, 0.66f, 0).Turned(0, roll: 48);
        chute.Add(new BoxCollider { Size = new(4, 0.04f, 0.8f), Material = SurfaceMaterial.Frictionless });
        player.Transform.Position = new Vector3(0.8f, 2.05f, 0);
        Run(0.3f);
        // At 1.2 metres a second, 1.5 seconds are more than enough for the 0.8 to the edge. After
        // that the stick is released, and the slide alone has to bring the player down.
        XrSession.LeftHand.Stick.Write(new Vector2(-0.8f, 0));
        Run(1.5f);
        XrSession.LeftHand.Stick.Write(Vector2.Zero);
        Run(2);
        Assert.Equal(0, player.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void AHeadInAWallIsBroughtBackInTheDark()
    {
        XrSession.LeftHand.Stick.Write(new Vector2(0, 0.8f));
        // 2.5 seconds at 1.2 would be 3 metres, so the wall stops the body about its radius short
        // of the face, near 1.8. Leaning 0.45 further puts the head at about 2.25, inside the
        // wall.
        Run(2.5f);
        XrSession.LeftHand.Stick.Write(Vector2.Zero);
        MoveHead(new Vector3(0, 1.7f, 0.45f));
        Assert.True(player.HeadCollision!.IsColliding);
        // The screen must still be dark in the first frame in which the head is out of the wall.
        RunUntil(() => player.Camera.Position.Z < WallDistance);
        Assert.InRange(headFade.CurrentFade, 0.85f, 1);
        RunUntil(() => headFade.CurrentFade == 0);
        AssertNear(player.Transform.Position.Flat, player.Camera.Position.Flat, 0.05f);
    }

    [Fact]
    public void AHeadThatLeansOverATableIsBroughtBackToItsBody()
    {
        // The table fills z from 0.5 to 1.5 but is only 1 high. A head at 1.7 touches nothing,
        // while the body cannot follow it past the near edge, so the view has to come back without
        // any collision of the head.
        new SceneObject("Table").At(0, 0.5f, 1).Add(new BoxCollider { Size = new Vector3(2, 1, 1) });
        MoveHead(new Vector3(0, 1.7f, 1.2f));
        Run(2);
        Assert.InRange(player.Transform.Position.Z, 0, 0.5f);
        AssertNear(player.Transform.Position.Flat, player.Camera.Position.Flat, 0.02f);
        Assert.Equal(0, headFade.CurrentFade);
    }

    [Fact]
    public void TheTurnStickPushedForwardLowersTheViewUntilItIsPushedAgain()
    {
        foreach (var height in (ReadOnlySpan<float>)[0.7f, 1.7f])
        {
            XrSession.RightHand.Stick.Write(new Vector2(0, 1));
            Run(1);
            XrSession.RightHand.Stick.Write(Vector2.Zero);
            Run(0.2f);
            Assert.Equal(height, player.CameraHeight, 0.01f);
        }
    }

    [Theory]
    [InlineData(PLMSitStand.Sitting, 1.1f, 1.66f)]
    [InlineData(PLMSitStand.Standing, 1.83f, 1.66f)]
    [InlineData(PLMSitStand.PlayerHeight, 1.83f, 1.83f)]
    public void EveryPlayersEyesEndAtTheRightHeight(PLMSitStand mode, float measured, float expected)
    {
        player.CameraRig.CameraScale = player.CameraRig.FloorOffset;
        MoveHead(new Vector3(0, measured, 0));
        player.CameraRig.SetSitStandMode(mode);
        Run(0.1f);
        // Sitting raises 1.1 by 0.56 and Standing brings 1.83 down to 1.66, while PlayerHeight
        // leaves the measured height alone.
        Assert.Equal(expected, player.CameraHeight, 0.001f);
        Assert.Equal(expected, player.Camera.Position.Y - player.Transform.Position.Y, 0.02f);
    }

    [Fact]
    public void WhoSitsIsMeasuredOnceAndNotAtEveryStart()
    {
        UserGameSettings.Settings.positionType = 1;
        foreach (var height in (ReadOnlySpan<float>)[1.1f, 0.9f])
        {
            var root = new SceneObject("Rig of another start");
            var floor = root.Child("Floor");
            var rig = root.Add(new PLMCameraRig
            {
                Camera = floor.Child("Head").At(0, height, 0).Transform, FloorOffset = floor.Transform, SaveCalibrationHeight = true,
            });
            root.Add(new CameraHeightController { cameraRig = rig });
            Run(0.5f);
            // The second rig starts with the head at 0.9 and still has to use the saved 1.1, an
            // offset of 0.56. A new measurement would give 0.76.
            Assert.Equal(1.66f - 1.1f, rig.SittingOffset, 0.001f);
        }
    }

    private static BoundAction Pose(string control) => new BoundAction(control, ActionKind.Value).Bind($"<XRHMD>/{control}");

    private static PLMCanvasFade Fade(SceneObject root, string name)
    {
        var holder = root.Child(name);
        var group = holder.Child("Cover").Add(new UiGroup { Alpha = 0 });
        return holder.Add(new PLMCanvasFade { CanvasGroup = group });
    }

    private void MoveHead(Vector3 position)
    {
        XrSession.Head.Track(position, Quaternion.Identity);
        Run(0.1f);
    }
}
