namespace Verdane.Engine.Animation;

/// <summary>A constraint on bones or other transforms. Under a rig it runs with it, elsewhere by itself, after the rigs.</summary>
public abstract class BoneRule : Component
{
    private readonly PoseJournal ownJournal = new();

    public float Weight { get; set; } = 1;

    internal Rig? Rig { get; private set; }

    internal abstract void Apply(float weight, PoseJournal journal);

    internal void ApplyAlone() => Apply(Scalar.Clamp01(Weight), ownJournal);

    internal void UndoAlone() => ownJournal.Undo();

    protected override void OnEnable()
    {
        Rig = GetInParents<Rig>();
        Rig?.RulesChanged();
        if (Rig is null)
            AnimationSystem.Current.LoneRules.Add(this);
    }

    protected override void OnDisable()
    {
        AnimationSystem.Current.LoneRules.Remove(this);
        ownJournal.Forget();
    }
}
