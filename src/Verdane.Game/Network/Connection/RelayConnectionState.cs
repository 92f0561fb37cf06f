namespace Verdane.Game.Network;

/// <summary>The runner in use and how far it has got. It leads an idle runner into the lobby, and tries again until that works.</summary>
internal sealed class RelayConnectionState(LobbyManager owner)
{
    private const float LobbyRetryDelay = 2;

    private Routine? lobbyInitialisation;

    public event Action? Changed;

    /// <summary>Raised before the new runner is in use.</summary>
    public event Action<NetRunner>? RunnerArrived;

    public NetRunner? Runner { get; private set; }

    /// <summary>Setting it tells nobody; <see cref="ChangeState"/> does.</summary>
    public ConnectionStatus State { get; set; } = ConnectionStatus.Disconnected;

    /// <summary>Keeps the lobby from claiming the runner that a session is waiting for.</summary>
    public bool IsStartingSession { get; set; }

    public bool IsInLobby => State == ConnectionStatus.InLobby;

    public bool IsConnecting => State is ConnectionStatus.Starting or ConnectionStatus.ConnectingToLobby;

    public bool IsInGame => State is ConnectionStatus.Connecting or ConnectionStatus.Connected;

    public void ChangeState(ConnectionStatus state)
    {
        State = state;
        Changed?.Invoke();
    }

    public void TryJoinLobby()
    {
        if (!IsInLobby && !IsInGame && lobbyInitialisation is not { IsRunning: true } && !IsStartingSession)
            lobbyInitialisation = owner.StartRoutine(InitialiseLobby());
    }

    public void RejoinLobby()
    {
        lobbyInitialisation?.Stop();
        RelayNetworkConnection.Current?.DisconnectNetwork();
        TryJoinLobby();
    }

    public void TakeRunner(NetRunner? newRunner)
    {
        if (newRunner is not null && newRunner != Runner)
            RunnerArrived?.Invoke(newRunner);

        Runner = newRunner;
        if (!App.IsQuitting)
            ChangeState(newRunner is null ? ConnectionStatus.Disconnected : ConnectionStatus.Started);
    }

    /// <summary>Gets a runner that is idle for a solo game, or in the lobby for a shared one.</summary>
    public IEnumerator<Wait> PrepareRunner(bool isSinglePlayer)
    {
        if (!isSinglePlayer)
            yield return Wait.While(() => IsConnecting);

        lobbyInitialisation?.Stop();
        if (isSinglePlayer && (IsInLobby || IsConnecting))
            RelayNetworkConnection.Instance.DisconnectNetwork();

        if (State is not (ConnectionStatus.Started or ConnectionStatus.ConnectingToLobby or ConnectionStatus.InLobby))
            Log.Info("<color=cyan>Init network on StartSession </color>");
        yield return Wait.For(InitRunner());
        if (!isSinglePlayer)
            yield return Wait.For(JoinLobby());
    }

    private IEnumerator<Wait> InitialiseLobby()
    {
        // Listeners of the state changes below ask for the lobby too, and must find this routine registered.
        yield return Wait.Frame;
        yield return Wait.Until(() => InternetConnectionStatus.IsConnected);
        yield return Wait.For(InitRunner());
        if (!owner.IsInMenu)
            yield break;

        yield return Wait.For(JoinLobby());
        if (IsInLobby)
            yield break;

        yield return Wait.Seconds(LobbyRetryDelay);
        lobbyInitialisation = owner.StartRoutine(InitialiseLobby());
    }

    private IEnumerator<Wait> InitRunner()
    {
        yield return Wait.While(() => State == ConnectionStatus.Disconnecting);

        if (State == ConnectionStatus.Disconnected && RelayNetworkConnection.ObtainRunner() is { } runner && runner != Runner)
            TakeRunner(runner);
        yield return Wait.Until(() => State is ConnectionStatus.Started or ConnectionStatus.InLobby);
    }

    private IEnumerator<Wait> JoinLobby()
    {
        if (State != ConnectionStatus.Started || !InternetConnectionStatus.IsConnected)
            yield break;

        var runner = Runner!;
        State = ConnectionStatus.ConnectingToLobby;
        var joining = runner.JoinLobby();
        yield return Wait.For(joining);
        Log.Info($"Joinned Lobby {joining.Result} {joining.Status} \n region: {NetSettings.Region}");

        // A runner that fails shuts itself down, which has set the state.
        if (runner.ShutdownReason is null)
            ChangeState(ConnectionStatus.InLobby);
    }
}
