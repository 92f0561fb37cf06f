namespace Verdane.Game.Application;

/// <summary>The spawn lists of enemy areas.</summary>
public sealed class ChinaReleaseEnemySpawnerChanger : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<RandomEnemySpawner, ZombieSpawn[]>> spawnsToChange = [];

    /// <summary>Lets go of the form that a release does not use.</summary>
    public void RemoveReferences(bool isChineseRelease) => spawnsToChange.ForEach(entry => Array.Clear(entry.Version(!isChineseRelease)));

    public override void Apply(bool isChineseRelease)
    {
        foreach (var entry in spawnsToChange)
            entry.Component.zombiesAndTheirLevels = entry.Version(isChineseRelease);
        RemoveReferences(isChineseRelease);
    }
}
