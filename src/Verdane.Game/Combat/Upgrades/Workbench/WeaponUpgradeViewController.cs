/*
 * Switches between the level-up and the rank-up view of a weapon and lists the required items
 * beside what the backpack holds. Setup hands the weapon to the WeaponUpgrader, and from then on a
 * level-up event or a change of backpack capacity runs the same refresh: choose the view by level,
 * Init it, refill the cells. The upgrader must have its data before that refresh, as the choice
 * and the views read it.
 */
namespace Verdane.Game.Combat;

/// <summary>Shows the offer that fits a weapon, a level or a rank, with the items it takes.</summary>
public sealed class WeaponUpgradeViewController : Component
{
    [Wired] internal WeaponLevelUpView levelUpView;
    [Wired] internal WeaponRankUpView rankUpView;
    [Wired] internal WeaponUpgrader weaponUpgrader;
    [Wired] internal ItemCell itemCellPrefab;
    [Wired] internal SceneObject itemCellParent;
    [Wired] internal Label itemNames;
    internal int maxRequiredItemCells = 2;
    [Wired] internal FontMaterialId enoughtItemsCountFontMaterialId;
    [Wired] internal FontMaterialId notEnoughItemsCountFontMaterialId;

    private readonly List<ItemCell> possibleItemCells = [];
    private bool hasWeapon;

    public void Setup(ItemSaveData? itemSaveData, Item item)
    {
        if (itemSaveData is null)
            return;

        InstantiateRequirementItemCells();

        hasWeapon = true;
        weaponUpgrader.SetData(itemSaveData, item);
        SetUpgradeViewBasedOnLvl();
    }

    protected override void OnEnable()
    {
        weaponUpgrader.OnWeaponLevelUp += UpdateUIAfterLevelUp;
        BackpackController.Instance.OnCapacityChanged += SetUpgradeViewBasedOnLvl;
    }

    protected override void OnDisable()
    {
        weaponUpgrader.OnWeaponLevelUp -= UpdateUIAfterLevelUp;
        BackpackController.Current?.OnCapacityChanged -= SetUpgradeViewBasedOnLvl;
    }

    /// <summary>
    /// RankUpWeapon raises the level event too, so this also runs after a rank-up and picks the
    /// view anew from the saved level.
    /// </summary>
    private void UpdateUIAfterLevelUp(int weaponLevel) => SetUpgradeViewBasedOnLvl();

    private void SetUpgradeViewBasedOnLvl()
    {
        // The events can arrive before Setup has given a weapon, when the upgrader has no save to
        // read.
        if (hasWeapon)
            SetCurrentUpgradeView(GetUpgradeView());
    }

    private WeaponUpgradeView GetUpgradeView() => weaponUpgrader.DoesWeaponHaveMaxLevel() ? rankUpView : levelUpView;

    private void InstantiateRequirementItemCells()
    {
        // Tops the cells up to the maximum, so repeated calls of Setup reuse those already made.
        while (possibleItemCells.Count < maxRequiredItemCells)
            possibleItemCells.Add(itemCellPrefab.Instantiate(itemCellParent));
    }

    private void SetCurrentUpgradeView(WeaponUpgradeView view)
    {
        levelUpView.Object.SetActive(view == levelUpView);
        rankUpView.Object.SetActive(view == rankUpView);
        view.Init(weaponUpgrader);
        SetupRequirementItemCells(view.GetRequiredItemsToUpgrade());
    }

    private void SetupRequirementItemCells(List<AmountToAsset<Item>> requiredItems)
    {
        foreach (var (index, cell) in possibleItemCells.Index())
            cell.Object.SetActive(index < requiredItems.Count);

        itemNames.Text = string.Join(" · ", requiredItems.Select(required => required.obj.GetName()));
        // Zip stops at the shorter list, so hidden cells keep their old contents. With 3 owned of
        // 5 required, a cell reads 3/5 in the not-enough material; at 5/5 it gets the other.
        foreach (var (cell, required) in possibleItemCells.Zip(requiredItems))
        {
            var owned = BackpackController.Instance.GetAmountOfItem(required.obj.itemId);
            cell.SetData(new ItemCellData(required.obj, -1, 1));
            cell.SetItemAmount($"{owned}/{required.amount}");
            cell.SetItemFontMaterialId(owned < required.amount ? notEnoughItemsCountFontMaterialId : enoughtItemsCountFontMaterialId);
        }
    }
}
