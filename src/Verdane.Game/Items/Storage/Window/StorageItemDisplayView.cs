/*
 * Switches between weapon panels and a plain description for the selected record, and turns button
 * clicks into move requests. It moves nothing itself: StorageItemViewManager listens to the two
 * events and runs the transfer.
 */
namespace Verdane.Game.Items;

/// <summary>Describes the selected item of a storage list, and offers to move one, a few or all across.</summary>
public sealed class StorageItemDisplayView : Component
{
    [Wired] internal ItemDescriptionView itemDescription;
    [Wired] internal WeaponDataDisplayer weaponDataDisplayer;
    [Wired] internal WeaponStatsDisplayer weaponStatsDisplayer;
    [Wired] internal Button moveOneButton;
    [Wired] internal Button moveAmountButton;
    [Wired] internal Button moveAllButton;
    [Wired] internal LocalizedLabelFormatted takeAmountText;
    internal int takeAmount = 5;

    public event Action<int>? OnMoveItems;

    public event Action? OnMoveAllItems;

    public void ShowItem(ItemSaveData record, Item item)
    {
        var isWeapon = item.Type == ItemType.Weapon;
        weaponDataDisplayer.Object.SetActive(isWeapon);
        weaponStatsDisplayer.Object.SetActive(isWeapon);
        itemDescription.Object.SetActive(!isWeapon);
        if (isWeapon)
        {
            weaponDataDisplayer.ShowItem(record, item);
            weaponStatsDisplayer.DisplayStats((record, item));
        }
        else
        {
            itemDescription.ShowItem(item, record.Amount);
        }

        // With a single unit, moving a few would do the same as moving one.
        moveAmountButton.Object.SetActive(record.Amount > 1);
        // The label is capped by the stack: with takeAmount 5 and 3 units held it reads 3.
        takeAmountText.SetInTextValues(Math.Min(record.Amount, takeAmount));
    }

    protected override void OnCreate()
    {
        takeAmountText.SetInTextValues(takeAmount);
        moveOneButton.Clicked.Add(() => OnMoveItems?.Invoke(1));
        // The full takeAmount is sent even when the label shows less, because StorageTransfer
        // limits the move to what the record holds.
        moveAmountButton.Clicked.Add(() => OnMoveItems?.Invoke(takeAmount));
        moveAllButton.Clicked.Add(() => OnMoveAllItems?.Invoke());
    }
}
