using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Has a gun take only the ammunition of its kind.</summary>
public sealed class SLAmmoSocketFilter : PLMEnumSocketFilter<WeaponTypes>;
