namespace Verdane.Engine.Animation;

/// <summary>Replaces its subject's pose with a source's, or with one given in world space.</summary>
public sealed class OverrideRule : BoneRule
{
    /// <summary>What is moved; unless set, this object.</summary>
    public Transform Subject { get => field ?? Transform; set; }

    public Transform? Source { get; set; }

    /// <summary>Used while there is no source. With neither, the subject is left alone.</summary>
    public Pose? Pose { get; set; }

    public float PositionWeight { get; set; } = 1;

    public float RotationWeight { get; set; } = 1;

    internal override void Apply(float weight, PoseJournal journal)
    {
        if ((Source.OrNull()?.Pose ?? Pose) is { } pose)
            journal.Pull(Subject, pose, weight * PositionWeight, weight * RotationWeight);
    }
}
