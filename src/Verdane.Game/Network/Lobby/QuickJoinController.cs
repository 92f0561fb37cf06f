/*
 * Runs quick join from a single button, bringing the player into the lobby first if need be.
 * Changes in reachability or session state pass through ApplyNetworkState, which sets the busy
 * display and tries to join the lobby. A click starts a routine that waits for the lobby and only
 * then asks for a room.
 */
namespace Verdane.Game.Network;

/// <summary>One button that joins a fitting room or makes one. While there is no way to any, it says why.</summary>
public sealed class QuickJoinController : Component
{
    [Wired] internal Button playButton;
    [Wired] internal SceneObject loadingOverlay;
    [Wired] internal InternetReachableCallbacks internetCallbacks;

    public void OnQuickJoinClick()
    {
        if (!internetCallbacks.WasReachable)
        {
            OnInternetUnreachable();
            return;
        }

        // Blocks a second click, which would start another routine during the wait.
        playButton.Interactable = false;
        StartRoutine(QuickJoin());
    }

    public void OnInternetUnreachable() => LobbyActions.ShowNoInternetMessage();

    protected override void OnEnable()
    {
        LobbyManager.Instance.SessionStateChanged += ApplyNetworkState;
        internetCallbacks.connectionChanged += OnReachabilityChanged;
        ApplyNetworkState();
    }

    protected override void OnDisable()
    {
        LobbyManager.Current?.SessionStateChanged -= ApplyNetworkState;
        internetCallbacks.connectionChanged -= OnReachabilityChanged;
    }

    private void OnReachabilityChanged(bool isReachable) => ApplyNetworkState();

    private void ApplyNetworkState()
    {
        // Without a connection the button stays usable, because clicking it is what brings up the
        // explanation.
        ShowBusy(internetCallbacks.WasReachable && !LobbyManager.Instance.IsConnectedToLobby);
        LobbyManager.Instance.TryJoinLobby();
    }

    private void ShowBusy(bool isBusy)
    {
        playButton.Interactable = !isBusy;
        loadingOverlay.SetActive(isBusy);
    }

    private IEnumerator<Wait> QuickJoin()
    {
        LobbyManager.Instance.TryJoinLobby();
        yield return Wait.Until(() => LobbyManager.Instance.IsConnectedToLobby);
        // If the join is not started, the result is false and the button is freed again.
        ShowBusy(LobbyActions.QuickJoin());
    }
}
