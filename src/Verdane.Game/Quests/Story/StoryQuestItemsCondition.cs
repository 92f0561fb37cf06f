/*
 * Gates a quest step on the contents of the current backpack. CheckCondition only reads;
 * AfterConditionFulfilled changes the backpack, taking the required items before it adds the new
 * ones, and AfterConditionNotFulfilled has an NPC speak to the local player.
 */
namespace Verdane.Game.Quests;

/// <summary>Asks for items in the backpack, and may take them or give others when its step is done.</summary>
public sealed class StoryQuestItemsCondition : DataAsset, IStoryQuestStepConditional
{
    internal List<ItemsWithAmount> items = [];
    internal bool isRemovedAfterQuestStep;
    internal List<ItemsWithAmount> itemsToAddAfterCompletion = [];
    internal VoiceLineDialogues? stepConditionNotFulfilledDialogue;

    /// <summary>
    /// Without a backpack the condition fails even when no items are listed; with one, an empty
    /// list passes.
    /// </summary>
    public bool CheckCondition() =>
        BackpackController.Current is { } backpack && items.TrueForAll(entry => backpack.GetAmountOfItem(entry.item.Id) >= entry.amount);

    public void AfterConditionFulfilled()
    {
        if (BackpackController.Current is not { } backpack)
            return;

        // The amounts taken are those that CheckCondition asked for, so the check should have
        // passed just before this runs.
        if (isRemovedAfterQuestStep)
            items.ForEach(entry => backpack.RemoveAcrossRecords(entry.item, entry.amount));

        foreach (var (item, amount) in itemsToAddAfterCompletion)
        {
            // The player may have found it before, and even the treasure.
            if (item.Type == ItemType.TreasureHint && backpack.HasItem(item.Id))
                continue;

            backpack.AddItem(item, amount, RewardModifiers.IgnoreLimit);
            if (item.Type == ItemType.Weapon || item.AdditionalType == WeaponTypes.Throwable)
                FreeSlot.PutAtHand(item);
            if (item.Type == ItemType.TreasureHint)
                PlayerSaveController.CurrentPlayerSave.AddTreasureHuntHint(item.Id);
        }
    }

    public void AfterConditionNotFulfilled()
    {
        // Stays silent when no line is set, when the line has no clip, or when the NPC is not
        // found.
        if (stepConditionNotFulfilledDialogue is { Clip: not null } line)
            NPCList.Instance.GetNpcData(line.NPCName)?.Talker.PlayToLocalPlayer(line);
    }

    public List<Item> GetQuestItems() => [.. items.Select(entry => entry.item).Where(item => item.Type == ItemType.Quest)];
}
