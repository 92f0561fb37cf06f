namespace Verdane.Engine.Animation;

/// <summary>A test of one parameter, written as <c>speed > 0.1f</c>, <c>!moving</c>, <c>kind.Is(2)</c> or just a trigger.</summary>
public sealed class MotionCondition
{
    private readonly Func<double, bool> test;

    internal MotionCondition(MotionParameter parameter, Func<double, bool> test)
    {
        Parameter = parameter;
        this.test = test;
    }

    internal MotionParameter Parameter { get; }

    internal bool Holds(ParameterValues values) => test(values[Parameter]);
}
