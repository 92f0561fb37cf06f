/*
 * The list is indexed by type on first use; later changes to the list go unseen, and the setter
 * replaces only the indexed entry.
 */
namespace Verdane.Game.Player;

/// <summary>Finds a player's stat by its type.</summary>
public sealed class PlayerStatsManager : Component
{
    internal List<IPlayerStat> playerStats = [];

    private Dictionary<PlayerStatType, IPlayerStat> ByType => field ??= playerStats.ToDictionary(stat => stat.StatType);

    public IPlayerStat this[PlayerStatType type]
    {
        get => ByType[type];
        set => ByType[type] = value;
    }
}
