namespace Verdane.Game.Enemies;

/// <summary>Keeps the places of an area's killed enemies empty for a while, so that it can be cleared.</summary>
internal sealed class KillCooldown
{
    private float timeToSpawnEnemiesAfterKill;

    /// <summary>The kills that fell within the cooldown of an earlier one.</summary>
    public int Kills { get; private set; }

    public bool IsRunning => Time.Now <= timeToSpawnEnemiesAfterKill;

    public static float LengthFor(int players, List<PlayerToSpawnInterval> intervals)
    {
        var index = intervals.FindIndex(entry => entry.playersCount >= players);
        return intervals[index < 0 ? ^1 : index].spawnInterval;
    }

    /// <summary>Counts a kill and starts the cooldown over.</summary>
    public void SetupTimeToSpawnEnemies(float seconds)
    {
        Kills = IsRunning ? Kills + 1 : 0;
        timeToSpawnEnemiesAfterKill = Time.Now + seconds;
    }

    public void ForgetIfOver()
    {
        if (!IsRunning)
            Kills = 0;
    }
}
