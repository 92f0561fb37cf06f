using System.Diagnostics;
using System.Net;
using Verdane.Protocol;
using Verdane.Relay;

namespace Verdane.Engine.Tests.Net;

/// <summary>Several peers in one host, meeting through a real relay on loopback.</summary>
public abstract class RelayTest : EngineTest
{
    private readonly Dictionary<NetRunner, Scene> yards = [];
    private readonly List<BadLine> lines = [];

    protected RelayTest()
    {
        Relay = RelayServer.TryStart(new RelayOptions { Port = 0, LoopbackOnly = true, Timeout = TimeSpan.FromSeconds(4) })!;
        NetSettings.Relay = Relay.LocalAddress;
        NetSettings.Templates = Crates.Table;
        Stage.Define(Crates.Yard);
    }

    protected RelayServer Relay { get; }

    public override void Dispose()
    {
        Host.Dispose();
        lines.ForEach(line => line.Dispose());
        Relay.Dispose();
        base.Dispose();
    }

    protected static NetRunner NewRunner() => new SceneObject("Runner").Add(new NetRunner());

    private protected BadLine NewLine(byte home = 1)
    {
        lines.Add(new BadLine(Relay.LocalAddress) { Source = new IPAddress([127, 0, 0, home]) });
        return lines[^1];
    }

    /// <summary>Joins a peer that has its own copy of the yard.</summary>
    private protected NetRunner Join(BadLine? line = null, string password = "", int maxPlayers = 8, INetSceneLoader? loader = null)
    {
        var runner = NewRunner();
        var yard = yards[runner] = Stage.LoadNow(Crates.Yard.Name, SceneLoadMode.Additive);
        NetSettings.Relay = line?.Address ?? Relay.LocalAddress;
        var joining = runner.JoinRoom(new RoomRequest
        {
            Name = "Room",
            Password = password,
            MaxPlayers = maxPlayers,
            Properties = new RoomProperties { ["MAP"] = 21 },
            OwnsScene = scene => scene == yard,
            SceneLoader = loader,
        });
        NetSettings.Relay = Relay.LocalAddress;
        Until(() => joining.IsCompleted);
        return runner;
    }

    private protected Crate[] YardOf(NetRunner runner) => Crates.In(yards[runner]);

    private protected static Crate[] CratesOf(NetRunner runner) =>
        [.. runner.Room!.Objects.Instances.OrderBy(instance => instance.Id.Value).Select(instance => instance.GetInChildren<Crate>(true)!)];

    /// <summary>Waits for a peer's copy of a component.</summary>
    protected T CopyOn<T>(NetRunner runner, T original) where T : NetComponent
    {
        Until(() => runner.Find(original.NetObject.Id) is not null);
        return runner.Find(original.NetObject.Id)!.GetInChildren<T>(includeInactive: true)!;
    }

    /// <summary>Runs frames at their real pace, since the sockets keep real time.</summary>
    protected void Until(Func<bool> condition, Func<string>? state = null)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Frame())
        {
            if (watch.Elapsed > TimeSpan.FromSeconds(30))
                Assert.Fail($"The condition did not hold in time. {state?.Invoke()}");
        }
    }

    protected void Pass(float seconds)
    {
        var end = Time.UnscaledNow + seconds;
        Until(() => Time.UnscaledNow >= end);
    }

    protected virtual void Frame()
    {
        Thread.Sleep(10);
        Step(fps: 100);
    }

    protected void UntilAllAgree(params NetRunner[] peers)
    {
        // Agreement must last: messages still on their way could undo it.
        var agreedSince = float.MaxValue;
        Until(() =>
        {
            agreedSince = peers.Select(View).Distinct().Count() == 1 ? Math.Min(agreedSince, Time.UnscaledNow) : float.MaxValue;
            return Time.UnscaledNow - agreedSince > 0.3f + (float)peers.Max(peer => peer.RoundTrip).TotalSeconds * 2;
        }, () => string.Join("\n\n", peers.Select(View)));

        static string View(NetRunner peer) =>
            string.Join('\n', CratesOf(peer).Select(crate => crate.Describe()).Prepend($"{peer.Master}: {string.Join(',', peer.Players)}"));
    }
}
