/*
 * Follows the equipped item on the owner's side and sends its skin to the others. When the item
 * changes, the old equipper is let go, the new one loads its skin from the save, and its
 * OnSkinChanged leads to RPC_SkinChange, which sets the skin on the other peers. A remote copy can
 * ask for the current skin, and the owner answers through the same call.
 */
namespace Verdane.Game.Player;

/// <summary>Shows the other players the skin of the weapon in the player's hand.</summary>
public sealed partial class WeaponsSkinsSynchronization : NetComponent
{
    private const int NoItem = -1;

    [Wired] internal InventoryController inventoryController;

    private WeaponSkinsEquipper? currectWeaponSkinsEquipper;
    private CharacterSubscription? skinChanges;
    private int currentItemId = NoItem;

    public static void EquipSkinFromSave(WeaponSkinsEquipper? equipper) => equipper?.EquipSkinFromSaveOrDefault();

    /// <summary>On a remote copy: asks the owner for the current skin.</summary>
    public void CallRPCSyncWeaponSkinFromOwner()
    {
        if (IsProxy)
            RPC_SyncWeaponSkinFromOwner(Authority);
    }

    /// <summary>
    /// Does nothing where the weapon isn't found among the equipped items or has no skins.
    /// </summary>
    [RemoteCall(CallFrom.Authority, CallTo.Others)]
    public void RPC_SkinChange(int weaponId, int skinId) => inventoryController.GetEquippedItem(weaponId)?.SkinsEquipper?.EqiupSkin(skinId);

    [RemoteCall(CallFrom.Anyone, CallTo.OnePlayer)]
    public void RPC_SyncWeaponSkinFromOwner(PlayerId owner)
    {
        // The answer goes to all the others, not just to the one who asked.
        if (currectWeaponSkinsEquipper is { } equipper)
            LocalSkinEquipChanged(equipper.CurrentEquippedSkinId);
    }

    protected override void OnSpawned()
    {
        if (!HasAuthority)
            return;
        inventoryController.OnItemChange += OnItemEquippedChanged;
        skinChanges = new CharacterSubscription(
            save => save.OnWeaponSkinEquip += OnEquipedChangedInSave,
            save => save.OnWeaponSkinEquip -= OnEquipedChangedInSave);
    }

    protected override void OnDespawned()
    {
        inventoryController.OnItemChange -= OnItemEquippedChanged;
        skinChanges?.Dispose();
        ClearPreviousReferences();
    }

    private void OnItemEquippedChanged(ItemBehavior item)
    {
        // Must run while the field still holds the old equipper; otherwise its handler would stay
        // attached and its changes would be sent under the new item's id.
        ClearPreviousReferences();
        currentItemId = item.ItemId;
        currectWeaponSkinsEquipper = item.SkinsEquipper;
        // Subscribed before the skin is loaded, so that a change raised by the load is sent too.
        currectWeaponSkinsEquipper?.OnSkinChanged += LocalSkinEquipChanged;
        EquipSkinFromSave(currectWeaponSkinsEquipper);
    }

    private void ClearPreviousReferences()
    {
        currectWeaponSkinsEquipper?.OnSkinChanged -= LocalSkinEquipChanged;
        currectWeaponSkinsEquipper = null;
        currentItemId = NoItem;
    }

    private void OnEquipedChangedInSave(int weaponId, int skinId)
    {
        if (inventoryController.IsItemEquipped(true, weaponId))
            EquipSkinFromSave(currectWeaponSkinsEquipper);
    }

    private void LocalSkinEquipChanged(int skinId) => RPC_SkinChange(currentItemId, skinId);
}
