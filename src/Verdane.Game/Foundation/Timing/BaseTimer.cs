namespace Verdane.Game.Foundation;

/// <summary>A countdown that ticks at its start, at every <see cref="TickWait"/> and at its end.</summary>
public abstract class BaseTimer : Component
{
    internal readonly WiredEvent onFinishEvent = new();
    internal float time = 1;
    internal bool startOnEnable;
    internal bool useUnscaledTime;

    private float remaining;
    private float startTimerTime;

    public event Action? onFinish;

    public float Remaining => remaining - (GetCurrentApplicationTime() - startTimerTime);

    protected Wait TickWait { get; set; } = Wait.Frame;

    public float GetCurrentApplicationTime() => useUnscaledTime ? Time.UnscaledNow : Time.Now;

    /// <summary>A time that is not above 0 stands for the configured one.</summary>
    public void StartTimer(float newtime = -1)
    {
        remaining = newtime > 0 ? newtime : time;
        startTimerTime = GetCurrentApplicationTime();
        StopRoutines();
        StartRoutine(Tick());
    }

    public void StopTimer() => StopRoutines();

    public void ResetTimer() => StartTimer();

    public void FinishTimer()
    {
        StopTimer();
        EndTime();
    }

    /// <summary>The time already run still counts against the new length.</summary>
    public void SetRemainingTime(float seconds) => remaining = seconds;

    protected override void OnEnable()
    {
        if (startOnEnable)
            StartTimer();
    }

    protected abstract void OnTick();

    protected virtual void EndTime()
    {
        onFinishEvent.Raise();
        onFinish?.Invoke();
    }

    private IEnumerator<Wait> Tick()
    {
        do
        {
            OnTick();
            yield return TickWait;
        }
        while (Remaining > 0);

        OnTick();
        EndTime();
    }
}
