/*
 * Tests a physics bow held in the left hand, with the right hand bringing an arrow or merely
 * passing by. Bow and Arrow build the two objects from bodies, colliders and socket parts, and the
 * inherited bench moves the hands. The main test goes through nocking, drawing and loosing in that
 * order, and each stage relies on the state the one before it leaves.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public sealed class BowTests : HandBench
{
    /// <summary>
    /// Local to the bow: Bow places the nock here, and the string must come back here after every
    /// draw.
    /// </summary>
    private static readonly Vector3 StringAtRest = new(0, 0, -0.15f);

    public BowTests() => UserGameSettings.Settings = new UserGameSettingsData();

    /// <summary>
    /// With Limit, a draw of 0.15 is too short and the arrow stays nocked, while 0.3 and 0.6 both
    /// shoot at 50. ShootArrow fires and DropArrow lets the arrow go at speed 0, both with the hand
    /// still closed.
    /// </summary>
    [Theory]
    [InlineData(PLMBowLimitStyle.Limit, 0.15f, 0)]
    [InlineData(PLMBowLimitStyle.Limit, 0.3f, 50)]
    [InlineData(PLMBowLimitStyle.Limit, 0.6f, 50)]
    [InlineData(PLMBowLimitStyle.ShootArrow, 0.6f, 50)]
    [InlineData(PLMBowLimitStyle.DropArrow, 0.7f, 0)]
    public void AnArrowFliesWhenTheStringIsLooseFarEnoughBack(PLMBowLimitStyle style, float draw, float speed)
    {
        var (bow, arrow) = (Bow(style), Arrow());
        Take(Left, bow.Grabbable);
        Reach(Left, new Vector3(0, 1.4f, 0.6f));
        Take(Right, arrow.Grabbable);

        // The hand that brings the arrow is left with the string.
        var nockingPoint = bow.NockSocket.Transform;
        // The device is moved by the gap between notch and nocking point, because the hand does
        // not hold the arrow at its notch. It stops 0.12 behind the string first, then closes the
        // gap.
        Reach(Right, Device(Right).Position + nockingPoint.Position + Vector3.Back * 0.12f - arrow.Notch.Position);
        Reach(Right, Device(Right).Position + nockingPoint.Position - arrow.Notch.Position);
        Wait(0.2f);
        Assert.Equal((arrow, bow.NockGrabbable), (bow.Arrow, Right.GrabbedTarget));

        Reach(Right, Device(Right).Position + Vector3.Back * draw, draw / 1.1f);
        if (style == PLMBowLimitStyle.Limit)
        {
            // Tension is the draw over 0.5, capped at 1: a draw of 0.15 gives 0.3, and 0.6 gives
            // 1.
            Assert.Equal(MathF.Min(draw, 0.5f), bow.Tension * 0.5f, 0.02f);
            AssertNear(bow.NockGrabbable.Transform.Position, arrow.Notch.Position, 0.01f);
            Assert.InRange(Vector3.Angle(arrow.Transform.Forward, bow.WorldForward), 0, 5);
            Assert.Equal(0.1f, LastVibration, 0.01f);
            Squeeze(Right, squeezes: false);
        }

        // For DropArrow both values are false: the arrow has left the string but does not fly.
        Assert.Equal((speed == 0 && style == PLMBowLimitStyle.Limit, speed > 0), (bow.ArrowNocked, arrow.Flying));
        if (speed > 0)
            Assert.Equal(speed, arrow.Rigidbody.Velocity.Length(), 1.5f);
        Wait(1);
        AssertNear(StringAtRest, bow.Transform.ToLocalPoint(bow.NockGrabbable.Transform.Position), 0.01f);
        Assert.Equal(!bow.ArrowNocked, bow.NockSocket.AllowGrabbing);
    }

    [Fact]
    public void AHandThatOnlyPassesTheStringIsNotPutOnIt()
    {
        var (bow, can) = (Bow(PLMBowLimitStyle.Limit), Place("Can", new Vector3(0.35f, TableHeight + 0.06f, 0.4f), part: new PLMSocketable()));
        Take(Left, bow.Grabbable);
        Take(Right, can);
        Reach(Right, bow.NockSocket.Transform.Position);

        // Nocked by a direct call while the right hand, full with the can, is at the string.
        // Neither hand may change what it holds.
        bow.NockArrow(Arrow());
        Assert.Equal((bow.Grabbable, can), (Left.GrabbedTarget, Right.GrabbedTarget));
    }

    private static PLMArrow Arrow()
    {
        var arrow = new SceneObject("Arrow").At(0.35f, TableHeight + 0.05f, 0.3f);
        arrow.Add(new Body { Mass = 0.05f });
        // Half the length as centre makes the shaft run from the arrow's origin forward to 0.7.
        arrow.Add(new BoxCollider { Size = new(0.01f, 0.01f, 0.7f), Center = new(0, 0, 0.35f) });
        arrow.Add(new PLMStringSocketable { SocketType = "Arrow" });
        arrow.Add(new PLMGrabbable());
        return arrow.Add(new PLMArrow { Notch = arrow.Child("Notch").Transform });
    }

    private PLMPhysicsBow Bow(PLMBowLimitStyle style)
    {
        // Kept inactive until the nock and both rests are assigned, so the parts come alive with
        // their references in place.
        var bow = new SceneObject("Bow").At(-0.2f, TableHeight + 0.65f, 0.4f).Inactive();
        bow.Add(new Body());
        bow.Add(new BoxCollider { Size = new(0.02f, 1.2f, 0.03f) });
        bow.Add(new PLMGrabbable());
        var nock = bow.Child("Nock").At(StringAtRest);
        nock.Add(new Body { Mass = 0.1f, HasGravity = false });
        nock.Add(new SphereCollider { Radius = 0.02f });
        nock.Add(new PLMGrabbable());
        var point = nock.Child("Nocking point");
        point.Add(new SphereCollider { Radius = 0.05f, IsTrigger = true });
        // Must be the same word as the SocketType that Arrow gives its PLMStringSocketable.
        point.Add(new PLMStringSocketFilter { SocketType = "Arrow" });
        point.Add(new PLMNockingPoint());
        var made = bow.Add(new PLMPhysicsBow
        {
            NockGrabbable = nock.Get<PLMGrabbable>()!, StringLimitStyle = style,
            LeftRest = bow.Child("Left rest").At(0.02f, 0, 0).Transform, RightRest = bow.Child("Right rest").At(-0.02f, 0, 0).Transform,
        });
        bow.SetActive(true);
        Wait(0.05f);
        return made;
    }
}
