using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>Holds the room that is wanted or being played, and keeps its published level up to date.</summary>
public sealed class RoomSettingsController : SceneSingleton<RoomSettingsController>
{
    internal int maxPlayerInSesssion = 32;
    internal SceneName defaultScene = SceneName.Verdane;

    private Routine? levelUpdates;
    private bool isLevelOld;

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

    /// <summary>Has the master say the players' level anew, at most once a second, however fast modified games come, go and change theirs.</summary>
    public void UpdateRoomLevel()
    {
        isLevelOld = true;
        levelUpdates ??= StartRoutine(UpdateLevel());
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

    private IEnumerator<Wait> UpdateLevel()
    {
        while (isLevelOld)
        {
            isLevelOld = false;
            if (RelayNetworkConnection.Runner is { IsMaster: true } runner)
            {
                CurrentRoomSettings.Level = GetAveragePlayersLevel();
                runner.SetRoomProperties(CurrentRoomSettings.GetPropertise());
            }

            yield return Wait.Seconds(1);
        }

        levelUpdates = null;
    }

    private void OnPlayerRemoved(IPlayerCustomProperties player) => UpdateRoomLevel();
}
