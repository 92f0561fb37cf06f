namespace Verdane.Headset;

/// <summary>How a hand rests.</summary>
internal enum Stance
{
    Empty,

    /// <summary>Down by the side, since there has been nothing to do for a while.</summary>
    Hanging,
    Carrying,

    /// <summary>On something that stays where it is.</summary>
    Holding,
    GunReady,

    /// <summary>Muzzle to the ground, since there has been nothing to shoot at for a while.</summary>
    GunLowered,
    GunAimed,

    /// <summary>Before the chest, for the other hand to reload.</summary>
    GunOffered,
    BladeReady,

    /// <summary>Upright and aside, where the flame shows the way and hides nothing.</summary>
    TorchRaised,

    /// <summary>Down before the chest, for the other hand to light.</summary>
    TorchOffered,
    Bow,
    BowRaised,
    RodReady,

    /// <summary>At a panel.</summary>
    Pointing,
}
