namespace Verdane.Game.Quests;

/// <summary>What a reward was earned by.</summary>
public enum RewardSource
{
    Undefined = -1,
    Kill = 0,
    DailyQuest = 1,
    Dismantle = 2,
    Stash = 3,
    SideActivity = 4,
    Quest = 5,
    DailyReward = 6,
}
