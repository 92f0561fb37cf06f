/*
 * Compares a quality level with a minimum and raises one of two events, at each change of quality
 * and whenever StartEvent is called. A level equal to the minimum is sufficient.
 */
namespace Verdane.Game.Combat;

/// <summary>Switches effects on or off with the quality level.</summary>
public sealed class EventByQuality : Component
{
    public readonly WiredEvent OnSufficientQuality = new();
    public readonly WiredEvent OnLowerQuality = new();

    internal int minQualityLvl;
    internal bool runOnStart;

    public void StartEvent() => StartEvent(UserGameSettings.Settings.qualityLevel);

    public void StartEvent(int qualityLevel) => (qualityLevel < minQualityLvl ? OnLowerQuality : OnSufficientQuality).Raise();

    protected override void OnStart()
    {
        GameManager.Current?.OnQualityChanged += StartEvent;
        // Without runOnStart, neither event is raised here, and the wired objects stay as they are
        // until the quality changes or StartEvent is called.
        if (runOnStart)
            StartEvent();
    }

    protected override void OnDestroy() => GameManager.Current?.OnQualityChanged -= StartEvent;
}
