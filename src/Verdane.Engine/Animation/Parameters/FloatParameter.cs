namespace Verdane.Engine.Animation;

/// <summary>A number that blends, scales speed or, compared with a constant, guards a transition.</summary>
public sealed class FloatParameter(string name, float initial = 0) : MotionParameter(name, initial)
{
    public static MotionCondition operator >(FloatParameter parameter, float limit) => new(parameter, value => value > limit);

    public static MotionCondition operator <(FloatParameter parameter, float limit) => new(parameter, value => value < limit);
}
