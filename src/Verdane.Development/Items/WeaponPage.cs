/*
 * Builds the "Weapons" page for two components. The caller hands over the gun tools, which get
 * their item, slot wheel and damage switch here, while the weapon giver is made on the spot and
 * gets its drop-down from the layout.
 */
namespace Verdane.Development;

/// <summary>Weapons of every kind, and the developer's own.</summary>
internal static class WeaponPage
{
    private const float WheelHeight = 420;

    public static void Add(DevPanel panel, DevGunTools gun)
    {
        gun.devGunItem = DevGun.Item;
        gun.slotSelector = SlotWheel.Build().Height(WheelHeight);
        gun.damageSwitch = Ui.Options().Named("Damage");
        var weapons = new DevWeaponGiver { listOfItems = GameItems.Catalogue };
        // The gun's fields are set before it is added. It sits on the root rather than the page,
        // so it stays awake to refill the gun while the panel is closed.
        panel.Root.Add(gun);
        panel.Page(
            "Weapons",
            Icons.Pistol,
            Ui.Tools(
                "The developer's gun",
                Ui.Row(Ui.Small(Ui.Literal("Damage")).Width(74), gun.damageSwitch.Grow(), Ui.Command("Most", gun.SetMaxDamage).Width(64)),
                Ui.Commands(
                    Ui.Command("Equip it", gun.EquipDevGun).Named("Equip the gun"),
                    null,
                    Ui.Command("Single shots", gun.SetSingleShoot),
                    Ui.Command("Automatic fire", gun.SetAutomaticGun)),
                gun.slotSelector),
            Ui.Tools(
                "Give",
                Ui.Pick("Weapon", out weapons.weaponSelect, "Give", weapons.AddSelectedWeapon),
                Ui.Commands(
                    Ui.Command("All weapons", weapons.UnlockAllWeapons),
                    Ui.Command("Only all weapons", weapons.SetAllWeaponsWithRarity),
                    Ui.Command("A random weapon", weapons.AddRandomWeapon),
                    Ui.Command("Ammo for my weapon", weapons.AddAmmoToHoldWeapon)))).With(weapons);
    }
}
