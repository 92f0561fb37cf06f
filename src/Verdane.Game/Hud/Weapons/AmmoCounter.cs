/*
 * Shows an item's remaining ammunition or uses and announces when it runs out or is refilled.
 * AmmoChange is the entry point: for a new item id it first picks the containers that fit the
 * amount type, then writes the numbers. Writing them also compares the item's state with the last
 * known one and raises the static event on a change. The user setting works separately, through
 * the alpha of the canvas groups.
 */
namespace Verdane.Game.Hud;

/// <summary>Shows what is left in an item: a magazine and its reserve, a number of uses, or no limit.</summary>
public sealed class AmmoCounter : Component
{
    [Wired] internal Label numbers;
    [Wired] internal Label totalNumber;
    [Wired] internal UiRect totalNumberContainer;
    [Wired] internal SceneObject inMagContainer;
    [Wired] internal SceneObject amountOfUseContainer;
    [Wired] internal Label arrowsCountText;
    internal List<UiGroup> ammoCanvasGroups = [];

    /// <summary>
    /// Marks that no item is shown. Clear puts it back, so even the same item sets up its
    /// containers again afterwards.
    /// </summary>
    private int itemId = -1;
    /// <summary>
    /// Starts as true, so the first item raises the event only if it is empty.
    /// </summary>
    private bool hasAmmo = true;

    /// <summary>Raised when any counter's item runs dry, or has something again.</summary>
    public static event Action<bool>? OnAmmoStateChanged;

    public AmountType AmountType { get; private set; }

    public void AmmoChange(ItemBehavior item)
    {
        if (item.ItemId != itemId)
            SetType(item);
        UpdateText(item);
    }

    /// <summary>Shows nothing until there is an item again.</summary>
    public void Clear()
    {
        itemId = -1;
        totalNumberContainer.Object.SetActive(false);
        amountOfUseContainer.SetActive(false);
        inMagContainer.SetActive(false);
    }

    public void UpdateInMagText(int currentAmount, int magCapacity, int totalAmount)
    {
        numbers.Text = currentAmount.ToString();
        // The total includes the magazine: 30 loaded out of 120 leaves 90 in reserve. A total
        // below the loaded amount shows 0.
        totalNumber.Text = Math.Max(0, totalAmount - currentAmount).ToString();
    }

    protected override void OnStart()
    {
        UserGameSettings.OnUserSettingsSave += SetAmmoDisplaySetting;
        SetAmmoDisplaySetting();
    }

    protected override void OnDestroy() => UserGameSettings.OnUserSettingsSave -= SetAmmoDisplaySetting;

    private void SetAmmoDisplaySetting()
    {
        var isShown = UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.AmmoCounter);
        // Alpha leaves the active state alone, so the setting cannot undo what SetType or Clear
        // chose.
        foreach (var group in ammoCanvasGroups)
            group.Alpha = isShown ? 1 : 0;
    }

    private void SetType(ItemBehavior item)
    {
        itemId = item.ItemId;
        AmountType = item.AmountType;
        if (!Enum.IsDefined(AmountType))
        {
            Log.Error($"Not defined ammount viewing for {AmountType} amount type", this);
            return;
        }

        totalNumberContainer.Object.SetActive(AmountType == AmountType.inMag);
        amountOfUseContainer.SetActive(AmountType == AmountType.amountOfUse);
        // Unlimited items use this container too, for the infinity sign, but without the reserve
        // beside it.
        inMagContainer.SetActive(AmountType != AmountType.amountOfUse);
    }

    private void UpdateText(ItemBehavior item)
    {
        switch (AmountType)
        {
            case AmountType.infinity:
                numbers.Text = "∞";
                // Any positive number would do; it makes an unlimited item count as having
                // ammunition.
                CheckThatAmmoStateChanged(int.MaxValue, int.MaxValue);
                break;
            case AmountType.amountOfUse:
                arrowsCountText.Text = item.ItemUsageCount.ToString();
                // Uses have no separate reserve, so the one count is passed for both.
                CheckThatAmmoStateChanged(item.ItemUsageCount, item.ItemUsageCount);
                break;
            // Only a firearm has a magazine to read; any other item of this type falls through to
            // the logged error.
            case AmountType.inMag when item is FirearmBehavior gun:
                UpdateInMagText(gun.BulletsInMag, gun.ItemData.WeaponData.BulletsPerMag, gun.BulletsInMag + gun.Ammo);
                CheckThatAmmoStateChanged(gun.BulletsInMag, gun.Ammo);
                break;
            default:
                Log.Error("Something went wrong in AmmoCounter", this);
                break;
        }
    }

    private void CheckThatAmmoStateChanged(int ammoInMag, int totalAmmo)
    {
        // Raises the event on a change and not on every shot. An empty magazine with 12 rounds in
        // reserve still counts as having ammunition; only when both are 0 does the state turn
        // false.
        if (hasAmmo == (totalAmmo > 0 || ammoInMag > 0))
            return;
        hasAmmo = !hasAmmo;
        OnAmmoStateChanged?.Invoke(hasAmmo);
    }
}
