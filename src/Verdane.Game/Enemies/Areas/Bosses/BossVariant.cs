/*
 * Holds a boss's odds, stats and name, and turns an enemy into a boss and back. Promote saves the
 * enemy's own stats in PreviousEnemyStat and hooks Restore to its disable event. Restore then puts
 * back stats, tag, title and map marker, working from the enemy alone.
 */
namespace Verdane.Game.Enemies;

/// <summary>What turns an ordinary enemy into a boss for one life.</summary>
public sealed class BossVariant
{
    /// <summary>Per cent.</summary>
    internal int bossSpawnProbability;
    [Wired] internal ScalableZombieStats bossFodderStats;
    internal float enemySizeMultiplier = 1.3f;
    internal string nameLocalized = "";

    /// <summary>Seconds for which a boss that was killed stays away, even when whoever lured it out of its area comes back.</summary>
    internal float absence;

    private float absenceEnd;

    public static void Restore(Enemy enemy)
    {
        // Saved stats are the mark of a promoted enemy, so a second call, or one for an ordinary
        // enemy, does nothing.
        if (enemy.PreviousEnemyStat is not { } ownStats)
            return;

        enemy.PreviousEnemyStat = null;
        enemy.OnDisableEvent -= Restore;
        enemy.EnemyStats.ChangeStatsContainer(ownStats);
        enemy.EnemyStats.IsBoss = false;
        enemy.EnemyInfoStats?.TitleKey = "";
        enemy.Object.Tagged(GameTags.Zombie);
        if (enemy.GetInChildren<MapAgent>(includeInactive: true) is { } marker)
        {
            marker.RemoveFromMap();
            marker.ShowType = MapAgent.ShowOn.MiniMap;
        }
    }

    /// <summary>
    /// With a probability of 30, draws of 0 to 29 pass. At 0 none does, and at 100 only the absence
    /// can refuse.
    /// </summary>
    public bool ShouldBossSpawn() => Time.Now >= absenceEnd && Rng.Range(0, 100) < bossSpawnProbability;

    /// <summary>
    /// The latest call wins, even if it ends the absence sooner; zero seconds ends it at once.
    /// </summary>
    public void StayAway(float seconds) => absenceEnd = Time.Now + seconds;

    public void Promote(Enemy enemy)
    {
        var stats = enemy.EnemyStats;
        enemy.Object.Tagged(GameTags.ZombieBoss);
        enemy.Transform.LocalScale = new Vector3(enemySizeMultiplier);
        enemy.OnDisableEvent += Restore;
        // Must be read before the container is swapped, or Restore would bring back the boss's
        // stats.
        enemy.PreviousEnemyStat = stats.scalableEnemyStats;
        stats.ChangeStatsContainer(bossFodderStats);
        stats.SetStatsBasedOnLevel(stats.DifficultyLevel);
        stats.IsBoss = true;
        enemy.GetInChildren<MapAgent>()?.ShowType = MapAgent.ShowOn.Map | MapAgent.ShowOn.MiniMap;
        if (enemy.EnemyInfoStats is not { } panel)
            return;

        if (nameLocalized.Length == 0)
            Log.Error("Localized text is empty", enemy);
        else
            panel.TitleKey = nameLocalized;
    }
}
