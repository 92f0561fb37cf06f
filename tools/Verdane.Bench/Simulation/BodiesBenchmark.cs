using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Verdane.Bench;

/// <summary>What our components add to the solver: 500 awake crates, stacked and jostled, against the same in bare Jitter.</summary>
internal sealed class BodiesBenchmark : IBenchmark
{
    private const int Count = 500;
    private const int Rounds = 20;

    private static readonly Vector3 FloorSize = new(100, 1, 100);

    public string Name => "simulation";

    public void Run()
    {
        using var host = Measure.NewHost();
        using var world = new World { AllowDeactivation = false };
        var ours = BuildOurs(host);
        var bare = BuildBare(world);
        Measure.WarmUp(ours + bare, seconds: 3);

        // Taken in turns, so that whatever else the machine is doing weighs on both alike.
        var rounds = Enumerable.Range(0, Rounds).Select(_ => (Ours: Measure.MedianMs(ours, 20), Bare: Measure.MedianMs(bare, 20)));
        var middle = rounds.OrderBy(round => round.Ours / round.Bare).ElementAt(Rounds / 2);
        Measure.Report("physics_ms", middle.Ours);
        Measure.Report("physics_ratio", middle.Ours / middle.Bare);
        Measure.WarmUp(ours);
        Measure.Report("physics_alloc_bytes_per_frame", Measure.BytesPerRun(ours));
    }

    private static Vector3 PlaceOf(int crate) => new(crate / 2 % 16 * 3 - 24, crate % 2 + 1, crate / 32 * 3 - 24);

    /// <summary>Gravity that leans this way and that, enough to slide the stacks about.</summary>
    private static Vector3 GravityAt(int step) => new(MathF.Cos(step / 20f) * 3.5f, -9.81f, 0);

    private static Action BuildOurs(EngineHost host)
    {
        Time.PhysicsStep = Measure.Frame;
        var material = new SurfaceMaterial { Friction = 0.2f };
        new SceneObject("Floor").Add(new BoxCollider { Size = FloorSize, Material = material });
        for (var crate = 0; crate < Count; crate++)
        {
            var thing = new SceneObject("Crate").At(PlaceOf(crate));
            thing.Add(new BoxCollider { Material = material });
            thing.Add(new Body { SleepSpeed = 0 });
        }

        var step = 0;
        return () =>
        {
            PhysicsWorld.Gravity = GravityAt(step++);
            host.Step(Measure.Frame);
        };
    }

    private static Action BuildBare(World world)
    {
        var floor = world.CreateRigidBody();
        floor.AddShape(new BoxShape(FloorSize));
        floor.MotionType = MotionType.Static;
        for (var crate = 0; crate < Count; crate++)
        {
            var body = world.CreateRigidBody();
            body.Position = PlaceOf(crate);
            body.Damping = (0, 0.001f);
            body.AddShape(new BoxShape(JVector.One));
        }

        var step = 0;
        return () =>
        {
            world.Gravity = GravityAt(step++);
            world.Step(Measure.Frame, multiThread: false);
        };
    }
}
