/*
 * Each RunActivity call starts its own routine, so overlapping requests each raise toRun once,
 * after their own wait.
 */
namespace Verdane.Game.Foundation;

/// <summary>Raises an event a while after each request.</summary>
public sealed class DelayEvent : Component
{
    public readonly WiredEvent toRun = new();

    internal float delayTime;
    internal bool startOnStart;

    public void RunActivity() => StartRoutine(RunDelayed());

    protected override void OnStart()
    {
        if (startOnStart)
            RunActivity();
    }

    private IEnumerator<Wait> RunDelayed()
    {
        // The delay is read when the routine reaches this step; changing it later does not affect
        // a wait already begun.
        yield return Wait.Seconds(delayTime);
        toRun.Raise();
    }
}
