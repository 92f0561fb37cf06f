/*
 * Checks that a distant can is grabbed by pointing at it, though others stand close beside it. The
 * test hangs a trigger region and a DistanceGrabber under the right hand's controller and
 * activates them once they are wired together. It then aims, squeezes and releases for two cans in
 * turn.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.Tests.VrPlayer;

public class FarReachTests : HandBench
{
    [Fact]
    public void WhatAHandPointsAtComesFromAmongMany()
    {
        var cans = Enumerable.Range(0, 10).Select(number => Place($"Can {number}", new(number * 0.25f - 1.1f, 0.06f, 3))).ToList();
        var controller = Right.TrackedController;
        var reach = controller.Object.Child("Far reach").Inactive();
        // The box reaches from 0 to 6 ahead and is 5 wide, so it holds many cans at once and aim
        // has to decide.
        reach.Add(new BoxCollider { Center = new(0, 0, 3), Size = new(5, 5, 6), IsTrigger = true });
        reach.Add(new DistanceGrabber
        {
            HandGrabber = Right,
            GrabBag = reach.Add(new DistanceGrabRegion
            {
                grabOrigin = controller, handSide = PLMHandSide.Right, layerMask = Right.RaycastLayermask, MaxDistanceAllowed = 5,
            }),
        });
        reach.SetActive(true);

        var ready = new Vector3(0.15f, 1.3f, 0.2f);
        foreach (var can in new[] { cans[2], cans[7] })
        {
            Reach(Right, ready, turn: Quaternion.Look(can.Transform.Position - ready));
            Wait(0.5f);
            Squeeze(Right);
            // The can needs time to travel to the hand.
            Wait(0.7f);
            Assert.Equal(can, Right.GrabbedTarget);
            Squeeze(Right, squeezes: false);
            Wait(0.5f);
        }
    }
}
