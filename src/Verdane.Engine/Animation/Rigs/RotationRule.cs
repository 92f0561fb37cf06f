namespace Verdane.Engine.Animation;

/// <summary>Keeps its subject turned as its sources are.</summary>
public sealed class RotationRule : SourcedRule
{
    public Quaternion Offset { get; set; } = Quaternion.Identity;

    /// <summary>1 for each Euler angle that follows, 0 for each that is left alone.</summary>
    public Vector3 Axes { get; set; } = Vector3.One;

    private protected override void Follow(Pose source, float weight, PoseJournal journal)
    {
        var rotation = source.Rotation * Offset;
        if (Axes != Vector3.One)
            rotation = Quaternion.FromEuler(Vector3.Lerp(Subject.Euler, rotation.Euler, Axes));

        journal.Turn(Subject, Quaternion.Mix(Subject.Rotation, rotation, weight));
    }
}
