/*
 * Checks three ways of holding that go beyond a fixed grab point: sliding along a line, a pose
 * worked out at the moment of the grab, and swapping from one grab point to another. Each test
 * prepares its thing, takes it with the right hand, and compares where the hand or its fingers
 * really are with where they should be, after a wait in which the physics can settle.
 */
using Verdane.Content.FrontEnds.Vr;
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

/// <summary>Rails, things without a grab point, and things that turn round in the hand.</summary>
public class SpecialGrabTests : HandBench
{
    private const int FeelingLayer = 3;

    private static readonly Vector3 OnTable = new(0.2f, TableHeight + 0.056f, 0.4f);
    private static readonly Vector3 Raised = new(0.1f, 1.4f, 0.4f);

    [Fact]
    public void AHandSlidesAlongARailWhileTheTriggerLoosensIt()
    {
        PLMSettings.Instance.LineGrabTriggerLoose = true;
        PLMSettings.Instance.LineGrabSettings = new PLMJointSettings { XDrive = new PLMJointDrive(200_000, 3000, float.PositiveInfinity) };
        var rail = Place("Rail", Raised, grabPoint: Pose.Identity);
        rail.Rigidbody!.IsKinematic = true;
        var point = rail.GrabPointsMeta[0];
        (point.IsLineGrab, point.LineStart, point.LineEnd) =
            (true, point.Object.Child("Start").At(-0.3f, 0, 0).Transform, point.Object.Child("End").At(0.3f, 0, 0).Transform);
        Reach(Right, Raised + new Vector3(0.12f, 0, 0));
        Squeeze(Right);
        Assert.True(Right.IsLineGrab);
        AssertNear(Raised + new Vector3(0.12f, 0, 0), Right.Transform.Position, 0.005f);

        // With the trigger up the hand must hold its place, although the device is 0.08 further
        // along and 0.1 higher.
        Reach(Right, Raised + new Vector3(0.2f, 0.1f, 0));
        AssertNear(Raised + new Vector3(0.12f, 0, 0), Right.Transform.Position, 0.01f);

        Device(Right).Trigger.Write(1f);
        Wait(0.1f);
        // Now the hand follows the 0.08 along the rail, while the 0.1 upwards is still held back.
        Reach(Right, Raised + new Vector3(0.2f, 0.1f, 0));
        Wait(0.5f);
        AssertNear(Raised + new Vector3(0.2f, 0, 0), Right.Transform.Position, 0.02f);

        // The rail ends.
        Reach(Right, Raised + new Vector3(0.6f, 0, 0));
        Wait(0.5f);
        Assert.InRange(Right.Transform.Position.X, Raised.X + 0.27f, Raised.X + 0.33f);
        PLMSettings.Instance.LineGrabTriggerLoose = false;
    }

    [Fact]
    public void FingersCloseRoundAThingThatHasNoGrabPoint()
    {
        Layers.Define(FeelingLayer, nameof(PLMLayers.DynamicPose));
        var model = HandTemplates.AddTo(Right.HandModel!.Object, isLeft: false);
        (Right.HandAnimator, Right.PhysicsPoser) = (model.Animator, model.Animator.PhysicsPoser);
        var can = Place("Can", OnTable);
        Wait(0.5f);
        Reach(Right, OnTable + new Vector3(0.07f, 0.02f, 0));
        Squeeze(Right);
        Assert.Equal(can, Right.GrabbedTarget);
        Assert.NotNull(Right.PosableGrabPoint);
        // Whatever the search for a pose does with the DynamicPose layer, the can's collider must
        // end up on layer 0.
        Assert.Equal(0, can.Colliders[0].Object.Layer);

        Reach(Right, Raised);
        Wait(0.7f);
        var skin = can.Colliders[0];
        var palm = Right.PhysicsPoser!.Palm!.Position;
        Assert.InRange(Vector3.Distance(palm, skin.ClosestPoint(palm)), 0, 0.012f);
        // The first finger is left out. For the others the lower bound asks for a gap of 3
        // millimetres and the upper one allows 30, so the fingers are closed round the can but not
        // sunk into it.
        Assert.All(model.Hand.Fingers.Skip(1), finger =>
            Assert.InRange(Vector3.Distance(finger.Tip!.Position, skin.ClosestPoint(finger.Tip.Position)), 0.003f, 0.03f));

        // The point exists for this one grab only. It is kept here to see that it is gone after
        // the release.
        var point = Right.PosableGrabPoint!;
        Squeeze(Right, squeezes: false);
        Wait(0.1f);
        Assert.False(point.Exists());
    }

    [Fact]
    public void AThingTurnsRoundInTheHandToItsNextGrabPoint()
    {
        var torch = Place("Torch", OnTable, grabPoint: Pose.Identity);
        // Stays inactive until the hand poser is attached, so that the grab point starts with its
        // pose already there.
        var next = torch.Object.Find("GrabPoints")!.Child("Other end").Inactive().At(0, 0.05f, 0).Turned(0, roll: 180);
        next.Add(new PLMHandPoser { PrimaryPose = torch.GrabPointsMeta[0].HandPoser!.PrimaryPose });
        var other = next.Add<PLMPosableGrabPoint>();
        next.SetActive(true);
        torch.Object.Add(new PLMGrabPointSwapper { GrabPoints = [torch.GrabPointsMeta[0], other], RotateAxis = [PLMAxis.Z, PLMAxis.Z] });
        Take(Right, torch);
        Reach(Right, Raised);

        // Two presses, there and back. A tenth of a second in, the turn is under way and the hand
        // may not let go; 0.6 seconds later it is done.
        foreach (var expected in new[] { other, torch.GrabPointsMeta[0] })
        {
            Device(Right).Primary.Write(1f);
            Wait(0.1f);
            Assert.False(Right.CanRelease);
            Device(Right).Primary.Write(0f);
            Wait(0.6f);
            Assert.Equal(expected, Right.PosableGrabPoint);
            Assert.True(Right.CanRelease);
            AssertNear(Right.CachedWorldPosition, expected.GetPoseWorldPosition(PLMHandSide.Right), 0.005f);
            Assert.InRange(Quaternion.Angle(Right.CachedWorldRotation, expected.GetPoseWorldRotation(PLMHandSide.Right)), 0, 2);
        }
    }
}
