/*
 * Keeps one set of handlers on the current network runner, so that a subclass overrides only the
 * callbacks it needs. ListenTo moves them whenever NetworkChanged brings a new runner, or null. A
 * subclass that overrides OnStart or OnDestroy must call the base, or it hears nothing or stays on
 * the static event.
 */
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>A component that hears the events of whichever runner is current.</summary>
public abstract class RunnerListener : Component
{
    private NetRunner? runner;

    protected override void OnStart()
    {
        RelayNetworkConnection.NetworkChanged += ListenTo;
        // The runner may have been announced before this component started, so it is also fetched
        // here.
        ListenTo(RelayNetworkConnection.Runner);
    }

    protected override void OnDestroy()
    {
        RelayNetworkConnection.NetworkChanged -= ListenTo;
        ListenTo(null);
    }

    protected virtual void OnConnected() { }

    protected virtual void OnJoined(PlayerId player) { }

    protected virtual void OnLeft(PlayerId player) { }

    protected virtual void OnRoomListChanged(IReadOnlyList<RoomListing> rooms) { }

    protected virtual void OnShutDown(CloseReason reason) { }

    private void ListenTo(NetRunner? next)
    {
        // Detaching first keeps a runner that is passed in twice from calling each handler twice.
        if (runner is not null)
        {
            runner.Connected -= OnConnected;
            runner.PlayerJoined -= OnJoined;
            runner.PlayerLeft -= OnLeft;
            runner.RoomListChanged -= OnRoomListChanged;
            runner.ShutDown -= OnShutDown;
        }

        runner = next;
        if (runner is not null)
        {
            runner.Connected += OnConnected;
            runner.PlayerJoined += OnJoined;
            runner.PlayerLeft += OnLeft;
            runner.RoomListChanged += OnRoomListChanged;
            runner.ShutDown += OnShutDown;
        }
    }
}
