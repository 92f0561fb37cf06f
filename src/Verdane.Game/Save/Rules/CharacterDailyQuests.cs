/*
 * Issues, tracks and clears a character's daily quests, all kept in the PlayerCharacterSave
 * itself. Changes to a single quest go through Find, and an id that is not in the list changes
 * nothing. The issue date is kept as Unix seconds and has to be set separately from the quests.
 */
namespace Verdane.Game.Save;

/// <summary>A character's quests of the day.</summary>
public static class CharacterDailyQuests
{
    extension(PlayerCharacterSave save)
    {
        /// <summary>When the quests were issued, in UTC.</summary>
        public DateTime DailyQuestsDate => DateTime.UnixEpoch.AddSeconds(save.DailyQuestsTimestamp);

        public void SetDailyQuestDate()
        {
            // Server time is preferred, and the device clock serves when there is no cloud
            // database.
            var now = CloudDatabase.Current?.GetSimulatedServerDateTime() ?? Time.UtcNow;
            // Integer division drops the fraction: 1.9 seconds after the epoch is stored as 1.
            save.DailyQuestsTimestamp = (now.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;
        }

        // Resets quests, bonus rewards and the claimed flag together, but leaves the issue date as
        // it was.
        public void ClearDailyQuests()
        {
            save.DailyQuests.Clear();
            save.DailyQuestsBonusRewardsSave.Clear();
            save.IsDailyQuestsBonusRewardsClaimed = false;
        }

        public void AddDailyQuest(int id, int rewardId, int rewardAmount) =>
            save.DailyQuests.Add(new DailyQuestSave { Id = id, RewardId = rewardId, RewardAmount = rewardAmount });

        public void AddDailyQuestBonusReward(int rewardId, int rewardAmount) =>
            save.DailyQuestsBonusRewardsSave.Add(new DailyQuestBonusRewardSave { RewardId = rewardId, RewardAmount = rewardAmount });

        public void RemoveDailyQuest(int id)
        {
            if (Find(save, id) is { } quest)
                save.DailyQuests.Remove(quest);
        }

        // Replaces the progress and does not add to it.
        public void ChangeDailyQuestProgress(int id, int progress) => Find(save, id)?.Progress = progress;

        public void ClaimDailyQuest(int id) => Find(save, id)?.IsClaimed = true;

        public void ClaimDailyQuestBonusRewards() => save.IsDailyQuestsBonusRewardsClaimed = true;
    }

    /// <summary>
    /// Gives the first match, or null, which the callers take as nothing to do.
    /// </summary>
    private static DailyQuestSave? Find(PlayerCharacterSave save, int id) => save.DailyQuests.Find(quest => quest.Id == id);
}
