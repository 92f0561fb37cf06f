using Verdane.Relay.Tests;

namespace Verdane.Bench;

/// <summary>
/// Ten full rooms on one relay, and then the same traffic through a forwarder that understands none of it. Each runs as a process of
/// its own, so that its memory and processor time can be told from the crowd's.
/// </summary>
internal sealed class RelayBenchmark : IBenchmark
{
    private const string ForwarderPortVariable = "VERDANE_FORWARDER_PORT";

    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan Span = TimeSpan.FromSeconds(6);
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(1);

    public string Name => "relay";

    public void Run()
    {
        if (int.TryParse(Environment.GetEnvironmentVariable(ForwarderPortVariable), out var forwarderPort))
        {
            BareForwarder.Run(forwarderPort);
            return;
        }

        TimeSpan relayTime, forwarderTime;
        using (var relay = ServerProcess.StartRelay(options: ["--loopback", "--per-address", "1000"]))
            relayTime = MeasureRelay(relay);

        var port = ServerProcess.FreePort();
        var command = ServerProcess.Command("Verdane.Bench.dll", Name);
        command.Environment[ForwarderPortVariable] = $"{port}";
        using (var forwarder = new ServerProcess(command, port))
        using (var crowd = new Crowd(forwarder.Address.Port))
        {
            crowd.Play(WarmUp, PeerActivity.Moving);
            forwarderTime = TimePlaying(forwarder, crowd, PeerActivity.Moving);
        }

        Measure.Report("relay_cpu_percent", 100 * relayTime / Span);
        Measure.Report("forward_ratio", relayTime / forwarderTime);
    }

    private static TimeSpan MeasureRelay(ServerProcess relay)
    {
        using var crowd = new Crowd(relay.Address.Port);
        crowd.Play(WarmUp, PeerActivity.Moving);
        var bytesBefore = crowd.BytesPerPeer;
        var processorTime = TimePlaying(relay, crowd, PeerActivity.Measured);
        Measure.Report("down_kb_per_s", (crowd.BytesPerPeer - bytesBefore) / 1024 / Span.TotalSeconds);
        Measure.Report("relay_mb", relay.Megabytes);

        crowd.Play(Settling, PeerActivity.Resting);
        var stateBefore = crowd.Peers.Sum(peer => peer.StateBytes);
        crowd.Play(Settling, PeerActivity.Resting);
        Measure.Report("resting_state_bytes", crowd.Peers.Sum(peer => peer.StateBytes) - stateBefore);

        var delays = crowd.Peers.SelectMany(peer => peer.CallDelaysMs).Order().ToList();
        Measure.Report("lost_calls", crowd.Peers.Sum(peer => peer.CallsSent) * Crowd.PeersInRoom - delays.Count);
        Measure.Report("forward_p50_ms", delays[delays.Count / 2]);
        Measure.Report("forward_p99_ms", delays[delays.Count * 99 / 100]);
        return processorTime;
    }

    private static TimeSpan TimePlaying(ServerProcess server, Crowd crowd, PeerActivity activity)
    {
        var before = server.ProcessorTime;
        crowd.Play(Span, activity);
        return server.ProcessorTime - before;
    }
}
