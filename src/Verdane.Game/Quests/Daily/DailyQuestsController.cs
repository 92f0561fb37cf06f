/*
 * Deals, restores, counts and pays out daily quests. InitializeDailyQuestsList runs on start, on a
 * character change and on renewal: it empties the live lists, then deals a new set or rebuilds the
 * saved one. Progress reports come in through QuestProgressUpdate by kind, change the live quest
 * and the character save together, and raise events for listeners. A claim may first pass through
 * an ad offer, whose callback pays the reward. While daily quests are unavailable to the loaded
 * character, the controller waits for a level-up and tries again.
 */
namespace Verdane.Game.Quests;

/// <summary>Keeps the character's set of daily quests, which is replaced a day after it was made.</summary>
public sealed class DailyQuestsController : SceneSingleton<DailyQuestsController>
{
    private const string CompletedLocKey = "DailyQuest_DailyQuestCompleted";

    [Wired] internal DailyQuestsRewardsSettings dailyQuestsRewardsSettings;
    internal List<DailyQuest> dailyQuests = [];
    internal int questsCount = 5;

    /// <summary>
    /// Keyed by kind, so adding a second quest of a kind replaces the first in this list.
    /// </summary>
    private readonly OrderedDictionary<DailyQuestType, DailyQuestProgress> activeQuests = [];
    private readonly List<RewardGiverWithId> dailyQuestsBonusRewards = [];
    /// <summary>
    /// The save whose level-up event is subscribed. It is kept so that the handler is removed from
    /// that same object even after the current character has changed.
    /// </summary>
    private PlayerCharacterSave? awaitingLevel;

    public event Action<DailyQuestProgress>? OnQuestUpdated;
    public event Action<int>? OnNumberOfQuestsCompletedChanged;
    public event Action<RewardGiver>? OnBonusRewardAdded;
    public event Action? OnRemovedAllQuests;

    public int NumberOfQuests => questsCount;
    public IReadOnlyCollection<DailyQuestProgress> ActiveQuests => activeQuests.Values;
    public int CompletedQuestsCount => ActiveQuests.Count(quest => quest.IsCompleted);
    public bool IsBonusRewardClaimed => Character.IsDailyQuestsBonusRewardsClaimed;

    public bool CanDisplayAd =>
        RewardedAdsController.Current is { CanAdBeDisplayed: true } ads
        && ads.TimeSinceLastWatchedAd > dailyQuestsRewardsSettings.MinTimeBetweenDoubledReward;

    /// <summary>
    /// Raising it deals the extra quests at once; lowering it removes none, since
    /// CreateNewQuestsIfNeeded only adds. NumberOfQuests leaves the extra ones out, so with 5
    /// regular and 2 additional quests, 5 completed ones of the 7 are enough for the bonus.
    /// </summary>
    public int NumberOfAdditionalQuests
    {
        get;
        set
        {
            field = value;
            if (IsAvailable)
                CreateNewQuestsIfNeeded(NewRewardFactory());
        }
    }

    protected override bool DontDestroySingletonOnLoad => true;

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;
    private static bool IsAvailable => PlayerSaveController.HasPlayerCharacterLoaded && PlayerSaveController.IsDailyQuestsAvailable();
    private bool CanClaimBonus => CompletedQuestsCount >= NumberOfQuests && !IsBonusRewardClaimed;

    public int NumberOfClaimedDailyQuests() => ActiveQuests.Count(quest => quest.IsClaimed);

    public void QuestProgressUpdate(DailyQuestType dailyQuestType, int progressToIncrement, object? additionalQuestData = null)
    {
        // A report for a kind that is not in the set, or that the template refuses, is dropped
        // silently.
        if (activeQuests.TryGetValue(dailyQuestType, out var quest) && quest.DailyQuest.CanUpdateProgression(additionalQuestData))
            UpdateProgress(quest, progressToIncrement);
    }

    public void UpdateProgress(DailyQuestProgress quest, int progressToIncrement)
    {
        // Taken before the change, so that the popup and the new count are announced only on the
        // step that crosses the target. With a target of 10, going from 9 to 11 announces and
        // going from 11 to 12 does not.
        var wasCompleted = quest.IsCompleted;
        quest.Progress += progressToIncrement;
        Character.ChangeDailyQuestProgress(quest.Id, quest.Progress);
        OnQuestUpdated?.Invoke(quest);
        if (quest.IsCompleted && !wasCompleted)
        {
            AnnounceCompletedCount();
            var text = $"{LocalizationController.Text(CompletedLocKey)} {quest.DailyQuest.Title}";
            PopupWindowsManager.Instance.ShowPopup(new InfoLabelData(text, autohide: true, isLocalized: true));
        }

        // Runs on every update, even beyond the target, so a template that shows its own message
        // has to check for completion itself.
        quest.DailyQuest.OnProgressUpdated(quest.Progress);
    }

    public void ClaimQuest(int id)
    {
        // An unknown id, an unfinished quest and a claimed one all fail this pattern and are
        // ignored.
        if (ActiveQuests.FirstOrDefault(quest => quest.Id == id) is { IsCompleted: true, IsClaimed: false } won)
            OfferToDouble([won.RewardGiver], isDoubled => ClaimQuestRewards(won, isDoubled));
    }

    public void ClaimBonusRewards()
    {
        if (CanClaimBonus)
            OfferToDouble(dailyQuestsBonusRewards.ConvertAll(reward => reward.RewardGiver), ClaimBonusQuestsRewards);

        // Announced even if nothing could be claimed. The payout announces for itself as well,
        // whenever its callback runs.
        AnnounceCompletedCount();
    }

    /// <summary>Replays the whole state, for a window that has just opened.</summary>
    public void InvokeAllQuestUpdateEvents()
    {
        if (activeQuests.Count == 0)
            return;

        foreach (var quest in ActiveQuests)
            OnQuestUpdated?.Invoke(quest);

        foreach (var reward in dailyQuestsBonusRewards)
            OnBonusRewardAdded?.Invoke(reward.RewardGiver);

        AnnounceCompletedCount();
    }

    /// <summary>Replaces a set whose day has passed while the game was running.</summary>
    public void RenewIfDue()
    {
        if (IsAvailable && HasDayPassed())
            InitializeDailyQuestsList();
    }

    /// <summary>Deals out a new set without waiting for the next day.</summary>
    public void InitializeNewQuests()
    {
        // Resetting the timestamp is what makes the set count as due; the full initialization
        // below then clears the live lists, deals and tells the listeners. The private overload
        // only does the dealing.
        Character.DailyQuestsTimestamp = 0;
        InitializeDailyQuestsList();
    }

    protected override void OnStart()
    {
        PlayerSaveController.PlayerCharacterChanged += InitializeDailyQuestsList;
        InitializeDailyQuestsList();
    }

    protected override void OnDestroy()
    {
        PlayerSaveController.PlayerCharacterChanged -= InitializeDailyQuestsList;
        awaitingLevel?.OnLevelUpEvent -= InitializeDailyQuestsList;
        base.OnDestroy();
    }

    private static void Give(RewardGiver giver, bool isDoubled)
    {
        // Doubling gives the same reward twice instead of changing its Amount.
        giver.GiveReward(RewardSource.DailyQuest, RewardModifiers.None);
        if (isDoubled)
            giver.GiveReward(RewardSource.DailyQuest, RewardModifiers.None);
    }

    /// <summary>
    /// Uses the simulated server time, or Time.UtcNow when there is none. A day means 24 full hours
    /// from the stored date, not a change of calendar day: a set made at 18:00 is due at 18:00 the
    /// next day.
    /// </summary>
    private static bool HasDayPassed() =>
        (CloudDatabase.Current?.GetSimulatedServerDateTime() ?? Time.UtcNow) - Character.DailyQuestsDate >= TimeSpan.FromDays(1);

    private DailyQuestsRewardsController NewRewardFactory() => new(dailyQuestsRewardsSettings, Character.Level);

    private void AnnounceCompletedCount() => OnNumberOfQuestsCompletedChanged?.Invoke(CompletedQuestsCount);

    private void InitializeDailyQuestsList()
    {
        // Dropped before the availability check, so repeated runs while waiting never stack up
        // several subscriptions.
        awaitingLevel?.OnLevelUpEvent -= InitializeDailyQuestsList;
        activeQuests.Clear();
        dailyQuestsBonusRewards.Clear();
        // Raised before new quests are added, so that listeners can discard the old entries ahead
        // of the updates that follow.
        OnRemovedAllQuests?.Invoke();
        if (!IsAvailable)
        {
            // With no character loaded there is nothing to subscribe to, and
            // PlayerCharacterChanged brings the next attempt.
            awaitingLevel = PlayerSaveController.HasPlayerCharacterLoaded ? Character : null;
            awaitingLevel?.OnLevelUpEvent += InitializeDailyQuestsList;
            return;
        }

        var rewards = NewRewardFactory();
        if (HasDayPassed())
            InitializeNewQuests(rewards);
        else
            InitializeQuestsFromSave(rewards);

        dailyQuestsBonusRewards.ForEach(reward => OnBonusRewardAdded?.Invoke(reward.RewardGiver));
        AnnounceCompletedCount();
    }

    private void InitializeNewQuests(DailyQuestsRewardsController rewards)
    {
        // Cleared before dealing, because CreateNewQuestsIfNeeded counts the quests in the save
        // and would deal too few if old ones were left.
        Character.ClearDailyQuests();
        Character.SetDailyQuestDate();
        CreateNewQuestsIfNeeded(rewards);
        dailyQuestsBonusRewards.AddRange(rewards.CreateBonusRewardsInstances(Character.Level));
        dailyQuestsBonusRewards.ForEach(reward => Character.AddDailyQuestBonusReward(reward.Id, reward.RewardGiver.Amount));
    }

    private void InitializeQuestsFromSave(DailyQuestsRewardsController rewards)
    {
        // Walks a copy, since a saved quest whose template is gone is removed from the save inside
        // the loop. The place it frees is filled by CreateNewQuestsIfNeeded afterwards.
        foreach (var saved in Character.DailyQuests.ToArray())
        {
            var reward = rewards.CreateRewardGiverInstance(saved.RewardId, saved.RewardAmount);
            if (dailyQuests.Find(quest => quest.Id == saved.Id) is { } template)
                Add(new DailyQuestProgress(template, reward.RewardGiver, saved.Progress, saved.IsClaimed));
            else
                Character.RemoveDailyQuest(saved.Id);
        }

        CreateNewQuestsIfNeeded(rewards);
        foreach (var saved in Character.DailyQuestsBonusRewardsSave)
            dailyQuestsBonusRewards.Add(rewards.CreateRewardGiverInstance(saved.RewardId, saved.RewardAmount));
    }

    private void CreateNewQuestsIfNeeded(DailyQuestsRewardsController rewards)
    {
        // Counts saved quests, not live ones. Each round writes one quest to the save and one to
        // activeQuests, which raises the count and rules out that kind for the next round. It
        // stops early when no template is left: with 5 wanted and templates of only 3 kinds
        // eligible, 3 are dealt.
        while (Character.DailyQuests.Count < questsCount + NumberOfAdditionalQuests)
        {
            var candidates = dailyQuests.FindAll(quest => !activeQuests.ContainsKey(quest.DailyQuestType) && quest.CanBeActivated);
            if (candidates.Count == 0)
                return;

            var template = Rng.Pick(candidates);
            var (giver, rewardId) = rewards.CreateRandomRewardInstance(Character.Level);
            Character.AddDailyQuest(template.Id, rewardId, giver.Amount);
            Add(new DailyQuestProgress(template, giver));
        }
    }

    private void Add(DailyQuestProgress quest)
    {
        activeQuests[quest.DailyQuest.DailyQuestType] = quest;
        OnQuestUpdated?.Invoke(quest);
    }

    private void OfferToDouble(List<RewardGiver> givers, Action<bool> claim)
    {
        // The callback gets true for a doubled reward. Without an ad to offer it runs at once with
        // false, so a claim never depends on ads being there.
        if (CanDisplayAd && ExtraLootForAdController.Current is { } offers)
            offers.TryClaimExtraRewardsDailyQuest(claim, givers);
        else
            claim(false);
    }

    private void ClaimQuestRewards(DailyQuestProgress quest, bool isDoubled)
    {
        // Checked again because the callback may come later than the click, when another claim for
        // the same quest has already been paid.
        if (quest.IsClaimed)
            return;

        // Marked as claimed, live and in the save, before the reward is given, so code that reacts
        // to the reward already sees the final state.
        quest.IsClaimed = true;
        Character.ClaimDailyQuest(quest.Id);
        Give(quest.RewardGiver, isDoubled);
        OnQuestUpdated?.Invoke(quest);
    }

    private void ClaimBonusQuestsRewards(bool isDoubled)
    {
        // The same second check as for a single quest, here against the claim mark in the save,
        // which is why that mark is set before the payout.
        if (!CanClaimBonus)
            return;

        Character.ClaimDailyQuestBonusRewards();
        dailyQuestsBonusRewards.ForEach(reward => Give(reward.RewardGiver, isDoubled));
        AnnounceCompletedCount();
    }
}
