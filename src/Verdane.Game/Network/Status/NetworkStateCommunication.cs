/*
 * Turns the reason for a shutdown into a popup that is queued first and shown later. OnShutDown
 * only fills the queue; when a scene that is not a play scene becomes active, the first popup
 * follows after a delay. Each popup gets ShowNextMessage as its callback, so the rest come one
 * after another until the queue is empty.
 */
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>Tells the player, once back in the menu, why a session broke off.</summary>
public sealed class NetworkStateCommunication : RunnerListener
{
    private const string ConnectionTimeoutTitle = "Network_ConnectionTimeout";
    private const string ConnectionTimeoutMessage = "Network_ConnectionTimeout_Message";
    private const string ServerStoppedMessage = "Network_ServerStopped_Message";
    private const string UnknownInternetStateTitle = "Network_UnknownInternetState";
    private const string UnknownInternetStateMessage = "Network_UnknownInternetState_Message";

    internal float timeOffsetToShowMessages = 2;

    private readonly Queue<PopupWindowData> popupToShown = [];

    /// <summary>
    /// The result is ignored; the parameter lets the method serve as the popup's callback. An empty
    /// queue ends the chain.
    /// </summary>
    public void ShowNextMessage(PopupResult result = PopupResult.Ok)
    {
        if (popupToShown.TryDequeue(out var popup))
            PopupWindowsManager.Instance.ShowPopup(popup, ShowNextMessage);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Stage.ActiveSceneChanged += OnActiveSceneChanged;
    }

    protected override void OnDestroy()
    {
        // Without this the event would go on calling a component that is destroyed.
        Stage.ActiveSceneChanged -= OnActiveSceneChanged;
        base.OnDestroy();
    }

    protected override void OnShutDown(CloseReason reason)
    {
        // A lobby that is lost is no session: its message would turn up after some later game.
        if (RelayNetworkConnection.Runner?.RoomInfo is null)
            return;

        // The first match wins, so a stopped relay gets its own text whatever else its reason
        // counts as. A reason that fits no branch queues nothing.
        if (reason == CloseReason.RelayStopped)
            popupToShown.Enqueue(new MessageWindowData(ConnectionTimeoutTitle, ServerStoppedMessage, PopupResult.Ok));
        else if (reason.IsTimeout)
            popupToShown.Enqueue(new MessageWindowData(ConnectionTimeoutTitle, ConnectionTimeoutMessage, PopupResult.Ok));
        else if (reason.IsGeneralError)
            popupToShown.Enqueue(new MessageWindowData(UnknownInternetStateTitle, UnknownInternetStateMessage, PopupResult.Ok));
    }

    private void OnActiveSceneChanged(Scene previous, Scene next)
    {
        // Entering a play scene leaves the queue untouched, so its messages wait.
        if (!GameSceneManager.IsActiveSceneAPlayScene())
            CallAfter(timeOffsetToShowMessages, () => ShowNextMessage());
    }
}
