using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>How far the hand that draws a bow is brought before the eye, at full draw.</summary>
public sealed class DynamicBowOffset : Component
{
    [Wired] internal PLMBowBase plmBowBase;

    /// <summary>In metres, as a right hand goes.</summary>
    internal float offsetValueX;
    internal float offsetValueY;

    public float OffsetValueX => offsetValueX;

    public float OffsetValueY => offsetValueY;

    public PLMBowBase PLMBowBase => plmBowBase;
}
