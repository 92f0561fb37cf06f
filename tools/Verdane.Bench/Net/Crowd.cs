using System.Diagnostics;

namespace Verdane.Bench;

/// <summary>Rooms full of simulated peers, driven by a few threads.</summary>
internal sealed class Crowd(int port) : IDisposable
{
    public const int PeersInRoom = 32;

    private const int Rooms = 10;
    private const int Threads = 4;

    public SimulatedPeer[] Peers { get; } =
        [.. Enumerable.Range(0, Rooms * PeersInRoom).Select(index => new SimulatedPeer(port, $"Room{index / PeersInRoom}", index))];

    public double BytesPerPeer => Peers.Average(peer => peer.BytesReceived);

    public void Play(TimeSpan duration, PeerActivity activity)
    {
        var watch = Stopwatch.StartNew();
        var threads = Peers.Chunk(Peers.Length / Threads).Select(share => new Thread(() => Drive(share))).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());

        void Drive(SimulatedPeer[] share)
        {
            for (; watch.Elapsed < duration; Thread.Sleep(1))
            {
                foreach (var peer in share)
                    peer.Update(activity);
            }
        }
    }

    public void Dispose() => Array.ForEach(Peers, peer => peer.Dispose());
}
