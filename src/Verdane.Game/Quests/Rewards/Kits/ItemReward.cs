/*
 * Adds an item through the backpack, or writes it into the character's save when no backpack is
 * loaded. Either path supplies the save record, through which the item can then be equipped.
 * Refillable items can also receive starting uses.
 */
namespace Verdane.Game.Quests;

public class ItemReward : Reward
{
    [Wired] internal Item item;

    /// <summary>More than one only of what stacks.</summary>
    internal int amount = 1;
    internal bool shouldEquip;
    internal int equipmentSlot;
    internal int initialQuantity;
    internal bool addQuantity;

    public Item Item => item;
    public override string Description => item.GetName();

    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers)
    {
        ItemSaveData? record;
        if (BackpackController.IsBackpackLoaded)
            BackpackController.Instance.AddItem(item, out record, amount, rewardModifiers);
        else
            record = WriteIntoSave();

        // Added once per reward, not once per item in the amount.
        if (addQuantity && item.Has(ItemAttribute.Refillable))
            Character.AddUseQuantityToUsableItem(item.Id, item.Rarity, initialQuantity);

        // The slot stores the record's pointer, so without a record there is nothing to equip.
        if (shouldEquip && record is not null)
            PlayerSaveController.SetItemToEquipmentSlot(equipmentSlot, record.Pointer);
    }

    private ItemSaveData WriteIntoSave()
    {
        // A stackable item joins the first record with its id: 3 held and 2 given make 5.
        // Otherwise a new record is made.
        if (item.Stackable && PlayerSaveController.GetFirstItemSaveDataById(item.Id) is { } stack)
        {
            stack.Amount += amount;
            return stack;
        }

        var record = PlayerSaveController.AddUsableItem(item.Id, rarity: item.Rarity);
        record.Amount = amount;
        return record;
    }
}
