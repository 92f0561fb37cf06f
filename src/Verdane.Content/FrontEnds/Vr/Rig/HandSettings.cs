using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>How firmly hands follow their controllers, and things their hands.</summary>
internal static class HandSettings
{
    /// <summary>Soft enough to stop at a wall, firm enough to keep up with a quick turn of the head.</summary>
    public static readonly PLMJointSettings OnController = Drives("Hand on controller");

    public static readonly PLMJointSettings InHand = Drives("Thing in hand");

    public static readonly PLMSettings Framework = new() { DefaultJointSettings = InHand };

    private static PLMJointSettings Drives(string name) => new()
    {
        AssetName = name,
        XDrive = new(Spring: 10000, Damper: 300, MaxForce: float.PositiveInfinity),
        SlerpDrive = new(Spring: 2000, Damper: 20, MaxForce: float.PositiveInfinity),
    };
}
