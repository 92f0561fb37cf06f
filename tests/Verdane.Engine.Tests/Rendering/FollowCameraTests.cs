/*
 * Checks that a follow camera keeps its offset from the weighted centre of a target group, trails
 * a short move, cuts straight to a far one, and comes back to rest after a shake or a nudge.
 */
namespace Verdane.Engine.Tests.Rendering;

public class FollowCameraTests : EngineTest
{
    [Fact]
    public void ItFramesTheWeightedCentreTrailsAWalkCutsOnAJumpAndSettlesAfterAShakeOrANudge()
    {
        var walker = new SceneObject("Walker").Transform;
        var group = new SceneObject("Group").Add(new TargetGroup());
        group.Add(walker, weight: 3);
        group.Add(new SceneObject("Pointer").At(4, 0, 0).Transform);
        var camera = new SceneObject("Camera").Add(new FollowCamera { Group = group, Offset = new(0, 10, -5), AimHeight = 0 });
        Step();
        // The weights put the centre at (3 * 0 + 1 * 4) / 4 = 1 on X, and the offset supplies the
        // rest.
        Assert.Equal(new Vector3(1, 10, -5), camera.Transform.Position);

        walker.Position = new(4, 0, 0);
        Step();
        Assert.InRange(camera.Transform.Position.X, 1.001f, 3);

        walker.Position = new(404, 0, 0);
        camera.Shake(Vector3.Up * 0.2f);
        Step();
        // The centre is now (3 * 404 + 4) / 4 = 304, reached in one frame.
        Assert.Equal(304, camera.Transform.Position.X);
        Assert.NotEqual(10, camera.Transform.Position.Y);

        Step(60);
        Assert.Equal(new Vector3(304, 10, -5), camera.Transform.Position);

        camera.Nudge(Vector3.Right, Vector3.Zero);
        Step();
        // A nudge lasts a single frame.
        Assert.Equal(305, camera.Transform.Position.X);
        Step();
        Assert.Equal(304, camera.Transform.Position.X);
    }
}
