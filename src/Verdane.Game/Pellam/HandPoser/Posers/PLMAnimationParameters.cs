namespace Verdane.Game.Pellam;

/// <summary>Values by name, for each hand, that pose blends may follow.</summary>
public static class PLMAnimationParameters
{
    public static Dictionary<string, float> LeftFloats { get; } = [];

    public static Dictionary<string, float> RightFloats { get; } = [];

    public static Dictionary<string, bool> LeftBools { get; } = [];

    public static Dictionary<string, bool> RightBools { get; } = [];

    /// <summary>0 for a name that was never set.</summary>
    public static float GetFloatParameter(PLMHandSide side, string name) =>
        (side == PLMHandSide.Right ? RightFloats : LeftFloats).GetValueOrDefault(name);

    /// <summary>False for a name that was never set.</summary>
    public static bool GetBoolParameter(PLMHandSide side, string name) =>
        (side == PLMHandSide.Right ? RightBools : LeftBools).GetValueOrDefault(name);

    public static void Reset()
    {
        LeftFloats.Clear();
        RightFloats.Clear();
        LeftBools.Clear();
        RightBools.Clear();
    }
}
