/*
 * Checks the player's running direction and the placing of the camera behind its target. Both
 * tests drive the components by hand, calling Move or UpdateCam between engine steps, so the
 * results depend on that order.
 */
namespace Verdane.Game.Tests.Player;

public sealed class OverTheShoulderTests : EngineTest
{
    [Fact]
    public void ARunTurnsTheBodyIntoItsDirectionAndEndsWithoutInput()
    {
        var body = new SceneObject("Body");
        body.Add(new CharacterCapsule());
        var movement = body.Add(new PlayerMovement { upgradeStrategy = PlayerBalance.Stats });
        for (var i = 0; i < 6; i++)
        {
            movement.Move(Vector2.Normalize(Vector2.One));
            Step();
        }

        Assert.Equal((true, 0), (movement.IsRunningForward, movement.AngleFromCameraForward));
        // Equal input to the right and forward means a heading of 45 degrees.
        Assert.Equal(45, body.Transform.Euler.Y, 0.1f);
        Run(0.5f);
        Assert.Equal(0, movement.MoveMagnitude);
    }

    [Fact]
    public void AWallPullsTheCameraInAndAnEffectLastsOneFrame()
    {
        var rig = new SceneObject("Rig");
        var camera = rig.Child("Camera").Add(new Camera());
        var view = rig.Add(new TPPCameraBehavior { offsetToTarget = new(0, 0, -2) });
        view.SetCam(camera, new SceneObject("Target").Transform);

        view.AddEffectToCamera(Vector3.Up, null);
        view.UpdateCam();
        AssertNear(new(0, 1, -2), camera.Transform.LocalPosition);

        new SceneObject("Wall").At(0, 0, -2).Add(new BoxCollider { Size = new(9, 9, 1) });
        Step();
        view.UpdateCam();
        // The wall's near face is at -2 + 0.5 = -1.5, and the camera stops 0.4 before it. Its
        // height is 0 again because the first UpdateCam used up the effect.
        AssertNear(new(0, 0, -1.1f), camera.Transform.LocalPosition);
    }
}
