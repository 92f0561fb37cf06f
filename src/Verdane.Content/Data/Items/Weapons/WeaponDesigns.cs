/*
 * Lists the handling numbers of the melee weapons, guns and bows as design records, built once for
 * the whole program. Whatever a weapon leaves out takes the record's default: a sweep of 0.5 and a
 * critical multiplier of 2 for melee, and one pellet, no spread and a kick of 1 for guns. To
 * compare weapons, divide damage by interval, first multiplying a shotgun's damage by its pellets;
 * reloads come on top.
 */
namespace Verdane.Content.Data;

/// <summary>How each weapon handles. A first-level zombie has about 60 hit points.</summary>
internal static class WeaponDesigns
{
    /// <summary>
    /// Four hits fell a 60-point zombie, at 18 / 0.5 = 36 damage a second. Even a critical hit, 18
    /// x 3 = 54, does not kill alone.
    /// </summary>
    public static readonly MeleeDesign Knife = new(WeaponModels.Knife, Damage: 18, Interval: 0.5f, Reach: 1.6f, DamageType.Slashing)
    {
        Sweep = 0.4f, CriticalMultiplier = 3,
    };

    public static readonly MeleeDesign Hatchet = new(WeaponModels.Hatchet, Damage: 30, Interval: 0.7f, Reach: 1.7f, DamageType.Slashing);

    /// <summary>
    /// An interval above 0.8 makes this weapon IsHeavy, which the hatchet at 0.7 is not.
    /// </summary>
    public static readonly MeleeDesign SpikedBat = new(WeaponModels.SpikedBat, Damage: 40, Interval: 0.9f, Reach: 2.1f, DamageType.Crushing)
    {
        Sweep = 0.9f,
    };

    public static readonly MeleeDesign Machete = new(WeaponModels.Machete, Damage: 38, Interval: 0.55f, Reach: 1.9f, DamageType.Slashing)
    {
        Sweep = 0.7f,
    };

    public static readonly MeleeDesign Pickaxe = new(WeaponModels.Pickaxe, Damage: 105, Interval: 1.25f, Reach: 2.1f, DamageType.Crushing)
    {
        Sweep = 0.35f, CriticalMultiplier = 3,
    };

    public static readonly MeleeDesign FireAxe = new(WeaponModels.FireAxe, Damage: 110, Interval: 1.05f, Reach: 2.3f, DamageType.Slashing)
    {
        Sweep = 1.1f,
    };

    public static readonly GunDesign Pistol =
        new(WeaponModels.Pistol, Damage: 20, Interval: 0.35f, Magazine: 12, ReloadSeconds: 1.4f, Range: 20, FirearmSounds.Pistol)
        {
            IsAutomatic = true,
        };

    /// <summary>
    /// At 56, one shot just fails to kill a 60-point zombie, so it takes two; the heavy pistol's 62
    /// does it in one.
    /// </summary>
    public static readonly GunDesign Revolver =
        new(WeaponModels.Revolver, Damage: 56, Interval: 0.6f, Magazine: 6, ReloadSeconds: 2.2f, Range: 24, FirearmSounds.Revolver)
        {
            Kick = 1.8f,
        };

    public static readonly GunDesign HeavyPistol =
        new(WeaponModels.HeavyPistol, Damage: 62, Interval: 0.45f, Magazine: 8, ReloadSeconds: 1.6f, Range: 22, FirearmSounds.Revolver)
        {
            IsAutomatic = true, Kick = 1.6f,
        };

    /// <summary>
    /// A full blast is 10 x 9 = 90, but 7 of the pellets must hit to bring down a 60-point zombie.
    /// </summary>
    public static readonly GunDesign DoubleBarrel =
        new(WeaponModels.DoubleBarrel, Damage: 9, Interval: 0.5f, Magazine: 2, ReloadSeconds: 1.4f, Range: 10, FirearmSounds.Shotgun)
        {
            Pellets = 10, Spread = 0.2f, Kick = 2.6f,
        };

    public static readonly GunDesign PumpShotgun =
        new(WeaponModels.PumpShotgun, Damage: 18, Interval: 0.95f, Magazine: 6, ReloadSeconds: 2.6f, Range: 14, FirearmSounds.Shotgun)
        {
            Pellets = 8, Spread = 0.11f, Kick = 2.2f, Cycle = FirearmSounds.Pump,
        };

    public static readonly GunDesign CombatShotgun =
        new(WeaponModels.CombatShotgun, Damage: 18, Interval: 0.4f, Magazine: 12, ReloadSeconds: 2.8f, Range: 13, FirearmSounds.Shotgun)
        {
            IsAutomatic = true, Pellets = 7, Spread = 0.14f, Kick = 1.9f,
        };

    /// <summary>
    /// Five hits make 60, at 12 / 0.08 = 150 damage a second, and a full magazine is gone in about
    /// 2.5 seconds.
    /// </summary>
    public static readonly GunDesign SubmachineGun =
        new(WeaponModels.SubmachineGun, Damage: 12, Interval: 0.08f, Magazine: 32, ReloadSeconds: 1.7f, Range: 16, FirearmSounds.MachinePistol)
        {
            IsAutomatic = true, Kick = 0.6f,
        };

    public static readonly GunDesign Carbine =
        new(WeaponModels.Carbine, Damage: 38, Interval: 0.22f, Magazine: 20, ReloadSeconds: 1.8f, Range: 28, FirearmSounds.Silenced)
        {
            IsAutomatic = true, Kick = 0.8f,
        };

    public static readonly GunDesign AssaultRifle =
        new(WeaponModels.AssaultRifle, Damage: 36, Interval: 0.12f, Magazine: 30, ReloadSeconds: 2.2f, Range: 26, FirearmSounds.Rifle)
        {
            IsAutomatic = true, Kick = 1.2f,
        };

    /// <summary>
    /// The slow bolt holds this to about 107 damage a second, against 400 for the marksman rifle.
    /// </summary>
    public static readonly GunDesign HuntingRifle =
        new(WeaponModels.HuntingRifle, Damage: 150, Interval: 1.4f, Magazine: 5, ReloadSeconds: 2.6f, Range: 40, FirearmSounds.SniperRifle)
        {
            IsBoltAction = true, Kick = 2.4f, Cycle = FirearmSounds.Bolt,
        };

    public static readonly GunDesign MarksmanRifle =
        new(WeaponModels.MarksmanRifle, Damage: 300, Interval: 0.75f, Magazine: 10, ReloadSeconds: 2.5f, Range: 45, FirearmSounds.SniperRifle)
        {
            Kick = 2.2f,
        };

    /// <summary>
    /// At 55, a full draw leaves a 60-point zombie barely alive. At full speed the arrow covers its
    /// range in 22 / 32, about 0.7 seconds.
    /// </summary>
    public static readonly BowDesign HuntingBow = new(WeaponModels.HuntingBow, Damage: 55, DrawSeconds: 1.1f, Speed: 32, Range: 22);
    public static readonly BowDesign CompoundBow = new(WeaponModels.CompoundBow, Damage: 135, DrawSeconds: 0.8f, Speed: 48, Range: 32);
}
