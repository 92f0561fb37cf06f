/*
 * Holds the fixed data of a quest, its texts, icon, difficulty and rewards, and reads or records
 * completion by Id in the current save.
 */
namespace Verdane.Game.Quests;

/// <summary>Something to achieve for a reward. A quest asset holds no progress: that lives in the character's save.</summary>
public class Quest : AutoIdAsset<Quest>
{
    internal List<AmountToObject<RewardGiver>> rewardGivers = [];
    internal Sprite? icon;
    internal QuestDifficulty difficulty;
    internal string titleLocKey = "";
    internal string locationNameLocKey = "";

    public List<AmountToObject<RewardGiver>> RewardGivers => rewardGivers;
    public QuestDifficulty Difficulty => difficulty;
    /// <summary>
    /// Follows the current save, so the answer changes with the character.
    /// </summary>
    public bool IsCompleted => PlayerSaveController.CurrentPlayerSave.CompletedQuests.Contains(Id);

    public virtual Sprite? Icon => icon;
    public virtual string Title => LocalizationController.Text(titleLocKey);
    public virtual string LocationName => LocalizationController.Text(locationNameLocKey);
    public virtual string Description => "";
    public virtual int RewardAmount => 0;

    public virtual void CompleteQuest(bool collectRewards)
    {
        // Keeps the id from being listed twice.
        if (!IsCompleted)
            PlayerSaveController.CurrentPlayerSave.CompletedQuests.Add(Id);
    }

    /// <summary>
    /// Keeps no record of having paid, so the caller must see to it that a quest is claimed once.
    /// </summary>
    public virtual void ClaimRewards(RewardSource source)
    {
        foreach (var reward in rewardGivers)
            reward.obj.GiveCustomReward(reward.amount);
    }
}
