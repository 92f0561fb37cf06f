/*
 * Keeps the saved kill total from the moment of enabling as a baseline and reports the growth to
 * analytics on disabling: 120 kills then and 134 now make 14.
 */
namespace Verdane.Game.Application;

/// <summary>Reports how many zombies one game cost their lives.</summary>
public sealed class CurrentGameStatsController : Component
{
    private PlayerStats stats = null!;
    private int zombieKilledBeforeStart;

    public int ZombieKilled => stats.ZombieKilled - zombieKilledBeforeStart;

    protected override void OnEnable()
    {
        stats = PlayerSaveController.CurrentPlayerSave.Stats;
        zombieKilledBeforeStart = stats.ZombieKilled;
    }

    protected override void OnDisable() => AnalyticsController.OneGamePlayerStats(ZombieKilled);
}
