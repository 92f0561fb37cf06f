/*
 * Joins a room by name, leaves it or cuts the connection, and opens dummy rooms. Joining goes
 * through LobbyManager, with the scene picked in the maps list that OnStart fills. The dummy rooms
 * are made by CreateRoom, which gives each a NetRunner on a scene object of its own and locks them
 * with the same random password.
 */
namespace Verdane.Development;

/// <summary>Joins and leaves rooms by hand, and fills the lobby with rooms in which nobody plays.</summary>
public sealed class DevRelayTools : Component
{
    private const int Numbers = 999999;
    private const int MostPlayers = 4;

    /// <summary>Keeps players out of the rooms, which are only there to be listed.</summary>
    private static readonly string Lock = $"{Guid.NewGuid()}";

    [Wired] internal MapList mapData;
    [Wired] internal DropDown mapsList;
    [Wired] internal SceneObject networkStats;

    /// <summary>
    /// Read anew at each use, so a dummy room takes the scene and levels that are set at that
    /// moment.
    /// </summary>
    private static RoomSettings Room => RoomSettingsController.Instance.CurrentRoomSettings;

    public void SetupMapSelect()
    {
        // DevTest comes after the maps, so its index equals their count: with 3 maps at 0 to 2, it
        // is 3. JoinDevScene relies on that order, and JoinDevelopmentRoom on the texts being
        // names of SceneName values.
        mapsList.SetOptions([.. mapData.Maps.Select(static map => $"{map.SceneName}"), $"{SceneName.DevTest}"]);
        mapsList.SetQuietly(0);
    }

    public void JoinDevScene()
    {
        // Picks DevTest, the option after the last map, because JoinDevelopmentRoom takes its
        // scene from the text of the list.
        mapsList.SetQuietly(mapData.Maps.Count);
        JoinDevelopmentRoom("devScene");
    }

    public void JoinDevelopmentRoom(string roomName)
    {
        if (LobbyManager.Instance.IsConnectedToGame)
        {
            DevReport.Say("Leave this room first. Others are joined from the main menu.");
            return;
        }

        if (!Enum.TryParse<SceneName>(mapsList.Text, out var scene))
        {
            Log.Error("Bad sceneName in dropdown", this);
            return;
        }

        // JoinSession gets only the room's name, so the scene and mode have to be in the room
        // settings before it is called.
        RoomSettingsController.Instance.SetRoomProperties(scene, isPvp: false, isSinglePlayer: false);
        if (LobbyManager.Instance.JoinSession(roomName, joinByMatchmaking: true))
            Tell("Joinning...", $"joining to session {roomName}");
    }

    public void TestDisconnect()
    {
        DevReport.Say("Cutting the connection.");
        RelayNetworkConnection.Current?.DisconnectNetwork();
    }

    public void LeaveRoom() => LobbyManager.Instance.LeaveSession();

    public void ShowRoomSettings() => Tell(
        "Relay settings",
        $"{Room.SceneName} pvp:{Room.IsPvp}, single:{Room.IsSinglePlayer}, lvl:{Room.Level}, Enemy+lvl:{Room.MonstersLevelToAdd}");

    public void ShowNetworkStats() => networkStats.SetActive(!networkStats.IsActive);

    public async void CreateDummyClassicRoom() => await CreateRoom(MostPlayers, false, "[4 MAX] [Classic] DummyRoom");

    public async void CreateDummyPvpRoom() => await CreateRoom(MostPlayers, true, "[4 MAX] [PVP] DummyRoom");

    /// <summary>
    /// One seat is enough to make the room full, since the runner that opens it takes that seat.
    /// </summary>
    public async void CreateDummyClassicFullRoom() => await CreateRoom(1, false, "[FULL] [Classic] DummyRoom");

    public async void CreateDummyPvpFullRoom() => await CreateRoom(1, true, "[FULL] [PVP] DummyRoom");

    public async void CreateClusterDummyRooms(int roomCount)
    {
        // Opens the rooms one after another, each awaited before the next. The range for seats
        // ends at MostPlayers + 1 so that 4 can be drawn too, and a draw above 0.5 makes the room
        // PvP. The index and the random number both end up in the name, as in
        // DummyRoom_Cluster_0_4217.
        for (var room = 0; room < roomCount; room++)
            await CreateRoom(Rng.Range(1, MostPlayers + 1), Rng.Range(0, 1f) > 0.5f, $"DummyRoom_Cluster_{room}_");
    }

    /// <summary>Rooms of one name are one room: the first gets a seat taken by each of the others.</summary>
    public async void CreateClusterSameNameRooms(int roomCount)
    {
        // The view is found even while it is inactive, so its menu needn't be open.
        var name = Stage.Find<LobbyCreateRoomView>(includeInactive: true)?.RoomName ?? "";
        // The names have to be exactly the same for the runners to meet in one room, so no number
        // is added.
        for (var room = 0; room < roomCount; room++)
            await CreateRoom(MostPlayers, false, name, addNrAtEnd: false);
    }

    /// <summary>Opens a room of the current map, which is listed but lets nobody in.</summary>
    public async Task CreateRoom(int maxPlayers, bool isPvp, string roomPrefix, bool addNrAtEnd = true)
    {
        // Names the holder object and, unless addNrAtEnd is false, the room too: the prefix
        // DummyRoom and 4217 give DummyRoom4217.
        var number = Rng.Range(0, Numbers);
        var holder = new SceneObject($"DummyRunner{number}");
        var runner = holder.Add(new NetRunner());
        var name = addNrAtEnd ? $"{roomPrefix}{number}" : roomPrefix;

        // A copy, so that the player's own next room stays as it was.
        var room = new RoomSettings(Room.SceneName, isPvp, isSinglePlayer: false, Lock, Room.Level, Room.MonstersLevelToAdd);
        // The request names the scene, but the loader is a dummy on the same holder and OwnsScene
        // answers false for every scene, so the runner claims none of those that are loaded.
        var hasStarted = await runner.JoinRoom(new RoomRequest
        {
            Name = name,
            MaxPlayers = maxPlayers,
            Password = room.Password,
            Scene = (int)room.SceneName,
            Properties = room.GetPropertise(),
            SceneLoader = holder.Add(new DummySceneNetworkSceneController()),
            OwnsScene = static _ => false,
        });

        // A failed join comes back as false, and the reason is then read from the runner.
        if (hasStarted)
            DevReport.Say($"Opened the room {name}.");
        else
            Log.Error($"Failed to start game {runner.ShutdownReason}", this);
    }

    protected override void OnStart() => SetupMapSelect();

    private static void Tell(string title, string text)
    {
        DevReport.Say(text);
        PopupWindowsManager.Instance.ShowPopup(new MessageWindowData(title, text, PopupResult.Ok) { IsLocalized = true }, null);
    }
}
