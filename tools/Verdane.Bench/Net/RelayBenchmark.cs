using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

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

        var port = FreePort();
        var relayTime = WithServer(Command("Verdane.Relay.dll", "--loopback", "--port", $"{port}", "--per-address", "1000"), port, MeasureRelay);

        port = FreePort();
        var forwarder = Command("Verdane.Bench.dll", Name);
        forwarder.Environment[ForwarderPortVariable] = $"{port}";
        var forwarderTime = WithServer(forwarder, port, static (server, crowd) =>
        {
            crowd.Play(WarmUp, PeerActivity.Moving);
            return TimePlaying(server, crowd, PeerActivity.Moving);
        });

        Measure.Report("relay_cpu_percent", 100 * relayTime / Span);
        Measure.Report("forward_ratio", relayTime / forwarderTime);
    }

    private static TimeSpan MeasureRelay(Process relay, Crowd crowd)
    {
        crowd.Play(WarmUp, PeerActivity.Moving);
        var bytesBefore = crowd.BytesPerPeer;
        var processorTime = TimePlaying(relay, crowd, PeerActivity.Measured);
        Measure.Report("down_kb_per_s", (crowd.BytesPerPeer - bytesBefore) / 1024 / Span.TotalSeconds);
        Measure.Report("relay_mb", relay.WorkingSet64 / (1024.0 * 1024));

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

    private static TimeSpan TimePlaying(Process server, Crowd crowd, PeerActivity activity)
    {
        server.Refresh();
        var before = server.TotalProcessorTime;
        crowd.Play(Span, activity);
        server.Refresh();
        return server.TotalProcessorTime - before;
    }

    private static TimeSpan WithServer(ProcessStartInfo command, int port, Func<Process, Crowd, TimeSpan> measure)
    {
        using var server = Process.Start(command)!;
        try
        {
            // Both servers print a line once they listen.
            server.StandardOutput.ReadLine();
            _ = server.StandardOutput.ReadToEndAsync();
            using var crowd = new Crowd(new IPEndPoint(IPAddress.Loopback, port));
            return measure(server, crowd);
        }
        finally
        {
            server.Kill();
        }
    }

    private static ProcessStartInfo Command(string assembly, params string[] arguments) =>
        new("dotnet", [Path.Combine(AppContext.BaseDirectory, assembly), .. arguments]) { RedirectStandardOutput = true };

    private static int FreePort()
    {
        using var probe = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        return ((IPEndPoint)probe.Client.LocalEndPoint!).Port;
    }
}
