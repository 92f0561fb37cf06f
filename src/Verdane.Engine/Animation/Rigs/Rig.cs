namespace Verdane.Engine.Animation;

/// <summary>Weighs the bone rules at and below its object, which run in hierarchy order while it is in a <see cref="RigStack"/>.</summary>
public sealed class Rig : Component
{
    private readonly List<BoneRule> rules = [];
    private bool areRulesKnown;

    public float Weight { get; set; } = 1;

    internal void RulesChanged() => areRulesKnown = false;

    internal void Apply(PoseJournal journal)
    {
        if (!areRulesKnown)
        {
            rules.Clear();
            Object.GetAllInChildren(rules);
            areRulesKnown = true;
        }

        foreach (var rule in rules)
        {
            if (rule.IsLive && rule.Weight > 0 && rule.Rig == this)
                rule.Apply(Scalar.Clamp01(Weight) * Scalar.Clamp01(rule.Weight), journal);
        }
    }
}
