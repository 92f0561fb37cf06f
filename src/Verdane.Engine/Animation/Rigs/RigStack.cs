namespace Verdane.Engine.Animation;

/// <summary>Applies rigs in order, after all clips have been played and before the late-frame hooks.</summary>
public sealed class RigStack : Component
{
    /// <summary>May be changed at any time.</summary>
    public List<Rig> Rigs { get; } = [];

    internal void Apply(PoseJournal journal)
    {
        foreach (var rig in Rigs)
        {
            if (rig.IsLive && rig.Weight > 0)
                rig.Apply(journal);
        }
    }

    protected override void OnEnable() => AnimationSystem.Current.RigStacks.Add(this);

    protected override void OnDisable() => AnimationSystem.Current.RigStacks.Remove(this);
}
