/*
 * Pulls a can from across the room into the right hand, once to the end and once broken off in
 * flight. AddForceGrabber equips the hand; squeezing then starts the pull, and the can passes from
 * a forced grab to an ordinary one when it arrives.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public class ForceGrabTests : HandBench
{
    private static readonly Vector3 FarAway = new(0.4f, 0.06f, 3);
    private static readonly Vector3 Ready = new(0.15f, 1.3f, 0.2f);

    [Theory]
    [InlineData(PLMForceGrabMode.ForcePull, 0.6f)]
    [InlineData(PLMForceGrabMode.GravityGloves, 1.3f)]
    public void AFarThingFliesIntoTheHand(PLMForceGrabMode style, float seconds)
    {
        var can = Place("Can", FarAway, grabPoint: new Pose(Vector3.Zero, 70));
        AddForceGrabber(style);
        Reach(Right, Ready);
        Wait(0.3f);
        Squeeze(Right);
        Assert.True(can.IsBeingForcedGrabbed);
        // Gravity gloves get 1.3 s and the straight pull 0.6 s to bring the can in.
        Wait(seconds);
        Assert.Equal(can, Right.GrabbedTarget);
        Wait(0.5f);
        AssertNear(Right.CachedWorldPosition, can.Transform.Position, 0.01f);
        // The can must also turn in the hand until its grab point matches the hand's rotation.
        Assert.InRange(Quaternion.Angle(Right.CachedWorldRotation, can.GrabPointsMeta[0].GetPoseWorldRotation(PLMHandSide.Right)), 0, 3);

        Squeeze(Right, squeezes: false);
        Wait(1);
        Assert.False(can.IsBeingHeld);
        Assert.InRange(can.Transform.Position.Y, 0, 1);
    }

    [Fact]
    public void AThingDropsWhenThePlayerLetsGoEarly()
    {
        var can = Place("Can", FarAway);
        AddForceGrabber(PLMForceGrabMode.ForcePull);
        Reach(Right, Ready);
        Wait(0.3f);
        Squeeze(Right);
        // Opened straight after the squeeze, so the can is still on its way. It must lose its pull
        // and get its gravity back.
        Device(Right).Grip.Write(0f);
        RunUntil(() => !can.IsBeingHeld, timeout: 0.2f);
        Assert.InRange(can.Rigidbody!.Velocity.Length(), 0, 1.2f);
        Assert.True(can.Rigidbody.HasGravity);
        Wait(1.5f);
        Assert.InRange(can.Transform.Position.Y, 0.03f, 0.08f);
    }

    private void AddForceGrabber(PLMForceGrabMode style)
    {
        var owner = Right.Object.Child("Far reach");
        owner.SetActive(false);
        // The can lies about 3.1 from Ready, inside both this radius of 4 and the bag's limit of
        // 5.
        owner.Add(new SphereCollider { Radius = 4, IsTrigger = true });
        owner.Add(new PLMForceGrabber
        {
            HandGrabber = Right, GrabStyle = style, GrabBag = owner.Add(new PLMTriggerGrabbableBag { MaxDistanceAllowed = 5 }),
        });
        owner.SetActive(true);
    }
}
