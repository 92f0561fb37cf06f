namespace Verdane.Engine.Animation;

/// <summary>A whole number that chooses between transitions.</summary>
public sealed class IntParameter(string name, int initial = 0) : MotionParameter(name, initial)
{
    public static MotionCondition operator >(IntParameter parameter, int limit) => new(parameter, value => value > limit);

    public static MotionCondition operator <(IntParameter parameter, int limit) => new(parameter, value => value < limit);

    public MotionCondition Is(int wanted) => new(this, value => value == wanted);

    public MotionCondition IsNot(int unwanted) => new(this, value => value != unwanted);
}
