namespace Verdane.Engine.Net;

/// <summary>Drives every runner of the process, and names the networked objects of each scene as it is built.</summary>
internal sealed class NetSystem : EngineSystem
{
    public NetSystem()
    {
        Current = this;
        Stage.Built += scene => Unclaimed.AddRange(SceneObjectIds.Assign(scene));
        Stage.Loaded += (_, _) => ForEachRunner(static runner => runner.Room?.OnSceneLoaded());
        Stage.Unloaded += _ => Unclaimed.RemoveAll(static netObject => netObject.IsDestroyed);
    }

    public static NetSystem Current { get; private set; } = null!;

    /// <summary>The runners that have been started and not yet shut down.</summary>
    public List<NetRunner> Runners { get; } = [];

    /// <summary>Scene objects that no room has taken in yet.</summary>
    public List<NetObject> Unclaimed { get; } = [];

    /// <summary>The chat connections that are open or opening.</summary>
    public List<ChatConnection> Chats { get; } = [];

    public override void BeginFrame() => ForEachRunner(static runner => runner.Receive());

    public override void BeforeFrameHooks() => ForEachRunner(static runner => runner.Room?.Simulate());

    public override void EndFrame()
    {
        ForEachRunner(static runner => runner.Send());
        for (var index = Chats.Count - 1; index >= 0; index--)
            Chats[index].EndFrame();
    }

    public override void Dispose()
    {
        while (Chats.Count > 0)
            Chats[^1].Disconnect();
    }

    private void ForEachRunner(Action<NetRunner> step)
    {
        using var runners = ListLease<NetRunner>.Take();
        runners.List.AddRange(Runners);
        foreach (var runner in runners.List)
            step(runner);
    }
}
