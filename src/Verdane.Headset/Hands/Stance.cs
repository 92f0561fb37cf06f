namespace Verdane.Headset;

/// <summary>How a hand rests.</summary>
internal enum Stance
{
    Empty,
    Carrying,

    /// <summary>On something that stays where it is.</summary>
    Holding,
    GunReady,
    GunAimed,
    BladeReady,

    /// <summary>At a panel.</summary>
    Pointing,
}
