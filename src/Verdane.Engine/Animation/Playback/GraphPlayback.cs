/*
 * Steps the layers of the current graph, and lets a new graph or a stop take effect only between
 * steps. Both go through Settle, which turns back while IsBusy is set, so Advance calls it again
 * once the layers are done. The field running is the graph last settled on, and lags behind Graph
 * until then.
 */
namespace Verdane.Engine.Animation;

/// <summary>One player's run through its graph. Watchers may swap or stop it from inside; that then waits for the step to end.</summary>
internal sealed class GraphPlayback(MotionPlayer player)
{
    private readonly Dictionary<Type, StateWatcher> watchers = [];
    private MotionGraph? running;
    private bool mustStop;

    public MotionGraph? Graph
    {
        get;
        set
        {
            field = value;
            Settle();
        }
    }

    public LayerPlayback[] Layers { get; private set; } = [];

    public Queue<ClipEvent> Events { get; } = new(8);

    /// <summary>True while watchers are being called.</summary>
    public bool IsBusy { get; private set; }

    public StateWatcher WatcherOf(Type type) => watchers[type];

    public T? Watcher<T>() where T : StateWatcher
    {
        // Only the running graph's kinds count, because the dictionary also keeps watchers of
        // earlier graphs.
        foreach (var kind in running?.WatcherKinds ?? [])
        {
            if (watchers[kind.Type] is T watcher)
                return watcher;
        }

        return null;
    }

    /// <summary>Gives the root motion: travel, and yaw in W.</summary>
    public Vector4 Advance(float seconds)
    {
        var rootMotion = Vector4.Zero;
        IsBusy = true;
        try
        {
            foreach (var layer in Layers)
            {
                var own = layer.Advance(seconds, Events);
                // A layer's own motion is already weighted, and RootShare says how much of the
                // motion below gives way: 2 below, a share of 0.25 and 1 of its own make 2 * 0.75
                // + 1 = 2.5.
                rootMotion = rootMotion == Vector4.Zero ? own : rootMotion * (1 - layer.RootShare) + own;
            }
        }
        finally
        {
            IsBusy = false;
        }

        Settle();
        return rootMotion;
    }

    public void Stop()
    {
        mustStop = true;
        Settle();
    }

    private void Settle()
    {
        if (IsBusy || (!mustStop && running == Graph))
            return;

        if (mustStop)
            Events.Clear();
        // Graphs with the same Layers swap without a restart: the playheads stay, and the layers
        // are only handed the new graph.
        if (mustStop || running?.Layers != Graph?.Layers)
            StopLayers();

        // Graph is read again here, as a watcher's OnExit may just have set it.
        if (running?.Layers != Graph?.Layers)
            Layers = Graph is null ? [] : StartLayers(Graph);

        running = Graph;
        foreach (var layer in Layers)
            layer.Graph = Graph!;
    }

    private LayerPlayback[] StartLayers(MotionGraph graph)
    {
        // Watchers are made once per type, before any layer enters a state and asks WatcherOf for
        // them.
        foreach (var kind in graph.WatcherKinds.Where(kind => !watchers.ContainsKey(kind.Type)))
            watchers.Add(kind.Type, kind.Create());

        return [.. graph.Layers.Select((_, index) => new LayerPlayback(player, graph, index))];
    }

    private void StopLayers()
    {
        IsBusy = true;
        try
        {
            foreach (var layer in Layers)
                layer.Stop();
        }
        finally
        {
            (IsBusy, mustStop) = (false, false);
        }
    }
}
