namespace Verdane.Game.Player;

/// <summary>The queue of effects on one stat.</summary>
public sealed class EffectExecution
{
    private readonly Queue<OverTimeEffect> waiting = new();
    private float valueWaiting;
    private float valuePerSecond;
    private float remainingConsumeTime;
    private float sinceTick;

    public float ValueToCome => valuePerSecond * remainingConsumeTime + valueWaiting;

    public void Enqueue(OverTimeEffect effect)
    {
        waiting.Enqueue(effect);
        valueWaiting += effect.Value;
    }

    /// <summary>Ends all effects, and gives what they had yet to change.</summary>
    public float TakeRest()
    {
        var rest = ValueToCome;
        waiting.Clear();
        valueWaiting = remainingConsumeTime = 0;
        return rest;
    }

    /// <summary>Gives the change of the stat when a tick falls due. A duration that is no whole number of ticks gets one more.</summary>
    public float? Advance(float seconds, float tickTime)
    {
        if (remainingConsumeTime == 0)
        {
            if (!waiting.TryDequeue(out var next))
                return null;
            valueWaiting -= next.Value;
            (valuePerSecond, remainingConsumeTime, sinceTick) = (next.Value / next.EffectDuration, next.EffectDuration, 0);
        }

        sinceTick += seconds;
        if (sinceTick < tickTime)
            return null;
        sinceTick -= tickTime;
        remainingConsumeTime = MathF.Max(0, remainingConsumeTime - tickTime);
        return valuePerSecond * tickTime;
    }
}
