using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Ammunition for one kind of weapon.</summary>
public sealed class SLAmmoSocketable : PLMEnumSocketable<WeaponTypes>;
