namespace Verdane.Engine.Animation;

/// <summary>A rule that moves one transform by the weighted mean of its sources.</summary>
public abstract class SourcedRule : BoneRule
{
    /// <summary>What is moved; unless set, this object.</summary>
    public Transform Subject { get => field ?? Transform; set; }

    public List<RuleSource> Sources { get; } = [];

    internal sealed override void Apply(float weight, PoseJournal journal)
    {
        var mean = Pose.Identity;
        var total = 0f;
        foreach (var source in Sources)
        {
            if (source.Transform.Exists() && source.Weight > 0)
            {
                total += source.Weight;
                mean = Pose.Mix(mean, source.Transform.Pose, source.Weight / total);
            }
        }

        if (total > 0)
            Follow(mean, weight * MathF.Min(1, total), journal);
    }

    private protected abstract void Follow(Pose source, float weight, PoseJournal journal);
}
