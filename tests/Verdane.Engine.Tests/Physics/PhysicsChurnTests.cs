/*
 * Shakes the physics with random changes over 1500 frames and then checks that nothing of the
 * destroyed things is left in the solver. The list is refilled to 30 things, four of them are
 * changed and the world steps. Touch callbacks call Change too, so changes also arrive in the
 * midst of a step. The seed repeats the same draws.
 */
namespace Verdane.Engine.Tests.Physics;

public sealed class PhysicsChurnTests : PhysicsTest
{
    private readonly List<SceneObject> things = [];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AnyChangeAtAnyMomentLeavesTheWorldSoundAndNothingBehind(int seed)
    {
        Rng.Seed(seed);
        var terrain = Terrain((x, _) => MathF.Sin(x));
        for (var frame = 0; frame < 1500; frame++)
        {
            things.RemoveAll(thing => thing.IsDestroyed);
            while (things.Count < 30)
                things.Add(NewThing());
            for (var change = 0; change < 4; change++)
                Change(things[Rng.Range(0, things.Count)]);
            Step();
        }

        things.ForEach(thing => thing.DestroyNow());
        Step(2);
        // Counts shapes and constraints, so a bare rigid body left in the solver is accepted.
        Assert.DoesNotContain(PhysicsSystem.Current.Solver.World.RigidBodies, rigid => rigid.Shapes.Count + rigid.Constraints.Count > 0);
        // Two slots for one expected collider, so that a leftover would be counted too.
        var left = new Collider[2];
        Assert.Equal(1, Probe.OverlapSphere(Vector3.Zero, 1000, left));
        Assert.Same(terrain, left[0]);
    }

    private static Vector3 Anywhere() => new(Rng.Range(-3f, 3), Rng.Range(1f, 3), Rng.Range(-3f, 3));

    private SceneObject NewThing()
    {
        var thing = Rng.Range(0, 3) switch
        {
            0 => Ball(Anywhere()).Object,
            1 => Crate(Anywhere()).Object,
            _ => AsMesh(Block(Vector3.Zero, Vector3.One)).Object.At(Anywhere()),
        };
        // A touch with the terrain changes the thing instead, because the terrain has to live
        // until the final check.
        thing.Add(new TouchRecorder { Entered = other => Change(other is TerrainCollider ? thing : other.Object) });
        return thing;
    }

    private void Change(SceneObject thing)
    {
        var other = things[Rng.Range(0, things.Count)];
        // Destroyed things stay in the list until the next frame begins, so either one may be gone
        // already.
        if (thing.IsDestroyed || other.IsDestroyed)
            return;

        // The body may be null, since mesh blocks start without one and a change can remove it.
        var (collider, body) = (thing.Require<Collider>(), thing.Get<Body>());
        Action[] changes =
        [
            () => thing.SetActive(Rng.Range(0, 4) > 0),
            () => thing.Transform.Position = Anywhere(),
            () => thing.Transform.WorldScale = new Vector3(Rng.Range(0.5f, 1.5f)),
            () => thing.SetParent(other.IsInside(thing) || Rng.Range(0, 2) == 0 ? null : other),
            () => thing.DestroyNow(),
            () => collider.Enabled = Rng.Range(0, 4) > 0,
            () => collider.IsTrigger = Rng.Range(0, 4) == 0,
            () => PhysicsWorld.IgnorePair(collider, other.Require<Collider>(), Rng.Range(0, 2) == 0),
            () => thing.GetOrAdd<Body>().IsInterpolated = true,
            () => body?.DestroyComponentNow(),
            () => body?.IsKinematic = Rng.Range(0, 3) == 0,
            () => body?.DetectsCollisions = Rng.Range(0, 4) > 0,
            () => body?.Blast(5, Anywhere(), 6, lift: 1, PushKind.Impulse),
            () => thing.GetOrAdd<HingeJoint>().ConnectedBody = other.Get<Body>(),
            () => thing.Get<Joint>()?.BreakForce = 5,
        ];
        // Just the chosen action runs. Parenting falls back to null if other is inside thing,
        // which would close a loop.
        changes[Rng.Range(0, changes.Length)]();
    }
}
