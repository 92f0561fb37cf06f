namespace Verdane.Game.World;

/// <summary>What a timed event shows during one stretch of its time.</summary>
public abstract class RandomEventStage : Component
{
    /// <summary>Seconds since the event's start: from the first, up to but not including the second.</summary>
    public MinMax<float> MinMaxTime { get; init; }

    public bool IsActivated { get; set; }

    public float GetPercentage(float passed) => (passed - MinMaxTime.Min) / (MinMaxTime.Max - MinMaxTime.Min);

    public abstract void Activate(PointWithIndexAndRotation point);

    public virtual void Process(float percentage) { }

    public virtual void Deactivate() { }
}
