namespace Verdane.Engine.Animation;

/// <summary>Bends an arm, a leg or a finger at its middle joint so that its tip reaches a target.</summary>
public sealed class LimbRule : BoneRule
{
    public required Transform Root { get; set; }

    public required Transform Middle { get; set; }

    public required Transform Tip { get; set; }

    public Transform? Target { get; set; }

    /// <summary>What the middle joint bends towards. Without one it bends the way it does already.</summary>
    public Transform? Hint { get; set; }

    internal override void Apply(float weight, PoseJournal journal)
    {
        if (Target.Exists())
        {
            new TwoBoneSolver(Root, Middle, Tip).Reach(
                Vector3.Mix(Tip.Position, Target.Position, weight), Hint.OrNull()?.Position, Root.Up, journal);
        }
    }
}
