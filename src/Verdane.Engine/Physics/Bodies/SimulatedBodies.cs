namespace Verdane.Engine.Physics;

/// <summary>Takes the bodies that the solver moves, and the joints on them, through each stage of a step.</summary>
internal sealed class SimulatedBodies
{
    // To sweep a large heap as often as a few things takes several times as long as everything else about it.
    private const int MostSwept = 150;

    // Each finds what the bodies would meet once the one before has turned them aside.
    private const int UsualSweeps = 4;

    private readonly Roster<BodyMotion> all = new();
    private readonly List<BodyMotion> toWrite = [];
    private readonly List<Joint> joints = [];
    private int continuous;

    /// <summary>True while the solver's results, rather than the game, are what moves transforms.</summary>
    public bool IsWritingPoses { get; private set; }

    public int StepCount { get; private set; }

    public bool IsEmpty => all.Members.IsEmpty;

    public void Add(BodyMotion motion) => all.Add(motion);

    public void Remove(BodyMotion motion) => all.Remove(motion);

    public void QueueWrite(BodyMotion motion) => toWrite.Add(motion);

    public void TakeEdits(float step)
    {
        joints.Clear();
        foreach (var motion in all.Members)
        {
            motion.TakeEdits();
            foreach (var joint in motion.Body.Joints)
            {
                // A joint between two simulated bodies is listed by both.
                if (joint.Body == motion.Body || !joint.Body.Motion.IsSimulated)
                    joints.Add(joint);
            }
        }

        foreach (var joint in joints)
            joint.PrepareStep(step);
    }

    public SolverEffort PrepareStep(float step)
    {
        var (iterations, hasJoints) = (SolverWorld.UsualIterations, false);
        var sweepsSlow = continuous <= MostSwept;
        var swept = 0;
        continuous = 0;
        foreach (var motion in all.Members)
        {
            motion.PrepareStep(step, sweepsSlow);
            continuous += motion.Body.IsContinuous ? 1 : 0;
            if (!motion.Rigid!.IsActive)
                continue;
            swept += motion.Rigid.EnableCcd && motion.Body.Joints.Count == 0 ? 1 : 0;
            iterations = Math.Max(iterations, motion.Body.SolverIterations);
            hasJoints |= motion.Body.Joints.Count > 0;
        }

        return new SolverEffort(iterations, hasJoints, swept <= MostSwept ? UsualSweeps : 1);
    }

    public void ApplyForces(float step)
    {
        foreach (var motion in all.Members)
            motion.ApplyForces(step);
    }

    public void FinishStep()
    {
        foreach (var joint in joints)
            joint.Project();

        StepCount++;
        foreach (var motion in all.Members)
            motion.FinishStep();
        WritePoses();
    }

    public void BreakOverloadedJoints()
    {
        foreach (var joint in joints)
            joint.BreakIfOverloaded();
    }

    public void ShowInterpolated(float blend)
    {
        foreach (var motion in all.Members)
            motion.ShowInterpolated(blend);
        if (toWrite.Count > 0)
            WritePoses();
    }

    private void WritePoses()
    {
        // The list grows when writing a body disturbs one below it.
        IsWritingPoses = true;
        for (var index = 0; index < toWrite.Count; index++)
            toWrite[index].Write();
        IsWritingPoses = false;
        toWrite.Clear();
        PhysicsSystem.Current.Colliders.Refresh();
    }
}
