namespace Verdane.Engine.Animation;

/// <summary>Keeps its subject where its sources are.</summary>
public sealed class PositionRule : SourcedRule
{
    /// <summary>In world space.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>1 for each world axis that follows, 0 for each that is left alone.</summary>
    public Vector3 Axes { get; set; } = Vector3.One;

    private protected override void Follow(Pose source, float weight, PoseJournal journal) =>
        journal.Move(Subject, Vector3.Lerp(Subject.Position, source.Position + Offset, Axes * weight));
}
