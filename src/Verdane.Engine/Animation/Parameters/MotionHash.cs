namespace Verdane.Engine.Animation;

/// <summary>The number that stands for a parameter or state name: the same in every process.</summary>
public static class MotionHash
{
    public static int Of(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;

        return (int)hash;
    }
}
