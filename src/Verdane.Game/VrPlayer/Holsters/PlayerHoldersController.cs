/*
 * Shows the holsters and ammunition containers that the local player may use, and passes changes
 * of equipment slots on to them. SetupPlayer and AutorityChange have to come before
 * AfterPlayerLoaded, which refreshes everything and, only for the owner, subscribes to slot locks
 * and unlocks, saved settings and changed slot contents. Those events then lead to UpdateHolder,
 * UpdateHolders and OnSlotChanged until the component is destroyed.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Opens a holster for each equipment slot of the local player, and keeps both in step.</summary>
public sealed class PlayerHoldersController : Component, IPlayerComponentSetupable, IComponentAfterPlayerLoaded
{
    [Wired] internal InventoryController inventory;
    internal List<PlayerItemHolder> itemHolders = [];

    private PlayerController playerController = null!;
    private bool isMine;

    /// <summary>The places on the body for ammunition.</summary>
    public List<PlayerAmmoContainer> AmmoContainers { get; set; } = [];

    public bool AreHoldersEnabled => UserGameSettings.Settings.isWeaponHolster;

    public void SetupPlayer(PlayerController player) => playerController = player;

    public void AutorityChange(bool hasAutority) => isMine = hasAutority;

    public void AfterPlayerLoaded()
    {
        UpdateHolders();
        // Loading again would otherwise double the handlers, and a player no longer owned would
        // keep them.
        Unsubscribe();
        if (!isMine)
            return;

        PlayerSaveController.OnSlotUnlocked += UpdateHolder;
        PlayerSaveController.OnSlotLocked += UpdateHolder;
        UserGameSettings.OnUserSettingsSave += UpdateHolders;
        playerController.OnItemInSlotHasChanged += OnSlotChanged;
    }

    public void UpdateHolders()
    {
        foreach (var holder in itemHolders)
            UpdateHolder(holder.HolderNr);
        foreach (var container in AmmoContainers)
            container.SetupContainer(isMine);
    }

    /// <summary>The place for a weapon's ammunition, by the hand that holds the weapon.</summary>
    public PlayerAmmoContainer? GetAmmoContainer(WeaponTypes weaponType, bool isHandDominant)
    {
        var hand = isHandDominant ? AmmoContainerHandRelation.Dominant : AmmoContainerHandRelation.Offhand;
        return AmmoContainers.Find(container => container.CorrespondingHand == hand && container.HandledTypes.Contains(weaponType));
    }

    /// <summary>
    /// All three conditions must hold for it to show; a number without a holder is ignored.
    /// </summary>
    public void UpdateHolder(int holderNr) =>
        Find(holderNr)?.Object.SetActive(PlayerSaveController.HasEquipmentSlot(holderNr) && AreHoldersEnabled && isMine);

    protected override void OnDestroy() => Unsubscribe();

    private PlayerItemHolder? Find(int holderNr) => itemHolders.FindBy(static holder => holder.HolderNr, holderNr);

    private void OnSlotChanged(int slotNr, int itemPointer, int previousPointer)
    {
        if (!AreHoldersEnabled || Find(slotNr) is not { } holder)
            return;

        // A negative pointer means an empty slot, which reaches HoldItem as null.
        var item = itemPointer < 0 ? null : inventory.GetItemByPointer(itemPointer);
        // An equipped item is only noted as the holder's own; HoldItem is kept for one that is not
        // equipped, or for none.
        if (item is not null && inventory.IsItemEquipped(item))
            holder.HeldItem = item;
        else
            holder.HoldItem(item);
    }

    private void Unsubscribe()
    {
        PlayerSaveController.OnSlotUnlocked -= UpdateHolder;
        PlayerSaveController.OnSlotLocked -= UpdateHolder;
        UserGameSettings.OnUserSettingsSave -= UpdateHolders;
        // Destruction may come before SetupPlayer, when there is no player yet.
        playerController?.OnItemInSlotHasChanged -= OnSlotChanged;
    }
}
