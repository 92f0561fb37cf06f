/*
 * Unlocks the activity when the required item is in the player's possession, either found at the
 * start or added to the backpack later.
 */
namespace Verdane.Game.Quests;

/// <summary>Opens an activity once the player owns the tool for it.</summary>
public sealed class SideActivityUnlockByItemController : SideActivityUnlockController
{
    [Wired] internal Item requiredItem;

    public override bool IsConditionMet => PlayerSaveController.HasUsableItem(requiredItem.Id);

    protected override void OnStart()
    {
        // Listens only while the item is missing.
        if (!IsConditionMet)
            BackpackController.Instance.OnItemAdd += OnItemAdded;

        base.OnStart();
    }

    protected override void OnDestroy() => BackpackController.Current?.OnItemAdd -= OnItemAdded;

    private void OnItemAdded(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        // Compared by id, so any rarity or amount of the item will do.
        if (item.Id != requiredItem.Id)
            return;

        UnlockSideActivity(true);
        // Stops listening, so that further copies do not unlock it again.
        BackpackController.Instance.OnItemAdd -= OnItemAdded;
    }
}
