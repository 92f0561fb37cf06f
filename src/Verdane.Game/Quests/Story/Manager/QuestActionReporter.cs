/*
 * Passes backpack and skill events on to the quests manager, which offers each to its active
 * steps, from the time the manager calls Listen at game start until it calls StopListening on
 * being disabled.
 */
namespace Verdane.Game.Quests;

/// <summary>Turns what enters and leaves the backpack, and the skills learnt, into step progress.</summary>
internal sealed class QuestActionReporter(QuestsManager quests)
{
    public void Listen()
    {
        BackpackController.Instance.OnItemAdd += PickUpQuestStepProgressIncrease;
        BackpackController.Instance.OnItemRemove += PickUpQuestStepProgressDecrease;
        PlayerSkillsManager.Instance.OnSkillLearnt += SkillQuestStepProgressUpdate;
    }

    public void StopListening()
    {
        // Current may be null here, and then there is nothing left to unsubscribe from.
        BackpackController.Current?.OnItemAdd -= PickUpQuestStepProgressIncrease;
        BackpackController.Current?.OnItemRemove -= PickUpQuestStepProgressDecrease;
        PlayerSkillsManager.Current?.OnSkillLearnt -= SkillQuestStepProgressUpdate;
    }

    private void PickUpQuestStepProgressIncrease(Item item, int amount, RarityType rarity, RewardModifiers modifiers) =>
        quests.UpdateStepProgress(QuestStepType.PickUpItem, item.Id, amount);

    private void PickUpQuestStepProgressDecrease((ItemSaveData Save, Item Data) item, int amount)
    {
        // This lowers only a step that is still active; the recount then reopens gathering steps
        // that were already done.
        quests.UpdateStepProgress(QuestStepType.PickUpItem, item.Data.Id, -amount);
        quests.RecountGathered();
    }

    /// <summary>
    /// A skill has no target id, so its type travels as the additional data.
    /// </summary>
    private void SkillQuestStepProgressUpdate(PlayerSkillController skill) =>
        quests.UpdateStepProgress(QuestStepType.HaveSkill, QuestsManager.NoTarget, 1, skill.Type);
}
