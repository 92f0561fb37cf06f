namespace Verdane.Engine.Animation;

/// <summary>Keeps its subject where its sources are.</summary>
public sealed class PositionRule : SourcedRule
{
    /// <summary>In world space.</summary>
    public Vector3 Offset { get; set; }

    private protected override void Follow(Pose source, float weight, PoseJournal journal) =>
        journal.Move(Subject, Vector3.Lerp(Subject.Position, source.Position + Offset, weight));
}
