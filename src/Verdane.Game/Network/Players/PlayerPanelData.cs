/*
 * Copies one player's counters out of their network record into a row, and gives two comparisons
 * by which rows can be ordered.
 */
namespace Verdane.Game.Network;

/// <summary>A row of the scoreboard. In both orderings the better row is the greater.</summary>
public sealed class PlayerPanelData
{
    public PlayerId Player { get; init; }
    public string NickName { get; init; } = "";
    public int Level { get; init; }
    public int Deaths { get; init; }
    public int KilledEnemies { get; init; }
    public int KilledPlayers { get; init; }
    public int BadgeLevel { get; init; }
    public int Points { get; init; }

    /// <summary>
    /// A null record gives an empty row, without even the player's id. Points is left at 0 in
    /// either case.
    /// </summary>
    public static PlayerPanelData Of(PlayerId player, IPlayerCustomProperties? record) => record is null ? new() : new()
    {
        Player = player,
        NickName = record.Nickname,
        Level = record.Level,
        Deaths = record.Deaths,
        KilledEnemies = record.KilledEnemies,
        KilledPlayers = record.KilledPlayers,
        BadgeLevel = record.BadgeLevel,
    };

    public int CompareTo(PlayerPanelData other) => (Points, Level).CompareTo((other.Points, other.Level));

    /// <summary>
    /// Deaths change sides, so that fewer of them win a tie: 5 kills with 2 deaths against 5 with 4
    /// compares (5, 4) to (5, 2), which is positive.
    /// </summary>
    public int CompareByPVPStats(PlayerPanelData other) => (KilledPlayers, other.Deaths).CompareTo((other.KilledPlayers, Deaths));
}
