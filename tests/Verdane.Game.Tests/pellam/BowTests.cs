/*
 * Draws a physics bow with two bench hands and checks when the arrow leaves, how fast it flies and
 * what a hand feels. Bow and Arrow assemble the objects, and Draw pulls the nock along Z with a
 * kinematic arm on a temporary joint. The bow's own body is kinematic too, so the string is drawn
 * against a frame that does not give way. Grabs and pulls show their effect through physics, so
 * the tests step the engine before they check it.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public sealed class BowTests : EngineTest
{
    private static readonly Vector3 StringAtRest = new(0, 0, -0.15f);

    private readonly BenchHand right;
    private readonly BenchHand left;

    public BowTests()
    {
        // The settings are static and xUnit makes a new instance for each case, so every case
        // starts with fresh ones.
        UserGameSettings.Settings = new UserGameSettingsData();
        (left, right) = (BenchHand.Make(PLMHandSide.Left), BenchHand.Make(PLMHandSide.Right));
    }

    /// <summary>
    /// With Limit, a draw of 0.15 is too short and the arrow stays nocked, while 0.3 and 0.8 both
    /// give a speed of 50. ShootArrow must shoot at 0.55, and DropArrow must have lost its arrow at
    /// 0.65.
    /// </summary>
    [Theory]
    [InlineData(PLMBowLimitStyle.Limit, 0.15f, 0)]
    [InlineData(PLMBowLimitStyle.Limit, 0.3f, 50)]
    [InlineData(PLMBowLimitStyle.Limit, 0.8f, 50)]
    [InlineData(PLMBowLimitStyle.ShootArrow, 0.55f, 50)]
    [InlineData(PLMBowLimitStyle.DropArrow, 0.65f, 0)]
    public void AnArrowFliesWhenTheStringIsLooseFarEnoughBack(PLMBowLimitStyle style, float draw, float speed)
    {
        var (bow, arrow) = (Bow(style), Arrow());
        left.TryGrab(bow.Grabbable);
        right.TryGrab(arrow.Grabbable);

        // The hand that brings the arrow is left with the string.
        bow.NockSocket.BeforeHoverEnter.Raise(bow.NockSocket, arrow.Grabbable);
        bow.NockSocket.TryGrab(arrow.Grabbable, force: true);
        Step();
        Assert.Equal((arrow, bow.NockGrabbable), (bow.Arrow, right.GrabbedTarget));

        Draw(bow, draw);
        var farthest = MathF.Min(draw, style == PLMBowLimitStyle.Limit ? 0.5f : 0.65f);
        if (style == PLMBowLimitStyle.Limit)
        {
            // Back is negative Z and Limit stops the string at 0.5, so a draw of 0.8 should leave
            // the nock at -0.15 - 0.5 = -0.65.
            Assert.Equal(StringAtRest.Z - farthest, bow.NockGrabbable.Transform.Position.Z, 0.02f);
            AssertNear(bow.NockGrabbable.Transform.Position, arrow.Notch.Position, 0.01f);
            Assert.InRange(Vector3.Angle(arrow.Transform.Forward, Vector3.Forward), 0, 5);
        }

        right.ForceRelease();
        Step(3);
        if (speed > 0)
        {
            Assert.Equal((null, true), (bow.Arrow, arrow.Flying));
            Assert.Equal(speed, arrow.Rigidbody.Velocity.Z, 1f);
            Run(0.4f);
            // Gravity bends the path, so the arrow has to turn with its velocity to stay within 2
            // degrees.
            Assert.InRange(Vector3.Angle(arrow.Transform.Forward, arrow.Rigidbody.Velocity), 0, 2);
        }
        else
        {
            Run(0.4f);
            Assert.Equal(style == PLMBowLimitStyle.Limit, bow.ArrowNocked);
        }

        Run(1);
        AssertNear(StringAtRest, bow.NockGrabbable.Transform.Position, 0.01f);
        // The socket takes a new arrow exactly when none is nocked.
        Assert.Equal(!bow.ArrowNocked, bow.NockSocket.AllowGrabbing);
    }

    [Fact]
    public void ADrawnStringIsFeltInBothHands()
    {
        // With amplitudes from 0 to 1 the strength reads as a share of the draw: 0.25 of the 0.5
        // limit should feel like about half.
        var bow = Bow(PLMBowLimitStyle.Limit);
        (bow.HapticsMinAmplitude, bow.HapticsMaxAmplitude) = (0, 1);
        left.TryGrab(bow.Grabbable);
        right.TryGrab(bow.NockGrabbable);
        Draw(bow, 0.25f);
        var (hand, strength) = ((TestHeadset)XrSession.Runtime!).LastVibration;
        Assert.Equal(XrSession.LeftHand, hand);
        Assert.InRange(strength, 0.4f, 0.55f);
    }

    /// <summary>Pulls the string back at the pace of an arm, and holds it for a moment.</summary>
    private void Draw(PLMBowBase bow, float distance)
    {
        var arm = new SceneObject("Arm").At(StringAtRest).Add(new Body { IsKinematic = true });
        // The joint pulls the nock's body itself, so the draw does not depend on how strongly the
        // hand can pull.
        var grip = arm.Object.Add(new SixAxisJoint
        {
            ConnectedBody = bow.NockGrabbable.Require<Body>(), ConnectedAnchor = Vector3.Zero, SlideDrives = new(10000, 300),
        });
        // The arm moves 1.1 / 60 a step and stops at the distance, but the loop counts 0.2
        // further, which holds the string for about 11 more steps. It ends early if the right hand
        // loses its grip.
        for (var pulled = 0f; pulled < distance + 0.2f && right.IsGrabbing; pulled += 1.1f / 60, Step())
            arm.MoveTo(new Pose(StringAtRest + Vector3.Back * MathF.Min(pulled, distance)));
        // The joint has to go, or the string would stay tied to the arm after the hand lets go.
        grip.DestroyComponentNow();
    }

    private static PLMArrow Arrow()
    {
        var arrow = new SceneObject("Arrow").At(0, 2, 0);
        arrow.Add(new Body { Mass = 0.05f });
        // Centred at 0.35 with a length of 0.7, the box runs from Z 0 to 0.7, which puts the Notch
        // child at the tail.
        arrow.Add(new BoxCollider { Size = new(0.01f, 0.01f, 0.7f), Center = new(0, 0, 0.35f) });
        arrow.Add(new PLMSocketable());
        arrow.Add(new PLMGrabbable());
        return arrow.Add(new PLMArrow { Notch = arrow.Child("Notch").Transform });
    }

    private PLMPhysicsBow Bow(PLMBowLimitStyle style)
    {
        // The bow stays inactive until its parts and references are in place.
        var bow = new SceneObject("Bow").Inactive();
        bow.Add(new Body { IsKinematic = true });
        bow.Add(new BoxCollider { Size = new(0.02f, 1.2f, 0.03f) });
        bow.Add(new PLMGrabbable());
        var nock = bow.Child("Nock").At(StringAtRest);
        nock.Add(new Body { Mass = 0.1f, HasGravity = false });
        nock.Add(new SphereCollider { Radius = 0.02f });
        nock.Add(new PLMGrabbable());
        nock.Child("Nocking point").Add(new PLMNockingPoint());
        var made = bow.Add(new PLMPhysicsBow
        {
            NockGrabbable = nock.Get<PLMGrabbable>()!, StringLimitStyle = style,
            LeftRest = bow.Child("Left rest").At(0.02f, 0, 0).Transform, RightRest = bow.Child("Right rest").At(-0.02f, 0, 0).Transform,
        });
        bow.SetActive(true);
        Step(2);
        return made;
    }
}
