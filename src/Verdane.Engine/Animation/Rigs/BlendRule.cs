namespace Verdane.Engine.Animation;

/// <summary>Holds its subject between two transforms.</summary>
public sealed class BlendRule : BoneRule
{
    /// <summary>What is moved; unless set, this object.</summary>
    public Transform Subject { get => field ?? Transform; set; }

    public Transform? From { get; set; }

    public Transform? To { get; set; }

    /// <summary>0 at <see cref="From"/>, 1 at <see cref="To"/>.</summary>
    public float PositionShare { get; set; }

    public float RotationShare { get; set; }

    internal override void Apply(float weight, PoseJournal journal)
    {
        if (From.Exists() && To.Exists())
        {
            var position = Vector3.Mix(From.Position, To.Position, PositionShare);
            journal.Pull(Subject, new Pose(position, Quaternion.Mix(From.Rotation, To.Rotation, RotationShare)), weight, weight);
        }
    }
}
