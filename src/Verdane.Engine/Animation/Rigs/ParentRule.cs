namespace Verdane.Engine.Animation;

/// <summary>Carries its subject as if it were a child of its sources.</summary>
public sealed class ParentRule : SourcedRule
{
    /// <summary>The subject's pose in the space of the sources.</summary>
    public Pose Offset { get; set; } = Pose.Identity;

    private protected override void Follow(Pose source, float weight, PoseJournal journal) =>
        journal.Pull(Subject, source * Offset, weight, weight);
}
