namespace Verdane.Engine.Animation;

/// <summary>A flag that stays up until a transition uses it or it is cleared.</summary>
public sealed class TriggerParameter(string name) : MotionParameter(name, 0)
{
    public static implicit operator MotionCondition(TriggerParameter parameter) => new(parameter, value => value != 0);
}
