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

    /// <summary>Before the chest, for the other hand to reload.</summary>
    GunOffered,
    BladeReady,
    Bow,
    BowRaised,
    RodReady,

    /// <summary>At a panel.</summary>
    Pointing,
}
