namespace Verdane.Engine.Animation;

/// <summary>A whole number that chooses between transitions.</summary>
public sealed class IntParameter(string name, int initial = 0) : MotionParameter(name, initial)
{
    public MotionCondition Is(int wanted) => new(this, value => value == wanted);

    public MotionCondition IsNot(int unwanted) => new(this, value => value != unwanted);
}
