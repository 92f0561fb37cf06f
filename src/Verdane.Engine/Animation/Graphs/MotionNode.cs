namespace Verdane.Engine.Animation;

/// <summary>A state or a group of states in a <see cref="MotionGraph"/>.</summary>
public abstract class MotionNode
{
    private protected MotionNode(string name, MotionGroup? parent)
    {
        Name = name;
        Parent = parent;
        Path = parent is null ? name : $"{parent.Path}.{name}";
        NameHash = MotionHash.Of(name);
        PathHash = MotionHash.Of(Path);
        Lineage = [.. parent?.Lineage ?? [], this];
    }

    public string Name { get; }

    /// <summary>The names from the layer down to this node, joined with dots.</summary>
    public string Path { get; }

    public int NameHash { get; }

    public int PathHash { get; }

    internal MotionGroup? Parent { get; }

    /// <summary>The layer, the groups in between, and this node.</summary>
    internal MotionNode[] Lineage { get; }

    internal List<MotionTransition> Transitions { get; } = [];

    internal List<WatcherKind> Watchers { get; } = [];

    /// <summary>
    /// Adds a way out; earlier ones win. A group's ways out apply to every state in it, come before the states' own, and
    /// restart what is already playing only for a trigger.
    /// </summary>
    public MotionTransition To(MotionNode target)
    {
        var transition = new MotionTransition(target);
        Transitions.Add(transition);
        return transition;
    }

    public override string ToString() => Path;

    internal bool IsWithin(MotionNode node) => node.Lineage.Length <= Lineage.Length && Lineage[node.Lineage.Length - 1] == node;
}
