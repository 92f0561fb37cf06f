/*
 * Hands each quest spawner the spawn list of the release, then empties the list of the other one,
 * so Apply cannot switch back afterwards.
 */
namespace Verdane.Game.Application;

/// <summary>The spawn lists of quests.</summary>
public sealed class ChinaReleaseKillQuestEnemySpawnerChanger : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<KillQuestSpawner, List<KillQuestZombieSpawn>>> spawnsToChange = [];

    /// <inheritdoc cref="ChinaReleaseEnemySpawnerChanger.RemoveReferences"/>
    public void RemoveReferences(bool isChineseRelease) => spawnsToChange.ForEach(entry => entry.Version(!isChineseRelease).Clear());

    public override void Apply(bool isChineseRelease)
    {
        // The two forms must be separate lists, or the clearing below would empty the chosen one.
        foreach (var entry in spawnsToChange)
            entry.Component.zombieSpawns = entry.Version(isChineseRelease);
        RemoveReferences(isChineseRelease);
    }
}
