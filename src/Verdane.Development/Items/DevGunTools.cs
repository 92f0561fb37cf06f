/*
 * Gives the player the developer's gun, puts it into a chosen slot and changes how it fires.
 * EquipDevGun opens the slot wheel, whose choice calls SetDevGunToSlot, which stores the gun and
 * starts watching its shots. Each watched shot is answered with a new round. The fire type needs a
 * watched gun, while the damage is written to the item's data and can be set before that.
 */
using System.Globalization;

namespace Verdane.Development;

/// <summary>Equips a gun that does any damage and never runs dry.</summary>
public class DevGunTools : Component
{
    [Wired] internal Item devGunItem;
    [Wired] internal EquipmentSlotSelector slotSelector;
    [Wired] internal MultiOptionsSwitch damageSwitch;
    internal int maxDmgPerBullet = 2000;
    internal int dmgOptionStep = 50;

    /// <summary>The gun while it is in a slot.</summary>
    private protected FirearmBehavior? Gun { get; private set; }

    /// <summary>
    /// The highest index of the damage switch: 2000 / 50 gives 40, so the options run from 0 to 40.
    /// A step of 0 leaves only option 0 and avoids a division by zero.
    /// </summary>
    private int LastOption => dmgOptionStep == 0 ? 0 : maxDmgPerBullet / dmgOptionStep;

    /// <summary>Shows the wheel on which its slot is chosen.</summary>
    public void EquipDevGun()
    {
        if (!PlayerSaveController.HasUsableItem(devGunItem.Id))
            PlayerSaveController.AddUsableItem(devGunItem.Id, devGunItem.WeaponData.BulletsPerMag);
        // Removing the handler first keeps it subscribed once, even if the command is used again
        // before a slot is chosen.
        slotSelector.OnSelectedEquipmentSlot -= SetDevGunToSlot;
        slotSelector.OnSelectedEquipmentSlot += SetDevGunToSlot;
        slotSelector.Object.SetActive(true);
    }

    public void SetDevGunToSlot(int slotNr)
    {
        // Each opening of the wheel serves one choice, so the handler goes before anything can
        // return early.
        slotSelector.OnSelectedEquipmentSlot -= SetDevGunToSlot;
        slotSelector.Object.SetActive(false);
        if (!PlayerSaveController.HasEquipmentSlot(slotNr)
            || PlayerSaveController.GetFirstItemSaveDataById(devGunItem.Id) is not { } record)
        {
            return;
        }

        PlayerSaveController.TrySetItemToEquipmentSlot(slotNr, record.Pointer);
        // The save holds only a record, so the gun object to watch is looked up among the player's
        // cached items. If it is not there, Gun stays as it was.
        if (PlayerIdentity.LocalPlayerInstance?.Inventory.CachedItems.Find(item => item.ItemId == devGunItem.Id) is FirearmBehavior gun)
            Watch(gun);
        DevReport.Say($"The developer's gun is in slot {slotNr + 1}.");
    }

    public void SetSingleShoot() => SetFireType(isAutomatic: false);

    public void SetAutomaticGun() => SetFireType(isAutomatic: true);

    public void SetMaxDamage()
    {
        damageSwitch.SetValue(LastOption);
        SetWeaponDamage(LastOption);
    }

    /// <summary>Every copy of the gun does this damage until the game ends.</summary>
    public void SetWeaponDamage(int optionIndex)
    {
        // The damage is read from the option's label, not its index: option 3 is labelled 150 and
        // sets 150.
        devGunItem.WeaponData.baseDamage = int.Parse(damageSwitch.GetOption(optionIndex), CultureInfo.InvariantCulture);
        DevReport.Say($"The developer's gun does {devGunItem.WeaponData.BaseDamage} damage.");
    }

    protected override void OnCreate()
    {
        damageSwitch.localizeValues = false;
        for (var option = 0; option <= LastOption; option++)
            damageSwitch.AddOption(option, $"{dmgOptionStep * option}");
        damageSwitch.SetValue(0);
        damageSwitch.onClickEvent += SetWeaponDamage;
    }

    protected override void OnDestroy() => Gun?.OnShoot -= AddBullet;

    protected virtual void ApplyFireType(FirearmBehavior gun, bool isAutomatic) => gun.continuousUse = isAutomatic;

    private void Watch(FirearmBehavior gun)
    {
        // Lets go of the gun watched before, so a gun that is equipped twice does not get two
        // rounds for each shot.
        Gun?.OnShoot -= AddBullet;
        Gun = gun;
        gun.OnShoot += AddBullet;
    }

    private void SetFireType(bool isAutomatic)
    {
        // Gun is null until a slot has been chosen and the gun was found.
        if (Gun is null)
        {
            Log.Error("You have to equip dev gun first!");
            DevReport.Say("You have to equip dev gun first!");
            return;
        }

        ApplyFireType(Gun, isAutomatic);
        DevReport.Say(isAutomatic ? "The gun fires for as long as you hold the trigger." : "The gun fires single shots.");
    }

    /// <summary>
    /// Puts one round back into the magazine and one use into the save, so that both make up for
    /// the shot. Without a save record nothing is added.
    /// </summary>
    private protected virtual void AddBullet(bool isEmpty)
    {
        if (Gun is not { ItemSaveData: { } record } gun)
            return;

        gun.BulletsInMag++;
        PlayerSaveController.CurrentPlayerSave.AddUseQuantityToUsableItem(record.Id, record.Rarity, 1);
    }
}
