/*
 * Answers the item's OnUseAt with OnUse at once, and with OnUseDelay on the first frame at least
 * 0.1 seconds later by default.
 */
namespace Verdane.Game.Items;

/// <summary>Raises one event with each use of an item, and another a moment later.</summary>
public sealed class AfterItemUseDelayController : Component
{
    public readonly WiredEvent OnUse = new();
    public readonly WiredEvent OnUseDelay = new();

    [Wired] internal ItemBehavior itemBehavior;
    internal float delay = 0.1f;

    private float? timerStart;

    protected override void OnCreate() => itemBehavior.OnUseAt += StartTimer;

    protected override void OnFrame()
    {
        if (timerStart is not { } start || Time.Now < start + delay)
            return;
        timerStart = null;
        OnUseDelay.Raise();
    }

    private void StartTimer(Vector3 point)
    {
        // A use during the wait restarts it, so quick uses share one OnUseDelay.
        timerStart = Time.Now;
        OnUse.Raise();
    }
}
