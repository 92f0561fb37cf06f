using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>Holds the room that is wanted or being played, and keeps its published level up to date.</summary>
public sealed class RoomSettingsController : SceneSingleton<RoomSettingsController>
{
    private const float SecondsBetweenLevels = 1;

    internal int maxPlayerInSesssion = 32;
    internal SceneName defaultScene = SceneName.Verdane;

    private Routine? levelUpdates;
    private bool isLevelOutdated;

    public static event Action? RoomSettingsChange;

    public RoomSettings CurrentRoomSettings
    {
        get => field ??= new RoomSettings(defaultScene, false, false, "", PlayerSaveController.CurrentPlayerSave?.Level ?? 0, 0);
        private set;
    }

    public int MaxPlayerInSesssion => maxPlayerInSesssion;

    public bool IsRoomPVP => CurrentRoomSettings.IsPvp;

    public bool IsSinglePlayer => CurrentRoomSettings.IsSinglePlayer;

    protected override bool DontDestroySingletonOnLoad => true;

    /// <summary>A tie goes to the even level.</summary>
    public static int GetAveragePlayersLevel()
    {
        var players = PlayerCustomPropertiesController.GetAllProperties().Values;
        return players.Any() ? (int)Math.Round(players.Average(player => player.Level)) : 0;
    }

    public void SetRoomSetings(RoomSettings newSettings)
    {
        CurrentRoomSettings = newSettings;
        RoomSettingsChange?.Invoke();
    }

    /// <summary>A room only says that it has a password, so the one that this player set or typed is kept.</summary>
    public void SetRoomProperties(RoomProperties properties)
    {
        var room = new RoomSettings(properties);
        if (room.IsPrivate && CurrentRoomSettings.IsPrivate)
            room.Password = CurrentRoomSettings.Password;
        SetRoomSetings(room);
    }

    public void SetRoomProperties(SceneName sceneName, bool isPvp, bool isSinglePlayer, string password = "", int monstersLevelToAdd = 0)
    {
        var room = CurrentRoomSettings;
        (room.SceneName, room.IsPvp, room.IsSinglePlayer) = (sceneName, isPvp, isSinglePlayer);
        (room.Password, room.MonstersLevelToAdd) = (password, monstersLevelToAdd);
        RoomSettingsChange?.Invoke();
    }

    public void SetScene(SceneName newScene)
    {
        CurrentRoomSettings.SceneName = newScene;
        RoomSettingsChange?.Invoke();
    }

    public void SetSinglePlayer(bool isSinglePlayer)
    {
        CurrentRoomSettings.IsSinglePlayer = isSinglePlayer;
        RoomSettingsChange?.Invoke();
    }

    /// <summary>
    /// Has the master tell the room its level, if that has changed. It does so only now and then, as a modified game could come, go and change
    /// its own level in every frame.
    /// </summary>
    public void UpdateRoomLevel()
    {
        isLevelOutdated = true;
        if (levelUpdates is not { IsRunning: true })
            levelUpdates = StartRoutine(KeepLevelUpToDate());
    }

    protected override void OnStart()
    {
        PlayerCustomPropertiesController.OnPlayerLevelChange += UpdateRoomLevel;
        PlayerCustomPropertiesController.OnCustomPropertiesRemove += OnPlayerRemoved;
    }

    protected override void OnDestroy()
    {
        PlayerCustomPropertiesController.OnPlayerLevelChange -= UpdateRoomLevel;
        PlayerCustomPropertiesController.OnCustomPropertiesRemove -= OnPlayerRemoved;
        base.OnDestroy();
    }

    private static void PublishLevel(RoomSettings room)
    {
        if (RelayNetworkConnection.Runner is not { IsMaster: true } runner)
            return;

        room.Level = GetAveragePlayersLevel();
        if (runner.RoomInfo!.Properties.GetValueOrDefault(RoomProperties.Level) != room.Level)
            runner.SetRoomProperties(room.GetPropertise());
    }

    private IEnumerator<Wait> KeepLevelUpToDate()
    {
        while (isLevelOutdated)
        {
            isLevelOutdated = false;
            PublishLevel(CurrentRoomSettings);
            yield return Wait.Seconds(SecondsBetweenLevels);
        }
    }

    private void OnPlayerRemoved(IPlayerCustomProperties player) => UpdateRoomLevel();
}
