/*
 * Pairs a grabbable with the weapon part it stands for.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

public readonly record struct WeaponPartData(WeaponPart WeaponPart, PLMGrabbable Grabbable);
