namespace Verdane.Engine.Animation;

/// <summary>Points an axis of its subject at its sources.</summary>
public sealed class AimRule : SourcedRule
{
    /// <summary>In the subject's own space.</summary>
    public Vector3 Axis { get; set; } = Vector3.Forward;

    /// <summary>How far it may turn from the animated pose.</summary>
    public float LimitDegrees { get; set; } = 180;

    private protected override void Follow(Pose source, float weight, PoseJournal journal)
    {
        var rotation = Subject.Rotation;
        var aimed = Quaternion.Between(rotation * Axis, source.Position - Subject.Position) * rotation;
        journal.Turn(Subject, Quaternion.Mix(rotation, Quaternion.Approach(rotation, aimed, LimitDegrees), weight));
    }
}
