using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Sees to it that this machine has a relay, so that two copies of the game meet with no set-up. It runs one inside this process, on
/// loopback only, whenever none answers: at the start, and again if the copy that ran it has quit.
/// </summary>
public sealed class LocalRelay : IDisposable
{
    private static readonly TimeSpan CheckInterval = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan PingTimeout = TimeSpan.FromMilliseconds(250);

    private readonly CancellationTokenSource stopping = new();
    private readonly Task<RelayServer?> standby;

    public LocalRelay(Action<string> log, int port = RelayAddress.DefaultPort)
    {
        Address = RelayAddress.Loopback(port);
        standby = StandByAsync(new RelayOptions { Port = port, LoopbackOnly = true, Log = log });
    }

    public RelayAddress Address { get; }

    /// <summary>Whether there are rooms that end with this process.</summary>
    public bool HasPlayers => standby is { IsCompletedSuccessfully: true, Result.HasPlayers: true };

    public void Dispose()
    {
        stopping.Cancel();
        standby.Result?.Dispose();
    }

    private async Task<RelayServer?> StandByAsync(RelayOptions options)
    {
        while (!stopping.IsCancellationRequested)
        {
            if (await RelayPing.SendAsync(Address, PingTimeout).ConfigureAwait(false) is null && RelayServer.TryStart(options) is { } relay)
                return relay;

            await Task.Delay(CheckInterval, stopping.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }

        return null;
    }
}
