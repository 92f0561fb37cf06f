namespace Verdane.Engine.Physics;

/// <summary>
/// Runs physics in the frame. Every collider lives in our own index, which answers queries and triggers. The solver sees only the
/// simulated bodies and stand-ins for what is near them, so the rest of a large world costs it nothing.
/// </summary>
internal sealed class PhysicsSystem : EngineSystem
{
    // The solver is not stable with longer steps.
    private const float LongestStep = 1 / 60f;

    public PhysicsSystem()
    {
        Current = this;
        Spots = new Spots(Colliders, Rules);
        Solver = new SolverWorld(Rules);
        StandIns = new StandIns(Solver, Colliders);
        Contacts = new ContactTracker(Solver);
        Triggers = new TriggerTracker(Colliders, Rules);
    }

    public static PhysicsSystem Current { get; private set; } = null!;

    public CollisionRules Rules { get; } = new();

    public ColliderIndex Colliders { get; } = new();

    public Spots Spots { get; }

    public SimulatedBodies Bodies { get; } = new();

    public List<Wheel> Wheels { get; } = [];

    public Roster<StepBlend> Blends { get; } = new();

    public SolverWorld Solver { get; }

    public StandIns StandIns { get; }

    public ContactTracker Contacts { get; }

    public TriggerTracker Triggers { get; }

    public override void BeginFrame()
    {
        foreach (var blend in Blends.Members)
            blend.Restore();
        Bodies.ShowInterpolated(blend: 1);
    }

    public override void PhysicsStep()
    {
        var step = Time.Delta;
        Colliders.Refresh();
        Bodies.TakeEdits(step);
        foreach (var wheel in Wheels)
            wheel.Roll(step);

        var effort = Bodies.PrepareStep(step);
        StandIns.PrepareStep(step);

        // Even an empty world costs the solver as much as ten thousand frame hooks.
        var parts = Bodies.IsEmpty ? 0 : Math.Max(1, Scalar.Ceiling(step / LongestStep - 0.001f));
        for (var part = 0; part < parts; part++)
        {
            Bodies.ApplyForces(step / parts);
            Solver.Step(step / parts, effort);
        }

        Bodies.FinishStep();
        Triggers.Report();
        Contacts.Report();
        Bodies.BreakOverloadedJoints();
    }

    public override void BeforeFrameHooks()
    {
        foreach (var blend in Blends.Members)
            blend.Show();
        Bodies.ShowInterpolated(Time.PhysicsBlend);
    }

    public override void Dispose() => Solver.Dispose();
}
