using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>Keeps the game in the lobby while the menu is shown, and takes it into rooms and out of them.</summary>
public sealed class LobbyManager : SceneSingleton<LobbyManager>, IAutoFindSingleton
{
    public const float ScreenFadeDelay = 1;

    [Wired] internal NetworkPool objPool;
    [Wired] internal SingleSceneNetworkSceneController sceneLoader;
    [Wired] internal SessionListController sessionsList;
    [Wired] internal RoomSettingsController roomSettingsController;
    [Wired] internal RegionsList networkRegions;

    /// <summary>
    /// How many rooms quick join tries before it gives up. In the list homes take turns, so it has met a room that means well long before.
    /// </summary>
    internal int mostRoomsToTry = 10;

    private readonly RelayConnectionState connection;
    private Routine? soloStart;

    public LobbyManager()
    {
        connection = new RelayConnectionState(this);
        connection.Changed += () => Callbacks.Run(SessionStateChanged, this);
        connection.RunnerArrived += SubscribeToRunner;
    }

    public event Action? OnStartSession;
    public event Action? SessionStateChanged;

    /// <summary>A shared room has let the player in. The current settings are now the room's own, whatever the lobby's list said.</summary>
    public event Action? OnEnterRoom;

    /// <summary>The room's scene has loaded.</summary>
    public event Action? OnFinishJoinSession;

    /// <summary>A room could not be entered; with the relay's reason, if it gave one.</summary>
    public event Action<CloseReason?>? OnJoinFailed;

    public event Action? OnLeaveSession;
    public event Action? OtherPlayerChange;
    public event Action<PlayerId>? OnPlayerLeftEvent;

    public NetRunner? Runner => connection.Runner;

    public SessionListController SessionsList => sessionsList;

    public bool IsConnectedToLobby => connection.IsInLobby;

    public bool IsConnectingToRelay => connection.IsConnecting;

    public bool IsConnectedToGame => connection.IsInGame;

    public bool IsInMenu => !GameSceneManager.IsActiveSceneAPlayScene();

    protected override bool DontDestroySingletonOnLoad => true;

    protected override bool DestroyGameobjectDuplicate => true;

    public void TryJoinLobby() => connection.TryJoinLobby();

    public void ChangeRegion(string newRegion)
    {
        Log.Info($"Change region to: {newRegion}");
        if (IsConnectedToGame)
        {
            Log.Error("Region change not avaible in session");
            return;
        }

        NetSettings.Region = newRegion;
        connection.RejoinLobby();
    }

    /// <summary>False, after telling the player why, if they could not join or create this room whatever its password.</summary>
    public bool IsAdmitted(string sessionName) => IsAdmitted(sessionsList.Find(sessionName), roomSettingsController.CurrentRoomSettings);

    /// <summary>
    /// Joins the room, or creates it with the current room settings, which may be for playing alone. False, after telling the player, if
    /// they may not.
    /// </summary>
    public bool JoinSession(string? sessionName = null, bool joinByMatchmaking = false)
    {
        var settings = roomSettingsController.CurrentRoomSettings;
        if (settings.IsSinglePlayer)
        {
            JoinSinglePlayer();
            return true;
        }

        var wanted = string.IsNullOrEmpty(sessionName) && joinByMatchmaking ? settings : null;
        if (wanted is not null)
            sessionName = sessionsList.FindAvailableSession(wanted);

        var listed = sessionsList.Find(sessionName);
        if (listed is not null)
            settings = new RoomSettings(listed.Properties) { Password = settings.Password };
        if (!IsAdmitted(listed, settings))
            return false;

        if (string.IsNullOrEmpty(sessionName))
        {
            sessionName = wanted is null ? sessionsList.GetUniqueRoomName() : sessionsList.GetMeetingRoomName(wanted);
            Log.Info($"<color=cyan>Creating new room {sessionName}</color>");
        }

        roomSettingsController.SetRoomSetings(settings);
        StartRoutine(StartSessionRoutine(sessionName, settings, wanted, mostRoomsToTry));
        return true;
    }

    /// <summary>A second click on the way there changes nothing.</summary>
    public void JoinSinglePlayer()
    {
        if (soloStart is { IsRunning: true })
            return;

        roomSettingsController.SetSinglePlayer(true);
        soloStart = StartRoutine(StartSessionRoutine(PlayerSaveController.Nickname, roomSettingsController.CurrentRoomSettings));
    }

    public void LeaveSession()
    {
        if (!IsConnectedToGame)
        {
            Log.Error($"Cant leave session, because is not in session, {connection.State}");
            return;
        }

        Log.Info("Manual leave session");
        OnLeaveSession?.Invoke();
        StartRoutine(LeaveRoutine());
    }

    protected override void OnStart()
    {
        // It may have been chosen in a release that offers others.
        if (networkRegions.AvailableRegions.Any(offered => offered.Region == GamePrefs.RelayRegion))
            NetSettings.Region = GamePrefs.RelayRegion;

        Stage.ActiveSceneChanged += OnActiveSceneChanged;
        RelayNetworkConnection.NetworkChanged += connection.TakeRunner;
        InternetConnectionStatus.Instance.OnConnectionStatusChanged += OnConnectionStatusChanged;
        sceneLoader.MapFound += OnMapFound;
        TryJoinLobby();
    }

    protected override void OnDestroy()
    {
        Stage.ActiveSceneChanged -= OnActiveSceneChanged;
        RelayNetworkConnection.NetworkChanged -= connection.TakeRunner;
        InternetConnectionStatus.Current?.OnConnectionStatusChanged -= OnConnectionStatusChanged;
        Runner?.ShutDown -= OnShutDown;
        base.OnDestroy();
    }

    private static void ShowLoadingPopup() => PopupWindowsManager.Current?.ShowPopup(new LoadingWindowData(clearCameraTarget: true), null);

    /// <summary>Tells the player why they may not enter, or make, a room. For a private one the keypad does.</summary>
    private void ShowRefusal(string message) => PopupWindowsManager.Instance.ShowPopup(
        new MessageWindowData(null, message, PopupResult.Ok) { MessageValues = [sessionsList.MapsData.MinLvlForPVP] });

    private bool IsAdmitted(RoomListing? listed, RoomSettings settings)
    {
        var refusal = listed is null ? sessionsList.GetRefusal(settings) : sessionsList.GetRefusal(listed);
        if (refusal is not null)
            ShowRefusal(refusal);
        return refusal is null;
    }

    /// <param name="wanted">Given when any such room will do; the choice is then made again at the last moment.</param>
    /// <param name="tries">How many rooms to try in that case.</param>
    private IEnumerator<Wait> StartSessionRoutine(string sessionName, RoomSettings roomSettings, RoomSettings? wanted = null, int tries = 1)
    {
        ShowLoadingPopup();
        yield return Wait.Seconds(ScreenFadeDelay);
        if (connection.IsStartingSession || IsConnectedToGame)
        {
            Log.Error(connection.State == ConnectionStatus.Connected
                ? "Join game was called in game, this is not allowed."
                : "Join game was called a second time before finishing first one, this is not allowed.");
            yield break;
        }

        connection.IsStartingSession = true;
        yield return Wait.For(connection.PrepareRunner(roomSettings.IsSinglePlayer));
        yield return Wait.Frame;
        if (wanted is not null)
        {
            if (sessionsList.Find(sessionsList.FindAvailableSession(wanted)) is { } open)
                (sessionName, roomSettings) = (open.Name, new RoomSettings(open.Properties));
            else
                (sessionName, roomSettings) = (sessionsList.GetMeetingRoomName(wanted), wanted);
            roomSettingsController.SetRoomSetings(roomSettings);
        }

        var isReady = connection.State == (roomSettings.IsSinglePlayer ? ConnectionStatus.Started : ConnectionStatus.InLobby);
        connection.IsStartingSession = false;
        if (isReady)
        {
            var runner = Runner!;
            yield return Wait.For(StartSession(runner, sessionName, roomSettings));
            if (runner.IsRunning)
                yield break;

            if (wanted is not null && runner.ShutdownReason is { IsOfRoom: true } refusal)
                TryNextRoom(sessionName, refusal, wanted, tries - 1);
            else
                FixStateOnFailed(runner.ShutdownReason);
        }
        else
        {
            Log.Error("Can't start multiplayer game without the lobby");
            FixStateOnFailed(null);
        }
    }

    private IEnumerator<Wait> StartSession(NetRunner runner, string sessionName, RoomSettings roomSettings)
    {
        connection.State = ConnectionStatus.Connecting;
        OnStartSession?.Invoke();
        roomSettings.Level = PlayerSaveController.CurrentPlayerSave.Level;
        PlayerCustomPropertiesController.SetupLocalProperties();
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

        AnalyticsController.LaunchGame(roomSettings.PlayType);
        if (runner.IsRunning)
        {
            connection.ChangeState(ConnectionStatus.Connected);
            Log.Info($"<color=cyan>Started session: Ok '{sessionName}' </color>");
        }
        else
        {
            Log.Error($"Failed to start game {runner.ShutdownReason}");
        }
    }

    private void TryNextRoom(string sessionName, CloseReason refusal, RoomSettings wanted, int tries)
    {
        // One that has just filled up may have a place again later, and the list says so.
        if (refusal != CloseReason.RoomFull)
            sessionsList.PassOver(sessionName);

        if (tries > 0)
            StartRoutine(StartSessionRoutine(sessionName, wanted, wanted, tries));
        else
            FixStateOnFailed(refusal, "Lobby_NoRoomToJoin");
    }

    /// <param name="message">The key of the text that says why, if not that of the reason.</param>
    private void FixStateOnFailed(CloseReason? reason, string? message = null)
    {
        if (IsInMenu)
        {
            PopupWindowsManager.Current?.HidePopup(PopupType.Loading);
            SessionStateChanged?.Invoke();
            TryJoinLobby();
            if (reason is not { MeansSilence: false } refusal)
                LobbyActions.ShowNoInternetMessage();
            else if (!roomSettingsController.CurrentRoomSettings.IsPrivate)
                ShowRefusal(message ?? refusal.RefusalKey);
        }
        else
        {
            sceneLoader.ReturnToMenu();
        }

        OnJoinFailed?.Invoke(reason);
    }

    private IEnumerator<Wait> LeaveRoutine()
    {
        var runner = Runner;
        ShowLoadingPopup();
        yield return Wait.Seconds(ScreenFadeDelay);
        if (runner is not { ShutdownReason: null })
            yield break;

        connection.ChangeState(ConnectionStatus.Disconnecting);
        RelayNetworkConnection.Instance.DisconnectNetwork();
    }

    private void SubscribeToRunner(NetRunner runner)
    {
        runner.PlayerJoined += OnPlayerJoined;
        runner.PlayerLeft += OnPlayerLeft;
        runner.Connected += OnConnected;
        runner.ConnectFailed += reason => Log.Error($"Connect failed {reason}");
        runner.Disconnected += OnDisconnected;
        runner.SceneLoaded += () => OnFinishJoinSession?.Invoke();
        runner.ShutDown += OnShutDown;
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
        roomSettingsController.SetRoomProperties(Runner!.RoomInfo!.Properties);
        connection.State = ConnectionStatus.Connected;
    }

    private void OnMapFound(NetRunner runner)
    {
        if (!runner.IsSolo)
            OnEnterRoom?.Invoke();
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
        connection.ChangeState(ConnectionStatus.Disconnecting);
    }
}
