using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>How far the hand that holds a bow gives way to the string, at full draw.</summary>
public sealed class DynamicBowOffset : Component
{
    [Wired] internal PLMBowBase plmBowBase;

    /// <summary>In metres, away from the side of the hand.</summary>
    internal float offsetValueX;
    internal float offsetValueY;

    public float OffsetValueX => offsetValueX;

    public float OffsetValueY => offsetValueY;

    public PLMBowBase PLMBowBase => plmBowBase;
}
