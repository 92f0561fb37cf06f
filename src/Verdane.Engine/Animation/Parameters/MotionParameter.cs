namespace Verdane.Engine.Animation;

/// <summary>A named input of a motion graph. It is only a key: each player holds its own value, and equal names share it.</summary>
public abstract class MotionParameter(string name, double initial)
{
    public string Name => name;

    public int Hash { get; } = MotionHash.Of(name);

    internal double Initial => initial;

    public override string ToString() => name;
}
