namespace Verdane.Game.Foundation;

/// <summary>The spawn lists of enemy areas.</summary>
public sealed class ChinaReleaseEnemySpawnerChanger : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<RandomEnemySpawner, ZombieSpawn[]>> spawnsToChange = [];

    /// <summary>Lets go of the form that a release does not use.</summary>
    public void RemoveReferences(bool isChineseRelease) => spawnsToChange.ForEach(entry => Array.Clear(entry.Version(!isChineseRelease)));
}

/// <summary>The spawn lists of quests.</summary>
public sealed class ChinaReleaseKillQuestEnemySpawnerChanger : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<KillQuestSpawner, List<KillQuestZombieSpawn>>> spawnsToChange = [];

    /// <inheritdoc cref="ChinaReleaseEnemySpawnerChanger.RemoveReferences"/>
    public void RemoveReferences(bool isChineseRelease) => spawnsToChange.ForEach(entry => entry.Version(!isChineseRelease).Clear());
}

/// <summary>How long bodies lie, by the name of the time.</summary>
public sealed class ChinaReleaseDeathTimeChanger : ChinaReleaseSwitcher
{
    [Wired] internal EnemyDeathController deathController;
    internal List<ChinaSwitcherData<string, float>> bodyDisappearProperties = [];
}
