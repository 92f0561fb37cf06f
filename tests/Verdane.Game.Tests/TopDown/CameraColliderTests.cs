/*
 * Checks how CustomCameraCollider shifts the offset of a FollowCamera that frames a player through
 * a target group. The constructor builds the scene and takes one step, so a test starts from the
 * settled offset of 13 up and 9 back. A test then adds a box, lets time run and reads view.Offset.
 */
using Verdane.Game.TopDown;

namespace Verdane.Game.Tests.TopDown;

public sealed class CameraColliderTests : EngineTest
{
    private readonly SceneObject player;
    private readonly FollowCamera view;

    public CameraColliderTests()
    {
        player = new SceneObject("Player");
        var group = new SceneObject("Framed").Add(new TargetGroup());
        group.Add(player.Transform, 1);
        view = new SceneObject("Camera").Add(new FollowCamera { Group = group, Offset = new(0, 13, -9) });
        view.Object.Add(new CustomCameraCollider
        {
            body = view,
            collisionMask = LayerMask.All,
            tagsToAvoid = [GameTags.Untagged],
            detectionDistance = 9,
            toleranceRadius = 1,
            adjustmentSpeed = 2,
            returnSpeed = 1,
            zOffsetLimit = -3,
            smoothnessMultiplier = 6,
        });
        Step();
    }

    [Fact]
    public void ItRisesOutOfATowerRestsAboveItAndReturns()
    {
        // Centred at height 8 and 16 tall, the box reaches from 0 to 16 and from -11 to -3 in
        // depth, so it encloses the camera at (0, 13, -9).
        var tower = new SceneObject("Tower").At(0, 8, -7);
        tower.Add(new BoxCollider { Size = new(8, 16, 8) });
        Run(4);
        var raised = view.Offset;
        Assert.InRange(raised.Z, -6, -3);
        // Height and depth change by the same amount: with Z at -5, Y must be 17, since 17 + 5 is
        // still 22.
        Assert.Equal(13 + 9, raised.Y - raised.Z, 0.01f);

        // Half a step to and fro moves nothing.
        player.Transform.Position = new(0, 0, 0.4f);
        Run(2);
        Assert.Equal(raised.Z, view.Offset.Z, 0.1f);

        // Half a turn carries the camera to the far side of the player, clear of the tower, so the
        // offset can ease back.
        view.Orbit = 180;
        Run(8);
        Assert.Equal(-9, view.Offset.Z, 0.1f);
    }

    [Fact]
    public void WhatIsLowerThanTheCameraLeavesItAlone()
    {
        // The roof is at 5, well under the camera at 13. The comparison has no tolerance, as the
        // offset must not move at all.
        new SceneObject("House").At(0, 2.5f, -5).Add(new BoxCollider { Size = new(8, 5, 8) });
        Run(2);
        Assert.Equal(-9, view.Offset.Z);
    }
}
