namespace Verdane.Game.Foundation;

/// <summary>How long bodies lie, by the name of the time.</summary>
public sealed class ChinaReleaseDeathTimeChanger : ChinaReleaseSwitcher
{
    [Wired] internal EnemyDeathController deathController;
    internal List<ChinaSwitcherData<string, float>> bodyDisappearProperties = [];
}
