using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>A room as the game sees it: one that is wanted, listed in the lobby, or being played.</summary>
public sealed class RoomSettings(SceneName sceneName, bool isPvp, bool isSinglePlayer, string password, int level, int monstersLevelToAdd)
{
    /// <summary>What the lobby sees in place of a password.</summary>
    private const string PrivateMarker = "*";

    public RoomSettings(RoomProperties properties) : this(
        (SceneName)(Number(properties, "MAP") ?? (int)ProjectPredefinedValuesController.Instance.Data.defaultScene),
        isPvp: Number(properties, "PVP") == 1,
        isSinglePlayer: false,
        password: properties.GetValueOrDefault("PSW").Text ?? "",
        level: Number(properties, RoomProperties.Level) ?? 1,
        monstersLevelToAdd: Number(properties, "MLA") ?? 0)
    {
    }

    public SceneName SceneName { get; set; } = sceneName;

    public bool IsPvp { get; set; } = isPvp;

    public bool IsSinglePlayer { get; set; } = isSinglePlayer;

    /// <summary>What the player typed. Settings read from a room hold only a marker.</summary>
    public string Password { get; set; } = password;

    /// <summary>The average level of the room's players.</summary>
    public int Level { get; set; } = level;

    public int MonstersLevelToAdd { get; set; } = monstersLevelToAdd;

    public bool IsPrivate => Password != "";

    public GameModeType GameMode => IsPvp ? GameModeType.PVP : GameModeType.Story;

    internal AnalyticsController.PlayType PlayType =>
        IsSinglePlayer ? AnalyticsController.PlayType.SinglePlayer
        : IsPvp ? AnalyticsController.PlayType.PvP
        : AnalyticsController.PlayType.NotSinglePvE;

    public RoomProperties GetPropertise() => new()
    {
        ["MAP"] = (int)SceneName,
        ["PVP"] = IsPvp ? 1 : 0,
        [RoomProperties.Level] = Level,
        ["PSW"] = IsPrivate ? PrivateMarker : "",
        ["MLA"] = MonstersLevelToAdd,
    };

    private static int? Number(RoomProperties properties, string key) =>
        properties.TryGetValue(key, out var value) && !value.IsText ? value.Number : null;
}
