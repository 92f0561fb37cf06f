namespace Verdane.Game.VrWeapons;

/// <summary>What there is to hold on a weapon.</summary>
public sealed class WeaponPartsToGrab : Component
{
    internal List<WeaponPartData> weaponPartDataList = [];

    public IReadOnlyList<WeaponPartData> WeaponPartDataList => weaponPartDataList;
}
