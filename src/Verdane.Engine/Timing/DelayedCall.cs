/*
 * Holds an action until the scaled clock reaches its due time. Poll has to be called regularly; it
 * does nothing before that time, after Cancel or once the owner is destroyed.
 */
namespace Verdane.Engine.Timing;

/// <summary>A call that is due later, once or repeatedly. It ends with its component.</summary>
public sealed class DelayedCall
{
    private readonly Action action;
    private readonly float? interval;
    private double dueTime;

    internal DelayedCall(Component owner, Action action, float delay, float? interval)
    {
        Owner = owner;
        this.action = action;
        this.interval = interval;
        dueTime = Time.PreciseNow + delay;
    }

    public bool IsPending { get => field && !Owner.IsDestroyed; private set; } = true;

    internal Component Owner { get; }

    public void Cancel() => IsPending = false;

    internal void Poll()
    {
        if (Time.PreciseNow < dueTime || !IsPending)
            return;
        // Settled before the action runs, so that a Cancel from inside the action lasts.
        IsPending = interval.HasValue;
        // Keeps the beat but makes up for no missed ones: with an interval of 1, a call due at 5.0
        // is next due at 6.0 if polled at 5.1, and at 7.3 if polled at 7.3.
        dueTime = Math.Max(dueTime + interval.GetValueOrDefault(), Time.PreciseNow);
        Callbacks.Run(action, Owner);
    }
}
