namespace Verdane.Engine.Animation;

/// <summary>Layers of states and the ways between them. Shared by all its players; finish the layers before making it.</summary>
public sealed class MotionGraph
{
    private readonly Dictionary<MotionClip, MotionClip> replacements;
    private readonly Dictionary<MotionState, Type[]> watcherTypes;

    public MotionGraph(string name, params MotionLayer[] layers)
        : this(name, layers, [])
    {
    }

    private MotionGraph(string name, MotionLayer[] layers, Dictionary<MotionClip, MotionClip> replacements)
    {
        Name = name;
        Layers = layers;
        this.replacements = replacements;
        Validate();
        Clips = [.. States.SelectMany(state => state.Motion?.Clips ?? []).Select(Resolve).Distinct()];
        Channels = new ChannelTable(Clips, layers);
        watcherTypes = States.ToDictionary(
            state => state,
            state => state.Lineage.SelectMany(node => node.Watchers).Select(kind => kind.Type).Distinct().ToArray());
    }

    public string Name { get; }

    public IReadOnlyList<MotionClip> Clips { get; }

    public IEnumerable<MotionState> States => Nodes.OfType<MotionState>();

    /// <summary>The names of all events that its clips raise.</summary>
    public IEnumerable<string> EventNames => Clips.SelectMany(clip => clip.Events).Select(clipEvent => clipEvent.Name).Distinct();

    /// <summary>All parameters that its transitions, blends and speeds read.</summary>
    public IEnumerable<MotionParameter> Parameters => Nodes.SelectMany(ParametersOf).DistinctBy(parameter => parameter.Name);

    internal MotionLayer[] Layers { get; }

    internal ChannelTable Channels { get; }

    internal WatcherKind[] WatcherKinds => field ??= [.. Nodes.SelectMany(node => node.Watchers).DistinctBy(kind => kind.Type)];

    private IEnumerable<MotionNode> Nodes => Layers.SelectMany(layer => layer.Nodes);

    /// <summary>A graph that only plays one motion.</summary>
    public static MotionGraph Of(Motion motion)
    {
        var name = motion.Clips.First().Name;
        var layer = new MotionLayer("Base");
        layer.State(name, motion);
        return new MotionGraph(name, layer);
    }

    /// <summary>This graph with some clips replaced. A player swapping between variants carries on where it was.</summary>
    public MotionGraph Variant(string name, params (MotionClip Original, MotionClip Replacement)[] clips)
    {
        var all = new Dictionary<MotionClip, MotionClip>(replacements);
        foreach (var (original, replacement) in clips)
            all[original] = replacement;

        return new MotionGraph(name, Layers, all);
    }

    public override string ToString() => Name;

    internal MotionClip Resolve(MotionClip clip) => replacements.Count > 0 && replacements.TryGetValue(clip, out var other) ? other : clip;

    /// <summary>The watchers of a state and of the groups around it.</summary>
    internal Type[] WatcherTypesOf(MotionState state) => watcherTypes[state];

    private static IEnumerable<MotionParameter> ParametersOf(MotionNode node)
    {
        var transitions = node.Transitions.Concat((node as MotionGroup)?.Entries ?? []);
        var guards = transitions.SelectMany(transition => transition.Conditions).Select(condition => condition.Parameter);
        var state = node as MotionState;
        return guards.Concat(state?.Motion?.Parameters ?? []).Append(state?.SpeedParameter).OfType<MotionParameter>();
    }

    private void Validate()
    {
        foreach (var node in Nodes)
        {
            if (node is MotionGroup { IsEmpty: true })
                throw new ArgumentException($"{node} of {Name} has no states.");

            if (node.Transitions.Find(transition => !transition.Target.IsWithin(node.Lineage[0])) is { } stray)
                throw new ArgumentException($"{node} of {Name} leads to {stray.Target}, in another layer.");
        }
    }
}
