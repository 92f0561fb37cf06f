/*
 * Loads the practice yard as a scene of its own and tries what stands in it, from guns and figures
 * to the door. The constructor lays the ground, defines and loads the scene, and lets it settle
 * for a second before a test starts. One long test goes from station to station in the same yard,
 * so what an earlier step moved stays moved. Turn works on bodies, and Press works the buttons by
 * name.
 */
using Verdane.Content.FrontEnds.Vr;
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public sealed class PracticeYardTests : EngineTest
{
    public PracticeYardTests()
    {
        // The collider's top is 1 m below the centre of the yard, as its own centre is 1.5 m down
        // and it is 1 m thick.
        new SceneObject("Ground").At(PracticeYard.Center).Add(new BoxCollider { Size = new(80, 1, 80), Center = Vector3.Down * 1.5f });
        Stage.Define(new SceneDefinition("Yard", scene => PracticeYard.Add(new SceneDraft(scene, SceneName.Verdane, FrontEnd.Of(BuildKind.Vr)))));
        // Additive, so that the ground made above stays when the yard arrives.
        Stage.LoadNow("Yard", SceneLoadMode.Additive);
        Run(1);
    }

    [Fact]
    public void EverythingInItWorks()
    {
        var guns = Stage.FindAll<PLMRayCastGun>();
        Assert.Equal(3, guns.Count);
        Assert.All(guns, gun => Assert.True(gun.Ammo is { HasAmmo: true }));

        // What is shot falls, and the lever raises it again.
        var figure = Stage.FindAll<HingeJoint>().First(hinge => hinge.Object.Name == "Figure");
        Assert.Equal(0, figure.Angle, 5f);
        // Deals the damage directly, with the first gun as its source, so no aim or flight of a
        // shot is involved.
        figure.Require<PLMDamageHandlerBase>()
            .HandleDamageProvider(guns[0], figure.Transform.Position + Vector3.Up * 0.9f, -figure.Transform.Forward);
        Run(2);
        Assert.Equal(-85, figure.Angle, 3f);
        var lever = Stage.Find<PLMLever>()!;
        // Pulls the lever for 0.6 s and lets go. The figure must stand up again and the lever must
        // return to 0 by itself.
        Turn(lever.Require<Body>(), lever.Transform.Right * 40, 0.6f);
        Run(2);
        Assert.Equal(0, figure.Angle, 5f);
        Assert.Equal(0, lever.Require<HingeJoint>().Angle, 3f);

        var carriage = Stage.FindAll<PLMDamageHandler>().First(handler => handler.Object.Name == "Carriage");
        var start = carriage.Transform.Position;
        // Raises the dial's event for step 3 without turning the dial, so this tests what the
        // carriage does with it.
        Stage.Find<PLMDial>()!.DialStepChanged.Raise(3);
        Run(5);
        Assert.Equal(7.2f, Vector3.Distance(start, carriage.Transform.Position), 0.1f);

        Stage.FindAll<PLMDestructible>()[0].Destroy();
        Run(0.1f);
        Assert.Equal(2, Stage.FindAll<PLMDestructible>().Count);
        // Three crates were there and one was destroyed; the button must bring the number back to
        // three.
        Press("Crates");
        Assert.Equal(3, Stage.FindAll<PLMDestructible>().Count);

        var knife = Stage.Find<PLMStabber>()!;
        var home = knife.Transform.Position;
        // Freed from whatever holds it, so that it can be lifted away and left to fall before Tidy
        // has to bring it home.
        knife.Require<PLMGrabbable>().ForceRelease();
        knife.Transform.Position += Vector3.Up * 3;
        Run(0.5f);
        Press("Tidy");
        AssertNear(home, knife.Transform.Position, 0.1f);

        var door = Stage.Find<PLMPhysicsDoor>()!;
        // Without the handle the door stays within a degree. The same torque opens it in the loop
        // below, where the handle is twisted too, and the angle is negative because the torque
        // points down.
        Turn(door.Rigidbody, Vector3.Down * 30, 0.5f);
        Assert.InRange(door.Tracker.UnsignedAngle, 0, 1);
        var handle = door.DoorKnob!;
        for (var step = 0; step < 60; step++)
        {
            handle.Rigidbody.Twist(handle.Transform.Forward * 4);
            Turn(door.Rigidbody, Vector3.Down * 30, 0.02f);
        }

        Assert.InRange(door.Tracker.Angle, -111, -30);
    }

    [Fact]
    public void OnlyAFingerPressesAButton()
    {
        var button = Stage.Find<PLMPhysicsButton>()!;
        var presses = 0;
        button.ButtonDown.Add(_ => presses++);
        // The same weight falls twice from 8 cm, which takes about 0.13 s of the 0.4 s it is
        // given. Only its layer differs, so the layer decides whether the button goes down.
        Drop(VrLayers.Hand);
        Assert.Equal(0, presses);
        Drop(VrLayers.Finger);
        Assert.Equal(1, presses);

        void Drop(int layer)
        {
            var weight = new SceneObject("Weight") { Layer = layer }.At(button.Transform.Position + Vector3.Up * 0.08f);
            weight.Add(new SphereCollider { Radius = 0.012f });
            weight.Add(new Body { Mass = 5 });
            Run(0.4f);
        }
    }

    private void Turn(Body body, Vector3 torque, float seconds)
    {
        for (var until = Time.Now + seconds; Time.Now < until; Step())
            body.Twist(torque);
    }

    private void Press(string button)
    {
        // The name is that of the cap's parent, and First throws if no button has it. Three steps
        // give the flag time to become a press and the press time to act.
        Stage.FindAll<PLMPhysicsButton>().First(cap => cap.Object.Parent!.Name == button).InvokeButtonDown = true;
        Step(3);
    }
}
