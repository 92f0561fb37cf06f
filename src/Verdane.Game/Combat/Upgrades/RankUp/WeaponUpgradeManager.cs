/*
 * Holds the chosen weapon's pointer and looks up its save and item each time the rank-up window
 * needs them. SetCurrentWeaponId hands the pointer to the level-up window at once, while the
 * rank-up window gets its data through SetUpgradeInfo, when either panel opens.
 */
namespace Verdane.Game.Combat;

/// <summary>Ties the level-up and rank-up windows to the weapon chosen in the menu.</summary>
public sealed class WeaponUpgradeManager : Component
{
    [Wired] internal WeaponUpgradeController upgradeController;
    [Wired] internal WeaponLevelUpWindowController levelUpController;
    [Wired] internal ItemsCollection listOfWeapons;

    private (int Pointer, int Id) currentWeaponId;

    public void SetCurrentWeaponId((int Pointer, int Id) weapon)
    {
        levelUpController.CurrentItemPointer = weapon.Pointer;
        currentWeaponId = weapon;
    }

    public void OpenUpgradePanel()
    {
        SetUpgradeInfo();
        upgradeController.Object.SetActive(true);
    }

    public void SetUpgradeInfo()
    {
        if (PlayerSaveController.GetItemByPointer(currentWeaponId.Pointer) is { } save && listOfWeapons.GetItem(save.Id) is { } item)
            upgradeController.SetUpgradeInfo(save, item);
    }

    public void OnUpgradeButtonClick() => upgradeController.UpgradeWeapon();

    protected override void OnCreate() => levelUpController.OnPanelOpen += rank =>
    {
        // SetMaxRankLevel reads the pattern of the weapon that is set here, so the order matters.
        SetUpgradeInfo();
        upgradeController.SetMaxRankLevel(rank);
    };
}
