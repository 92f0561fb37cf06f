/*
 * Decides when a body pouch is shown and stocked, and leaves what it offers to its subclasses.
 * SetupContainer starts it for the local player, and from then on each settings save runs
 * UpdateContainer, which hooks up the inventory and backpack events only while reloading is
 * realistic. Changes in the hands lead to Refresh, which shows and fills the pouch or hides and
 * empties it. Changes in the backpack only add or check ammunition.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>
/// A place on the body that offers one piece of ammunition at a time for the weapon in one hand, while the player reloads by hand.
/// </summary>
public abstract class PlayerAmmoContainer : Component
{
    [Wired] internal VRPlayerController playerController;
    [Wired] internal AmmoContainerPositionChanger positionChanger;

    public event Action<SceneObject>? AmmoSpawned;

    public abstract SceneObject? AmmoObject { get; }

    public List<WeaponTypes> HandledTypes { get; set; } = [];

    public AmmoContainerHandRelation CorrespondingHand { get; set; }

    protected ItemBehavior? CorrespondingHandItem =>
        playerController.Inventory.ItemIn(dominantHand: CorrespondingHand == AmmoContainerHandRelation.Dominant);

    private static bool IsReloadRealistic => UserGameSettings.Settings.weaponReloadType == WeaponReloadMode.Realistic;

    public void SetupContainer(bool isMine)
    {
        // Dropping the old subscriptions first keeps a second setup from handling each event
        // twice, and silences a container that is no longer the local player's.
        Release();
        if (!isMine)
        {
            SetContainerActive(false);
            return;
        }

        UserGameSettings.OnUserSettingsSave += UpdateContainer;
        UpdateContainer();
    }

    public abstract bool ShouldBeVisible();

    public abstract void SpawnAmmo();

    /// <summary>Takes the offered piece away if it can no longer be spared.</summary>
    public abstract void CheckAmmo();

    public abstract void DestroyAmmo();

    public virtual void SetContainerActive(bool active) => Object.SetActive(active);

    protected override void OnDiscard() => Release();

    protected void RaiseAmmoSpawned(SceneObject ammo) => AmmoSpawned?.Invoke(ammo);

    /// <summary>Stops following the settings and the backpack.</summary>
    private void Release()
    {
        UserGameSettings.OnUserSettingsSave -= UpdateContainer;
        Unsubscribe();
    }

    private void UpdateContainer()
    {
        // Runs on every save, so the handlers must come off before they go on again. In another
        // reload mode they stay off, but the settings event remains and notices a switch back.
        Unsubscribe();
        if (IsReloadRealistic)
        {
            playerController.Inventory.OnItemChange += OnHandsChanged;
            playerController.Inventory.OnUnequip += Refresh;
            BackpackController.Instance.OnItemAdd += OnItemAdded;
            BackpackController.Instance.OnItemRemove += OnItemRemoved;
        }

        positionChanger.UpdateContainerPosition(CorrespondingHand, UserGameSettings.Settings.isRightHandDominant);
        Refresh();
    }

    private void Unsubscribe()
    {
        playerController.Inventory.OnItemChange -= OnHandsChanged;
        playerController.Inventory.OnUnequip -= Refresh;
        // Current may be null here, in which case there is no backpack to unsubscribe from.
        BackpackController.Current?.OnItemAdd -= OnItemAdded;
        BackpackController.Current?.OnItemRemove -= OnItemRemoved;
    }

    private void OnHandsChanged(ItemBehavior item) => Refresh();

    private void Refresh()
    {
        var isVisible = IsReloadRealistic && ShouldBeVisible();
        SetContainerActive(isVisible);
        if (isVisible)
            SpawnAmmo();
        else
            DestroyAmmo();
    }

    private void OnItemAdded(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        // A hidden pouch ignores new ammunition, since Refresh spawns it when the pouch is next
        // shown.
        if (Object.IsActive && item.Type == ItemType.Ammo)
            SpawnAmmo();
    }

    private void OnItemRemoved((ItemSaveData itemSave, Item itemData) removed, int amount)
    {
        if (Object.IsActive && removed.itemData.Type == ItemType.Ammo)
            CheckAmmo();
    }
}
