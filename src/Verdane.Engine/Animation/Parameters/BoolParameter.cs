namespace Verdane.Engine.Animation;

/// <summary>A flag. It is its own condition, and so is its negation.</summary>
public sealed class BoolParameter(string name, bool initial = false) : MotionParameter(name, initial ? 1 : 0)
{
    public static implicit operator MotionCondition(BoolParameter parameter) => new(parameter, value => value != 0);

    public static MotionCondition operator !(BoolParameter parameter) => new(parameter, value => value == 0);
}
