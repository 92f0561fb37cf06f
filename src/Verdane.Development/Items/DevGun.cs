/*
 * Builds one gun item in code from the factory's pistol design, and a catalogue that joins it to
 * the released items. Developer pages read the catalogue, so the released collection itself need
 * not contain the gun.
 */
namespace Verdane.Development;

/// <summary>A pistol of any strength, which only developers have.</summary>
internal static class DevGun
{
    /// <summary>
    /// Must stay above Catalogue: static fields are set in textual order, and Catalogue reads this
    /// one.
    /// </summary>
    public static readonly Item Item = Define();

    /// <summary>All that players can have, and the gun.</summary>
    public static readonly ItemsCollection Catalogue = new()
    {
        AssetName = "Developers' catalogue", defaultItem = GameItems.Released.DefaultItem, items = [.. GameItems.Released.Items, Item],
    };

    private static Item Define()
    {
        var item = new ItemFactory().Gun(255, WeaponDesigns.Pistol, GameItems.PistolAmmo, price: 1, level: 1, nameof(DevGun)).With(root =>
        {
            var gun = root.Require<FirearmBehavior>();
            (gun.usageCounter, gun.continuousUse) = (new UsageCounterByAmmo(), false);
        });
        (item.additionalType, item.isBuyable, item.isSellable) = (WeaponTypes.DEV, false, false);
        item.weaponData.upgradePatterns = GameItems.Pistol.WeaponData.upgradePatterns;
        return item;
    }
}
