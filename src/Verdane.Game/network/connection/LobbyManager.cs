/*
 * Moves one connection through its states: a runner appears (Started), enters the lobby (InLobby)
 * and then a room (Connecting, Connected). TryJoinLobby starts the lobby routine; JoinSession and
 * JoinSinglePlayer start the session routine, which stops the lobby routine and prepares the
 * runner itself. The runner's events write currentState, and the routines wait on it, so a changed
 * transition can leave them waiting. lobbyInitialisation and IsStartingSession keep the two
 * routines out of each other's way.
 */
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>Keeps the game in the lobby while the menu is shown, and takes it into rooms and out of them.</summary>
public sealed class LobbyManager : SceneSingleton<LobbyManager>, IAutoFindSingleton
{
    /// <summary>
    /// Seconds between showing the loading popup and the actual work, both on entering a room and
    /// on leaving it.
    /// </summary>
    public const float ScreenFadeDelay = 1;

    private const float LobbyRetryDelay = 2;

    [Wired] internal NetworkPool objPool;
    [Wired] internal SingleSceneNetworkSceneController sceneLoader;
    [Wired] internal SessionListController sessionsList;
    [Wired] internal RoomSettingsController roomSettingsController;

    private ConnectionStatus currentState = ConnectionStatus.Disconnected;
    private Routine? lobbyInitialisation;

    public event Action? OnStartSession;
    public event Action? SessionStateChanged;

    /// <summary>The room's scene has loaded.</summary>
    public event Action? OnFinishJoinSession;

    /// <summary>A room could not be entered; with the relay's reason, if it gave one.</summary>
    public event Action<CloseReason?>? OnJoinFailed;

    /// <summary>
    /// Raised when the player chooses to leave, before the connection is closed, and also when the
    /// connection is lost.
    /// </summary>
    public event Action? OnLeaveSession;
    public event Action? OtherPlayerChange;
    public event Action<PlayerId>? OnPlayerLeftEvent;

    public NetRunner? Runner { get; private set; }

    public SessionListController SessionsList => sessionsList;

    public bool IsConnectedToLobby => currentState == ConnectionStatus.InLobby;

    public bool IsConnectingToRelay => currentState is ConnectionStatus.Starting or ConnectionStatus.ConnectingToLobby;

    public bool IsConnectedToGame => currentState is ConnectionStatus.Connecting or ConnectionStatus.Connected;

    public bool IsInMenu => !GameSceneManager.IsActiveSceneAPlayScene();

    protected override bool DontDestroySingletonOnLoad => true;

    protected override bool DestroyGameobjectDuplicate => true;

    private bool IsInitialisingLobby => lobbyInitialisation is { IsRunning: true };

    private bool IsStartingSession { get; set; }

    public void TryJoinLobby()
    {
        // Listeners may call this repeatedly: it does nothing in the lobby, in a room, or while
        // either routine is preparing the runner.
        if (!IsConnectedToLobby && !IsConnectedToGame && !IsInitialisingLobby && !IsStartingSession)
            lobbyInitialisation = StartRoutine(InitialiseLobby());
    }

    public void ChangeRegion(string newRegion)
    {
        Log.Info($"Change region to: {newRegion}");
        if (IsConnectedToGame)
        {
            Log.Error("Region change not avaible in session");
            return;
        }

        NetSettings.Region = newRegion;
        // Stopped before the new attempt, because TryJoinLobby refuses while this routine runs.
        lobbyInitialisation?.Stop();
        RelayNetworkConnection.Current?.DisconnectNetwork();
        TryJoinLobby();
    }

    /// <summary>Joins the room, or creates it with the current room settings. False, after telling the player, if they may not.</summary>
    public bool JoinSession(string? sessionName = null, bool joinByMatchmaking = false)
    {
        var settings = roomSettingsController.CurrentRoomSettings;
        // Matchmaking may find no room; the name then stays empty and a new room is created below.
        if (string.IsNullOrEmpty(sessionName) && joinByMatchmaking)
            sessionName = sessionsList.FindAvailableSession(settings);

        var listed = sessionsList.Find(sessionName);
        // A listed room brings its own properties, but the password comes from the player's
        // settings.
        if (listed is not null)
            settings = new RoomSettings(listed.Properties) { Password = settings.Password };
        // A listed room is judged by its listing, an unlisted one by the settings it would be
        // created with.
        if ((listed is null ? sessionsList.GetRefusal(settings) : sessionsList.GetRefusal(listed)) is { } refusal)
        {
            PopupWindowsManager.Instance.ShowPopup(new MessageWindowData("Lobby_CannotJoin", refusal, PopupResult.Ok), null);
            return false;
        }

        if (string.IsNullOrEmpty(sessionName))
        {
            sessionName = sessionsList.GetUniqueRoomName(null);
            Log.Info($"<color=cyan>Creating new room {sessionName}</color>");
        }

        roomSettingsController.SetRoomSetings(settings);
        // The true returned below means that the attempt has begun, not that the room was entered.
        StartRoutine(StartSessionRoutine(sessionName, settings));
        return true;
    }

    public void JoinSinglePlayer()
    {
        // Set before the settings are read, since the session routine chooses its path by their
        // IsSinglePlayer.
        roomSettingsController.SetSinglePlayer(true);
        StartRoutine(StartSessionRoutine(PlayerSaveController.Nickname, roomSettingsController.CurrentRoomSettings));
    }

    public void LeaveSession()
    {
        if (!IsConnectedToGame)
        {
            Log.Error($"Cant leave session, because is not in session, {currentState}");
            return;
        }

        Log.Info("Manual leave session");
        // Listeners hear this while the connection still stands; LeaveRoutine closes it after the
        // fade.
        OnLeaveSession?.Invoke();
        StartRoutine(LeaveRoutine());
    }

    protected override void OnStart()
    {
        // The stored region must be in place before TryJoinLobby below; an empty one leaves
        // NetSettings.Region as it is.
        if (GamePrefs.RelayRegion is { Length: > 0 } region)
            NetSettings.Region = region;

        Stage.ActiveSceneChanged += OnActiveSceneChanged;
        RelayNetworkConnection.NetworkChanged += SubscribeToRunner;
        InternetConnectionStatus.Instance.OnConnectionStatusChanged += OnConnectionStatusChanged;
        TryJoinLobby();
    }

    protected override void OnDestroy()
    {
        Stage.ActiveSceneChanged -= OnActiveSceneChanged;
        RelayNetworkConnection.NetworkChanged -= SubscribeToRunner;
        InternetConnectionStatus.Current?.OnConnectionStatusChanged -= OnConnectionStatusChanged;
        Runner?.ShutDown -= OnShutDown;
        base.OnDestroy();
    }

    private static void ShowLoadingPopup() => PopupWindowsManager.Current?.ShowPopup(new LoadingWindowData(clearCameraTarget: true), null);

    /// <summary>
    /// Sets the state and tells listeners. ConnectingToLobby and Connecting are written straight to
    /// the field instead, so they raise no event.
    /// </summary>
    private void ChangeState(ConnectionStatus state)
    {
        currentState = state;
        SessionStateChanged?.Invoke();
    }

    private IEnumerator<Wait> InitialiseLobby()
    {
        // Listeners of the state changes below ask for the lobby too, and must find this routine registered.
        yield return Wait.Frame;
        // Waits without a limit; being offline is not counted as a failed attempt.
        yield return Wait.Until(() => InternetConnectionStatus.IsConnected);
        yield return Wait.For(InitRunner());
        // The player may have left the menu during the waits. OnActiveSceneChanged asks for the
        // lobby again on the way back.
        if (!IsInMenu)
            yield break;

        yield return Wait.For(JoinLobby());
        if (IsConnectedToLobby)
            yield break;

        yield return Wait.Seconds(LobbyRetryDelay);
        // The retry runs as a new routine, and the field must hold it, or Stop and
        // IsInitialisingLobby would refer to the finished one.
        lobbyInitialisation = StartRoutine(InitialiseLobby());
    }

    private IEnumerator<Wait> InitRunner()
    {
        // A runner that is shutting down must go first. The state leaves Disconnecting when
        // SubscribeToRunner hears of the change.
        yield return Wait.While(() => currentState == ConnectionStatus.Disconnecting);

        // Asking for the holder makes one when there is none.
        if (currentState == ConnectionStatus.Disconnected && RelayNetworkConnection.Instance is not null
            && Runner != RelayNetworkConnection.Runner)
            SubscribeToRunner(RelayNetworkConnection.Runner);
        // InLobby counts as well, since a runner that is already there needs no new start.
        yield return Wait.Until(() => currentState is ConnectionStatus.Started or ConnectionStatus.InLobby);
    }

    private IEnumerator<Wait> JoinLobby()
    {
        // In the lobby already, this ends at once and leaves the state alone, so callers checking
        // for InLobby still see success.
        if (currentState != ConnectionStatus.Started || !InternetConnectionStatus.IsConnected)
            yield break;

        // Kept in a local because Runner can be replaced during the wait, and the check below
        // concerns the runner that tried.
        var runner = Runner!;
        currentState = ConnectionStatus.ConnectingToLobby;
        var joining = runner.JoinLobby();
        yield return Wait.For(joining);
        Log.Info($"Joinned Lobby {joining.Result} {joining.Status} \n region: {NetSettings.Region}");

        // A runner that fails shuts itself down, which has set the state.
        if (runner.ShutdownReason is null)
            ChangeState(ConnectionStatus.InLobby);
    }

    private IEnumerator<Wait> StartSessionRoutine(string sessionName, RoomSettings roomSettings)
    {
        ShowLoadingPopup();
        yield return Wait.Seconds(ScreenFadeDelay);
        // Checked after the delay, because two calls can both be waiting. If they come 0.3 seconds
        // apart, the first sets IsStartingSession at 1.0 and the second finds the session under
        // way at 1.3.
        if (IsStartingSession || IsConnectedToGame)
        {
            Log.Error(currentState == ConnectionStatus.Connected
                ? "Join game was called in game, this is not allowed."
                : "Join game was called a second time before finishing first one, this is not allowed.");
            yield break;
        }

        IsStartingSession = true;
        yield return Wait.For(PrepareRunner(roomSettings.IsSinglePlayer));
        yield return Wait.Frame;
        // A solo game needs a runner outside the lobby, a shared one needs it inside.
        var isReady = currentState == (roomSettings.IsSinglePlayer ? ConnectionStatus.Started : ConnectionStatus.InLobby);
        // Cleared before the failure branch, where FixStateOnFailed calls TryJoinLobby, which
        // refuses while this is set.
        IsStartingSession = false;
        if (isReady)
        {
            yield return Wait.For(StartSession(Runner!, sessionName, roomSettings));
        }
        else
        {
            Log.Error("Can't start multiplayer game without the lobby");
            FixStateOnFailed(null);
        }
    }

    /// <summary>Gets a runner that is idle for a solo game, or in the lobby for a shared one.</summary>
    private IEnumerator<Wait> PrepareRunner(bool isSinglePlayer)
    {
        // A shared game lets a lobby join in progress finish, while a solo game cuts it short
        // below.
        if (!isSinglePlayer)
            yield return Wait.While(() => IsConnectingToRelay);

        // Otherwise the lobby routine could drive the same runner alongside the steps below.
        lobbyInitialisation?.Stop();
        if (isSinglePlayer && (IsConnectedToLobby || IsConnectingToRelay))
            RelayNetworkConnection.Instance.DisconnectNetwork();

        if (currentState is not (ConnectionStatus.Started or ConnectionStatus.ConnectingToLobby or ConnectionStatus.InLobby))
            Log.Info("<color=cyan>Init network on StartSession </color>");
        yield return Wait.For(InitRunner());
        if (!isSinglePlayer)
            yield return Wait.For(JoinLobby());
    }

    private IEnumerator<Wait> StartSession(NetRunner runner, string sessionName, RoomSettings roomSettings)
    {
        // Set before the event, so that listeners already see IsConnectedToGame as true and
        // TryJoinLobby refuses.
        currentState = ConnectionStatus.Connecting;
        OnStartSession?.Invoke();
        roomSettings.Level = PlayerSaveController.CurrentPlayerSave.Level;
        PlayerCustomPropertiesController.SetupLocalProperties();
        // Filled before joining, as the request hands the pool to the runner; OnShutDown empties
        // it.
        objPool.FillPool();

        var joining = runner.JoinRoom(new RoomRequest
        {
            Name = sessionName,
            IsSolo = roomSettings.IsSinglePlayer,
            Password = roomSettings.Password,
            MaxPlayers = roomSettingsController.MaxPlayerInSesssion,
            Scene = (int)roomSettings.SceneName,
            Properties = roomSettings.GetPropertise(),
            Pool = objPool,
            SceneLoader = sceneLoader,
        });
        yield return Wait.For(joining);

        // Reported whether or not the join succeeded; the outcome is read from the runner
        // afterwards.
        AnalyticsController.LaunchGame(roomSettings.PlayType);
        if (runner.IsRunning)
        {
            ChangeState(ConnectionStatus.Connected);
            Log.Info($"<color=cyan>Started session: Ok '{sessionName}' </color>");
        }
        else
        {
            Log.Error($"Failed to start game {runner.ShutdownReason}");
            FixStateOnFailed(runner.ShutdownReason);
        }
    }

    /// <summary>
    /// Leaves currentState alone: a runner that failed has set Disconnecting through OnShutDown, so
    /// TryJoinLobby is not refused. The reason is null when no lobby was reached.
    /// </summary>
    private void FixStateOnFailed(CloseReason? reason)
    {
        if (IsInMenu)
        {
            PopupWindowsManager.Current?.HidePopup(PopupType.Loading);
            SessionStateChanged?.Invoke();
            TryJoinLobby();
        }
        else
        {
            // The scene change then leads to TryJoinLobby through OnActiveSceneChanged.
            sceneLoader.ReturnToMenu();
        }

        OnJoinFailed?.Invoke(reason);
    }

    private IEnumerator<Wait> LeaveRoutine()
    {
        var runner = Runner;
        ShowLoadingPopup();
        yield return Wait.Seconds(ScreenFadeDelay);
        // Ends if there was no runner, or if it shut down by itself during the fade.
        if (runner is not { ShutdownReason: null })
            yield break;

        // Set before disconnecting, so that InitRunner waits for the old runner to go.
        ChangeState(ConnectionStatus.Disconnecting);
        RelayNetworkConnection.Instance.DisconnectNetwork();
    }

    private void SubscribeToRunner(NetRunner? newRunner)
    {
        // The comparison keeps a known runner from being subscribed twice; its state is still set
        // to Started below.
        if (newRunner is not null && newRunner != Runner)
        {
            newRunner.PlayerJoined += OnPlayerJoined;
            newRunner.PlayerLeft += OnPlayerLeft;
            newRunner.Connected += OnConnected;
            newRunner.ConnectFailed += reason => Log.Error($"Connect failed {reason}");
            newRunner.Disconnected += OnDisconnected;
            newRunner.SceneLoaded += () => OnFinishJoinSession?.Invoke();
            newRunner.ShutDown += OnShutDown;
        }

        Runner = newRunner;
        // During quitting the state stays put, so no listener starts work on a closing game.
        if (!App.IsQuitting)
            ChangeState(newRunner is null ? ConnectionStatus.Disconnected : ConnectionStatus.Started);
    }

    private void OnActiveSceneChanged(Scene previous, Scene next)
    {
        if (IsInMenu)
            TryJoinLobby();
    }

    private void OnConnectionStatusChanged(bool isConnected)
    {
        if (isConnected && IsInMenu)
            TryJoinLobby();
    }

    private void OnPlayerJoined(PlayerId player)
    {
        OtherPlayerChange?.Invoke();
        Log.Info("<color=cyan>OnPlayerJoined</color>");
    }

    private void OnPlayerLeft(PlayerId player)
    {
        OtherPlayerChange?.Invoke();
        OnPlayerLeftEvent?.Invoke(player);
        roomSettingsController.UpdateRoomLevel();
        Log.Info("<color=cyan>OnPlayerLeft</color>");
    }

    private void OnConnected()
    {
        Log.Info("<color=cyan>OnConnectedToServer</color>");
        // The room's own properties replace the local ones, which matters when joining a room that
        // someone else set up.
        roomSettingsController.SetRoomProperties(Runner!.RoomInfo!.Properties);
        currentState = ConnectionStatus.Connected;
    }

    /// <summary>The runner's shutdown follows at once, and brings the menu back.</summary>
    private void OnDisconnected(CloseReason reason)
    {
        Log.Error("Disconnected from server");
        OnLeaveSession?.Invoke();
        ShowLoadingPopup();
    }

    private void OnShutDown(CloseReason reason)
    {
        // Left is the one reason treated as normal; others are logged as errors and sent to
        // analytics with the region.
        if (reason == CloseReason.Left)
        {
            Log.Info("<color=cyan>The player ended the network session.</color>");
        }
        else
        {
            Log.Error($"<color=cyan>The runner shut down: {reason.Describe()}</color>");
            AnalyticsController.OnDisconnected(reason.ToString(), NetSettings.Region);
        }

        objPool.ClearPool();
        // Stays until NetworkChanged reports null, which gives Disconnected, or a new runner,
        // which gives Started.
        ChangeState(ConnectionStatus.Disconnecting);
    }
}
