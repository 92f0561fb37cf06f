/*
 * Checks when trigger zones send enter, stay and exit. A round zone of radius 2 at the origin
 * carries a TouchRecorder, and the tests move, resize, switch or relayer the colliders, let
 * physics steps pass and compare what was heard. Changes only show after a step, so Simulate has
 * to follow each of them.
 */
namespace Verdane.Engine.Tests.Physics;

public sealed class TriggerTests : PhysicsTest
{
    private readonly SphereCollider zone;
    private readonly TouchRecorder recorder;

    public TriggerTests()
    {
        zone = new SceneObject("Zone").Add(new SphereCollider { Radius = 2, IsTrigger = true });
        // The recorder is disabled and still expected to hear, so messages do not depend on a
        // component being enabled.
        recorder = zone.Object.Add(new TouchRecorder { Enabled = false });
    }

    [Theory]
    [InlineData("bone")]
    [InlineData("kinematic")]
    [InlineData("simulated")]
    [InlineData("character")]
    [InlineData("trigger")]
    public void BothSidesHearAVisitOnce(string kind)
    {
        var visitor = new SceneObject("Visitor").At(-5, 0, 0);
        var part = kind == "character" ? visitor : visitor.Child("Part");
        part.Add<Collider>(kind == "character" ? new CharacterCapsule() : new BoxCollider { IsTrigger = kind == "trigger" });
        var hasBody = kind is "kinematic" or "simulated";
        if (hasBody)
            visitor.Add(new Body { IsKinematic = kind == "kinematic", HasGravity = false });
        // With a body on the parent, the body's object hears for the collider on its child.
        // Otherwise the collider's own object does.
        var visitorsRecorder = (hasBody ? visitor : part).Add<TouchRecorder>();
        // Its top at -1.7 reaches into the zone, but two things that stand still must not add
        // messages.
        Block(Vector3.Down * 2.2f, Vector3.One);

        for (var step = 0; step < 100; step++)
        {
            visitor.Transform.Position += Vector3.Right * 0.1f;
            Simulate();
        }

        Assert.Equal(["enter", "exit"], recorder.Heard);
        Assert.Equal(["enter", "exit"], visitorsRecorder.Heard);
        // The visitor goes from -5 to 5 in steps of 0.1. It overlaps over about 5 m, the zone's 4
        // plus its own 1, which is some 50 steps.
        Assert.InRange(recorder.Stays, 48, 51);
    }

    [Fact]
    public void SwitchingOffSendsNoExitAndSwitchingOnEntersAgain()
    {
        var visitor = Ball(Vector3.Zero);
        visitor.IsKinematic = true;
        Action[] changes =
        [
            () => { },
            () => zone.Enabled = false,
            () => zone.Enabled = true,
            () => visitor.Object.SetActive(false),
            () => visitor.Object.SetActive(true),
            () => visitor.IsKinematic = false,
            () => visitor.Object.Destroy(),
        ];
        foreach (var change in changes)
        {
            change();
            Simulate(2);
        }

        // The enters come from the first overlap and from switching the zone and then the visitor
        // on again. Ceasing to be kinematic inside the zone is no new visit, and neither switching
        // off nor destroying sends an exit.
        Assert.Equal(["enter", "enter", "enter"], recorder.Heard);
    }

    [Fact]
    public void ATeleportLeavesOneZoneBeforeItEntersTheNext()
    {
        var next = new SceneObject("Next").At(50, 0, 0).Add(new SphereCollider { Radius = 2, IsTrigger = true });
        var visitor = Ball(Vector3.Zero);
        visitor.IsKinematic = true;
        var heard = visitor.Object.Add<TouchRecorder>().Heard;
        Simulate();
        visitor.Transform.Position = next.Transform.Position;
        Simulate();
        Assert.Equal(["enter", "exit", "enter"], heard);
    }

    [Fact]
    public void SizeLayersAndIgnoringApplyToWhatStandsStill()
    {
        // A zone of radius 2 does not reach x 5. Later changes undo one another in turn: the pair
        // is ignored in one order and restored in the other, and layer 4 escapes the ban on layers
        // 0 and 3.
        var visitor = new SceneObject("Visitor").At(5, 0, 0).OnLayer(3).Add<CharacterCapsule>();
        (Action Change, string Heard)[] changes =
        [
            (() => zone.Radius = 6, "enter"),
            (() => PhysicsWorld.IgnorePair(zone, visitor), "exit"),
            (() => PhysicsWorld.IgnorePair(visitor, zone, false), "enter"),
            (() => PhysicsWorld.SetLayersCollide(0, 3, false), "exit"),
            (() => visitor.Object.Layer = 4, "enter"),
        ];
        foreach (var (change, heard) in changes)
        {
            Simulate();
            recorder.Heard.Clear();
            change();
            Simulate();
            Assert.Equal([heard], recorder.Heard);
        }
    }

    [Fact]
    public void APickupThatSwitchesItselfOffIsTakenOnce()
    {
        // Both balls are inside from the first step. The first message switches the zone off,
        // which must hold back the second one.
        recorder.Entered = _ => zone.Object.SetActive(false);
        Ball(Vector3.Left);
        Ball(Vector3.Right);
        Simulate(3);
        Assert.Equal(["enter"], recorder.Heard);
    }
}
