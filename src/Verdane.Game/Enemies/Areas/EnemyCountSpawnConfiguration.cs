namespace Verdane.Game.Enemies;

/// <summary>How many enemies an area keeps, by its level and the players in it.</summary>
public sealed class EnemyCountSpawnConfiguration
{
    /// <summary>The present cap.</summary>
    internal int maxZombieCount = 5;
    internal bool automaticMaxZombieCount = true;
    internal int minZombieCountForRandom = 2;

    /// <summary>The cap at level 0, from one player to a full party.</summary>
    internal MinMax<int> minLvlZombiesCountForPlayers = (5, 12);

    /// <summary>The cap at the map's highest level, from one player to a full party.</summary>
    internal MinMax<int> maxLvlZombiesCountForPlayers = (8, 14);
    internal int maxPlayersInSpawnerRangeIncreasingEnemies = 3;

    /// <param name="players">How many are inside.</param>
    /// <param name="levelShare">The area's middle level as a share of the map's highest.</param>
    public int CapFor(int players, float levelShare)
    {
        var low = GetZombiesCountForCurrentPlayers(minLvlZombiesCountForPlayers, players);
        var high = GetZombiesCountForCurrentPlayers(maxLvlZombiesCountForPlayers, players);
        return Scalar.Floor(levelShare * (high - low) + low + 0.5f);
    }

    private int GetZombiesCountForCurrentPlayers(MinMax<int> range, int players)
    {
        var perPlayer = (float)(range.Max - range.Min) / (maxPlayersInSpawnerRangeIncreasingEnemies - 1);
        return Math.Min(range.Max, Scalar.Ceiling(range.Min + (players - 1) * perPlayer));
    }
}
