namespace Verdane.Game.Network;

/// <summary>One button that joins a fitting room or makes one.</summary>
public sealed class QuickJoinController : Component
{
    [Wired] internal Button playButton;
    [Wired] internal SceneObject loadingOverlay;

    public void OnQuickJoinClick()
    {
        playButton.Interactable = false;
        StartRoutine(QuickJoin());
    }

    public void OnInternetUnreachable() => LobbyActions.ShowNoInternetMessage();

    protected override void OnEnable()
    {
        LobbyManager.Instance.SessionStateChanged += ApplyNetworkState;
        ApplyNetworkState();
    }

    protected override void OnDisable() => LobbyManager.Current?.SessionStateChanged -= ApplyNetworkState;

    private void ApplyNetworkState()
    {
        ShowBusy(!LobbyManager.Instance.IsConnectedToLobby);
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
        ShowBusy(LobbyActions.QuickJoin());
    }
}
