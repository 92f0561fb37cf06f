namespace Verdane.Engine.Animation;

/// <summary>A way from one state or group to another. With no condition it is taken when the state has played to its end.</summary>
public sealed class MotionTransition
{
    private float? earliestProgress;

    internal MotionTransition(MotionNode target) => Target = target;

    internal MotionNode Target { get; }

    internal MotionCondition[] Conditions { get; private set; } = [];

    internal float FadeSeconds { get; private set; } = 0.15f;

    internal float StartProgress { get; private set; }

    internal float EarliestProgress => earliestProgress ?? (Conditions.Length == 0 ? 1 : float.NegativeInfinity);

    internal bool IsTriggered { get; private set; }

    /// <summary>All of these must hold. Triggers among them are used up.</summary>
    public MotionTransition When(params MotionCondition[] conditions)
    {
        Conditions = [.. Conditions, .. conditions];
        IsTriggered |= conditions.Any(condition => condition.Parameter is TriggerParameter);
        return this;
    }

    /// <summary>Not before the state being left has reached this progress (1 is one whole play).</summary>
    public MotionTransition After(float progress)
    {
        earliestProgress = progress;
        return this;
    }

    public MotionTransition Fade(float seconds)
    {
        FadeSeconds = seconds;
        return this;
    }

    /// <summary>Skips the beginning of the state being entered.</summary>
    public MotionTransition StartingAt(float progress)
    {
        StartProgress = progress;
        return this;
    }

    internal bool ConditionsHold(ParameterValues values)
    {
        foreach (var condition in Conditions)
        {
            if (!condition.Holds(values))
                return false;
        }

        return true;
    }

    internal void UseTriggers(ParameterValues values)
    {
        foreach (var condition in Conditions)
        {
            if (condition.Parameter is TriggerParameter)
                values[condition.Parameter] = 0;
        }
    }
}
