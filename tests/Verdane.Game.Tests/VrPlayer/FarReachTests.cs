/*
 * Tests hands in the headset that reach for things, on the bench that HandBench provides. One test
 * aims the right hand along a row of cans, checks which one is hovered and pulls cans in by
 * squeezing. The other follows an ItemDetector on the left hand while the hand's collisions are
 * switched off and on beside a weapon's grip. Both build their detector under an inactive child
 * and activate it once it is wired.
 */
using Verdane.Game.Pellam;
using Verdane.Game.Tests.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.Tests.VrPlayer;

public class FarReachTests : HandBench
{
    [Fact]
    public void WhatAHandPointsAtComesFromAmongMany()
    {
        // An update looks at four. The last can has its neighbours among the first four.
        float[] row = [-0.7f, -0.45f, -0.2f, 0.05f, 0.3f, 0.55f, 0.8f, -0.95f];
        var cans = row.Select((x, number) => Place($"Can {number}", new(x, 0.06f, 3))).ToList();
        var controller = Right.TrackedController;
        var reach = controller.Object.Child("Far reach").Inactive();
        // The trigger reaches from the hand to 6 in front of it, so the whole row at a distance of
        // 3 lies inside and the pointing has to decide.
        reach.Add(new BoxCollider { Center = new(0, 0, 3), Size = new(5, 5, 6), IsTrigger = true });
        var grabber = reach.Add(new DistanceGrabber
        {
            HandGrabber = Right,
            GrabBag = reach.Add(new DistanceGrabRegion
            {
                RayCastOrigin = controller, handSide = PLMHandSide.Right, LayerMask = Right.RaycastLayermask, MaxDistanceAllowed = 5,
            }),
        });
        reach.SetActive(true);

        var ready = new Vector3(0.15f, 1.3f, 0.2f);
        // Aiming at the first can and then at the last, its neighbour on the left, shows that the
        // hover moves on and does not stick.
        PointAt(cans[0]);
        PointAt(cans[7]);
        Assert.Equal(cans[7], grabber.HoverTarget);

        // Squeezing needs time to bring the can into the hand. The hand then lets go and waits, so
        // that it is empty when it turns to the next can.
        foreach (var can in new[] { cans[2], cans[7] })
        {
            PointAt(can);
            Squeeze(Right);
            Wait(0.7f);
            Assert.Equal(can, Right.GrabbedTarget);
            Squeeze(Right, squeezes: false);
            Wait(0.5f);
        }

        // The hand keeps to one spot and only turns, along the line from that spot to the can.
        void PointAt(PLMGrabbable can)
        {
            Reach(Right, ready, turn: Quaternion.Look(can.Transform.Position - ready));
            Wait(0.5f);
        }
    }

    [Fact]
    public void AHandThatATeleportTookFromAWeaponsGripReachesOutAgain()
    {
        var carried = Left.Object.Child("Detector").Inactive();
        carried.Add(new SphereCollider { Radius = 0.1f, IsTrigger = true });
        var detector = carried.Add(new ItemDetector { hand = Left, inventory = new InventoryController() });
        var isClose = false;
        detector.OnItemCloseUp += close => isClose = close;
        carried.SetActive(true);
        var grip = new SceneObject("Grip").At(Left.Transform.Position);
        grip.Add(new BoxCollider { Size = Vector3.One * 0.05f, IsTrigger = true });
        grip.Add(new WeaponOffHandInteractable());
        Wait(0.1f);
        Assert.True(isClose);

        // This stands for the teleport: the contact ends without the hand or the grip having
        // moved.
        Left.Rigidbody!.DetectsCollisions = false;
        Wait(0.1f);
        // The hand touches the grip again, so the detector meets it a second time. Had it kept the
        // first contact as well, one would remain after the grip moves away and the hand would
        // still count as close.
        Left.Rigidbody.DetectsCollisions = true;
        Wait(0.1f);
        grip.Transform.Position += Vector3.Right;
        Wait(0.1f);
        Assert.False(isClose);
    }
}
