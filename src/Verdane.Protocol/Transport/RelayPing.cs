using System.Net;
using System.Net.Sockets;
using LiteNetLib;

namespace Verdane.Protocol;

/// <summary>Asks whether a relay answers, and of which version it is, without connecting to it.</summary>
public static class RelayPing
{
    private static readonly TimeSpan RetryInterval = TimeSpan.FromMilliseconds(250);

    /// <summary>Gives the version of the protocol that the relay speaks, or null if nothing answered in time.</summary>
    public static async Task<int?> SendAsync(RelayAddress address, TimeSpan timeout)
    {
        if (await ResolveAsync(address).ConfigureAwait(false) is not { } target)
            return null;

        var answered = new TaskCompletionSource<int>(TaskCreationOptions.RunContinuationsAsynchronously);
        var listener = new EventBasedLiteNetListener();
        listener.NetworkReceiveUnconnectedEvent += (_, packet, _) =>
        {
            if (packet.GetRemainingBytesSpan() is [.., var version])
                answered.TrySetResult(version);
        };
        var manager = new LiteNetManager(listener) { UnconnectedMessagesEnabled = true, UnsyncedEvents = true, AutoRecycle = true };
        try
        {
            if (!manager.Start())
                return null;

            for (var waited = TimeSpan.Zero; waited < timeout; waited += RetryInterval)
            {
                manager.SendUnconnectedMessage(Greeting.Bytes, target);
                if (await Task.WhenAny(answered.Task, Task.Delay(RetryInterval)).ConfigureAwait(false) == answered.Task)
                    return answered.Task.Result;
            }

            return null;
        }
        finally
        {
            _ = Task.Run(manager.Stop);
        }
    }

    /// <summary>Looks the host up; null if it has no address.</summary>
    internal static async Task<IPEndPoint?> ResolveAsync(RelayAddress address)
    {
        try
        {
            var found = await Dns.GetHostAddressesAsync(address.Host).ConfigureAwait(false);
            var best = found.MinBy(ip => ip.AddressFamily != AddressFamily.InterNetwork);
            return best is null ? null : new IPEndPoint(best, address.Port);
        }
        catch (Exception error) when (error is SocketException or ArgumentException)
        {
            return null;
        }
    }
}
