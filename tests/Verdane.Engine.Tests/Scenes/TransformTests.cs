/*
 * Checks the arithmetic of poses: world and local positions under turned and scaled parents, Euler
 * angles, and the handedness of the axes. Results are compared within a tolerance where rounding
 * is expected, and rotations are compared by the angle between them, because different Euler
 * triples can describe the same turn.
 */
namespace Verdane.Engine.Tests.Scenes;

public class TransformTests : EngineTest
{
    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(2, 0.5f, -3)]
    public void ReparentingKeepsTheWorldPose(float x, float y, float z)
    {
        var parent = new SceneObject("Parent").At(5, 1, 2).Turned(70, 20).Scaled(new Vector3(x, y, z));
        var child = new SceneObject("Child").At(1, 2, 3).Turned(30);
        // The parent is moved, turned and, in the second case, unevenly scaled and mirrored, so
        // the local pose must be recomputed for the world pose to stay put.
        child.SetParent(parent);
        AssertNear(new Vector3(1, 2, 3), child.Transform.Position);
        AssertNear(Quaternion.FromYaw(30) * Vector3.Forward, child.Transform.Forward);

        parent.Transform.Position += Vector3.Up;
        AssertNear(new Vector3(1, 3, 3), child.Transform.Position);
    }

    [Fact]
    public void NeitherZeroScaleNorNaNPoisonsAPose()
    {
        var child = new SceneObject("Flat").Scaled(0).Child("Child");
        // Turning a world position into a local one divides by the parent's scale, here zero, and
        // must still give finite numbers.
        child.Transform.Position = Vector3.One;
        child.Transform.LocalPosition = new Vector3(float.NaN);
        AssertError("not finite");
        Assert.True(child.Transform.Position.AllFinite);
    }

    [Theory]
    [InlineData(0, 90, 0)]
    [InlineData(30, 200, 350)]
    [InlineData(300, 10, 45)]
    [InlineData(90, 40, 0)]
    public void EulerAnglesReadBack(float pitch, float yaw, float roll)
    {
        var turn = Quaternion.FromEuler(pitch, yaw, roll);
        Assert.InRange(Quaternion.Angle(turn, Quaternion.FromEuler(turn.Euler)), 0, 0.05f);
        // At a pitch of 90 yaw and roll turn about the same axis, so their split is ambiguous; the
        // yaw that went in, 40, must come back.
        Assert.InRange(Scalar.AngleBetween(yaw, turn.Euler.Y), -0.05f, 0.05f);
        Assert.InRange(Quaternion.Angle(turn, Quaternion.Look(turn * Vector3.Forward, turn * Vector3.Up)), 0, 0.05f);
    }

    [Fact]
    public void TheWorldIsLeftHanded()
    {
        // Fixes the signs: a positive yaw turns forward to the right and a positive pitch turns it
        // down.
        AssertNear(Vector3.Right, Quaternion.FromYaw(90) * Vector3.Forward);
        AssertNear(Vector3.Down, Quaternion.FromEuler(90, 0, 0) * Vector3.Forward);
        Assert.Equal(90, Vector3.SignedAngle(Vector3.Forward, Vector3.Right, Vector3.Up), 3);
        Assert.Equal(Quaternion.Identity, Quaternion.Look(Vector3.Zero));
    }
}
