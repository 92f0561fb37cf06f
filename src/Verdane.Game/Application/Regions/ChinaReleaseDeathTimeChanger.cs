/*
 * Overwrites two delays of a death controller with the values recorded for the release, found by
 * the names of the fields themselves, so renaming a field there means renaming its entry.
 */
namespace Verdane.Game.Application;

/// <summary>How long bodies lie, by the name of the time.</summary>
public sealed class ChinaReleaseDeathTimeChanger : ChinaReleaseSwitcher
{
    [Wired] internal EnemyDeathController deathController;
    internal List<ChinaSwitcherData<string, float>> bodyDisappearProperties = [];

    public override void Apply(bool isChineseRelease)
    {
        deathController.enemyFallDelayTime = TimeOf(nameof(deathController.enemyFallDelayTime)) ?? deathController.enemyFallDelayTime;
        deathController.enemyDisappearDelayTime =
            TimeOf(nameof(deathController.enemyDisappearDelayTime)) ?? deathController.enemyDisappearDelayTime;

        // Takes the first entry of that name; null, unlike a recorded delay of 0, keeps the
        // present value.
        float? TimeOf(string name) =>
            bodyDisappearProperties.FindAll(entry => entry.Component == name) is [var found, ..] ? found.Version(isChineseRelease) : null;
    }
}
