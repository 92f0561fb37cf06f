namespace Verdane.Engine.Animation;

/// <summary>
/// Runs one layer for one player. A frame is cut at every timed transition and at the end of every fade, which is what makes
/// events and root motion the same at any frame rate.
/// </summary>
internal sealed class LayerPlayback(MotionPlayer player, MotionGraph graph, int index)
{
    /// <summary>Ends a frame in which the graph's transitions go round in a circle.</summary>
    private const int MostTransitionsInOneFrame = 8;

    /// <summary>Fades that keep interrupting each other never end, and would pile up.</summary>
    private const int MostPlayheads = 6;

    private readonly Stack<Playhead> spare = new([new Playhead(), new Playhead(), new Playhead()]);
    private (MotionNode Target, float Progress)? request;
    private MotionGroup? openGroup;
    private double fadeLeft;

    public MotionGraph Graph { get; set; } = graph;

    public MotionLayer Layer { get; } = graph.Layers[index];

    public float Weight => Layer.Weight;

    /// <summary>Oldest first; the last is the current state.</summary>
    public List<Playhead> Playheads { get; } = new(4);

    public bool IsFading => Playheads.Count > 1;

    /// <summary>How much of the lower layers' root motion this one replaces: none unless its own clips travel.</summary>
    public float RootShare
    {
        get
        {
            var share = 0f;
            foreach (var playhead in Playheads)
            {
                foreach (var (clip, weight) in playhead.Mix)
                    share += clip.Root.IsStill ? 0 : weight * playhead.Weight;
            }

            return Layer.Mask is null ? share * Weight : 0;
        }
    }

    public StateStatus Status => Playheads.Count > 0 ? StatusOf(Playheads[^1]) : new StateStatus(FirstState, index, 0, 0);

    private MotionState FirstState => Layer.Nodes.OfType<MotionState>().First();

    /// <summary>Enters the current state anew, at this progress, with the next advance.</summary>
    public void Seek(float progress) => request = (Status.State, progress);

    /// <summary>Gives the root motion: travel, and yaw in W.</summary>
    public Vector4 Advance(double seconds, Queue<ClipEvent> events)
    {
        foreach (var playhead in Playheads)
            playhead.Refresh(Graph, player.Values);

        if (request is not null || Playheads.Count == 0)
        {
            var (target, progress) = request ?? (Layer, 0);
            request = null;
            Enter(target, progress, 0);
        }

        var rootMotion = Vector4.Zero;
        for (var taken = 0; ; taken++)
        {
            var wait = seconds;
            var transition = taken < MostTransitionsInOneFrame ? NextTransition(ref wait) : null;
            var arrival = transition is not null && wait > 0 ? transition.EarliestProgress : (double?)null;
            seconds -= wait;
            if (IsFading && fadeLeft < wait)
            {
                wait -= fadeLeft;
                rootMotion += Play(fadeLeft, null, events);
            }

            rootMotion += Play(wait, arrival, events);
            if (transition is null)
                break;

            transition.UseTriggers(player.Values);
            Enter(transition.Target, transition.StartProgress, transition.FadeSeconds);
        }

        UpdateWatchers();
        return Layer.Mask is null ? rootMotion : Vector4.Zero;
    }

    /// <summary>Leaves every state and group; the next advance starts from the entry.</summary>
    public void Stop()
    {
        while (Playheads.Count > 0)
            DropOldest();

        CloseGroupsOutside(null);
        request = null;
    }

    /// <summary>The transition due soonest within <paramref name="wait"/>, which is cut down to it.</summary>
    private MotionTransition? NextTransition(ref double wait)
    {
        var current = Playheads[^1];
        MotionTransition? next = null;
        foreach (var transition in current.State.WaysOut)
        {
            var ahead = transition.EarliestProgress - current.Progress;
            var due = ahead <= 0 ? 0 : current.Rate > 0 ? ahead / current.Rate : double.PositiveInfinity;
            if ((next is null ? due <= wait : due < wait) && transition.ConditionsHold(player.Values))
            {
                next = transition;
                wait = due;
            }
        }

        return next;
    }

    /// <summary>Plays for a time that ends no later than the fade does. An exact arrival keeps rounding from skipping an event.</summary>
    private Vector4 Play(double seconds, double? arrival, Queue<ClipEvent> events)
    {
        var faded = seconds >= fadeLeft ? 1 : (float)(seconds / fadeLeft);
        var rootMotion = Vector4.Zero;
        foreach (var playhead in Playheads)
        {
            var isCurrent = playhead == Playheads[^1];
            var weight = float.Lerp(playhead.Weight, isCurrent ? 1 : 0, faded);
            var progress = (isCurrent ? arrival : null) ?? playhead.Progress + seconds * playhead.Rate;
            rootMotion += playhead.MoveTo(progress, Weight * (playhead.Weight + weight) / 2, events);
            playhead.Weight = weight;
        }

        fadeLeft = Math.Max(0, fadeLeft - seconds);
        if (fadeLeft == 0 && IsFading)
        {
            // Even the shortest fade shows the watchers one update inside it.
            UpdateWatchers();
            while (IsFading)
                DropOldest();
        }

        return rootMotion;
    }

    private void Enter(MotionNode target, float progress, float fade)
    {
        CloseGroupsOutside(target.Parent);
        for (var depth = openGroup?.Lineage.Length ?? 0; depth < target.Lineage.Length - 1; depth++)
            Open((MotionGroup)target.Lineage[depth]);

        while (target is MotionGroup group)
        {
            Open(group);
            target = group.ChooseEntry(player.Values);
        }

        if (Playheads.Count == MostPlayheads)
        {
            Playheads[1].Weight += Playheads[0].Weight;
            DropOldest();
        }

        var playhead = spare.TryPop(out var used) ? used : new Playhead();
        playhead.Begin((MotionState)target, progress);
        playhead.Refresh(Graph, player.Values);
        playhead.Weight = Playheads.Count == 0 ? 1 : 0;
        fadeLeft = Playheads.Count == 0 ? 0 : Math.Max(0, fade);
        Playheads.Add(playhead);
        foreach (var type in Graph.WatcherTypesOf(playhead.State))
            HandOver(player.WatcherOf(type), playhead);
    }

    private void HandOver(StateWatcher watcher, Playhead entered)
    {
        foreach (var playhead in Playheads)
        {
            if (playhead.Watchers.Remove(watcher))
                watcher.OnExit(player, StatusOf(playhead));
        }

        entered.Watchers.Add(watcher);
        watcher.OnEnter(player, StatusOf(entered));
    }

    private void Open(MotionGroup group)
    {
        openGroup = group;
        foreach (var kind in group.Watchers)
            player.WatcherOf(kind.Type).OnGroupEnter(player, group);
    }

    private void CloseGroupsOutside(MotionGroup? destination)
    {
        while (openGroup is { } group && destination?.IsWithin(group) != true)
        {
            openGroup = group.Parent;
            foreach (var kind in group.Watchers)
                player.WatcherOf(kind.Type).OnGroupExit(player, group);
        }
    }

    private void UpdateWatchers()
    {
        foreach (var playhead in Playheads)
        {
            foreach (var watcher in playhead.Watchers)
                watcher.OnUpdate(player, StatusOf(playhead));
        }
    }

    private void DropOldest()
    {
        var playhead = Playheads[0];
        Playheads.RemoveAt(0);
        foreach (var watcher in playhead.Watchers)
            watcher.OnExit(player, StatusOf(playhead));

        playhead.Watchers.Clear();
        spare.Push(playhead);
    }

    private StateStatus StatusOf(Playhead playhead) => new(playhead.State, index, (float)playhead.Progress, playhead.Seconds);
}
