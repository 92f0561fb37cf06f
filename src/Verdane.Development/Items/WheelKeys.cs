namespace Verdane.Development;

/// <summary>Lets a key change the weapon under the pointer while a wheel of equipment is open.</summary>
internal static class WheelKeys
{
    public static void Add(SceneDraft scene)
    {
        foreach (var wheel in scene.FindAll<ItemWheelViewController>())
        {
            scene.Add(new DevWeaponChanger
            {
                itemWheelViewController = wheel,
                onWeaponSwitch = ActionReference.Global("DevShoot"),
                weaponList = GameItems.Catalogue,
            });
        }
    }
}
