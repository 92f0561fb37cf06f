namespace Verdane.Engine.Animation;

/// <summary>The number that stands for a parameter or state name: the same in every process.</summary>
public static class MotionHash
{
    public static int Of(string name) => (int)NameHash.Of(name);
}
