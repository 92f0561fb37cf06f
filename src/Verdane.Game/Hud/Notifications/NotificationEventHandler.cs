/*
 * Turns game events into notifications and hands them to the popup manager. Most public methods
 * pass their words, icon, count and rewards to the private Show, which copies the template of the
 * wanted kind and gives the copy to ShowNotification for display and sound. Titles and
 * descriptions travel as functions, so they are worded when they are read, while values that must
 * not change are captured beforehand. The need warnings work only between
 * SubscribeLocalPlayerReferences and its counterpart, and the quest methods share the memory of
 * which quests were announced and when the last one began.
 */
namespace Verdane.Game.Hud;

/// <summary>Words the notification for each event of the game, and sends it to its display.</summary>
public sealed class NotificationEventHandler(List<VRNotificationData> notificationDataList, SoundSource notificationSoundSource)
{
    /// <summary>
    /// These are localization keys, not words. Text looks them up inside the functions given to
    /// Show, so a waiting notification follows a change of language.
    /// </summary>
    private const string LevelKey = "Level";
    private const string FreeUpSpaceInBackpackKey = "Backpack_FreeUpSpace";
    private const string FreeUpSpaceInStorageKey = "Storage_FreeUpSpace";
    private const string UpgradedWeaponKey = "Storage_NoUpgradedWeapons";
    private const string KeepUpgradedWeaponKey = "Storage_KeepUpgradedWeapon";
    private const string FillAtBarrelKey = "Notification_FillAtBarrel";
    private const string CrateInUseKey = "Notification_CrateWaitForPlayerToClose";
    private const string BackpackInUseKey = "Notification_BackpackWaitForPlayerToClose";
    private const string SideActivityRewardCollectedKey = "Notification_SideActivityRewardCollected";
    private const string MilestoneProgressKey = "Notification_MilestoneProgress";
    private const string MilestoneCompletedKey = "Notification_MilestoneCompleted";
    private const string MilestoneClaimKey = "Notification_MilestoneClaim";
    private const string PvpKillTitleKey = "Notification_PVP_Kill_Title";
    private const string PvpMultipleKillsCountKey = "Notification_PVP_Mutiple_Kills_Count";
    private const string PvpSingleKillCountKey = "Notification_PVP_Single_Kill_Count";
    private const string PvpHeadshotKey = "Notification_PVP_Headshot";

    /// <summary>Taking a quest may meet its first objective at once, and the next one is no news of its own.</summary>
    private const float SecondsOfStart = 2;

    /// <summary>Whoever has had more than this is only shown how full they are, as they are when they refuse a meal.</summary>
    private const float HalfFull = 0.5f;

    /// <summary>
    /// Lives as long as this handler and is not saved. A new handler starts empty and relies on
    /// IsUntouched to pass over quests that are already under way.
    /// </summary>
    private readonly HashSet<StoryQuest> begunQuests = [];
    /// <summary>
    /// Negative infinity plus SecondsOfStart is still negative infinity, so before the first
    /// announced quest no step is held back by the time check in ShowQuestNextStep.
    /// </summary>
    private float questStart = float.NegativeInfinity;

    /// <summary>
    /// The controllers are kept so that the handlers come off the same objects they were added to,
    /// even if the local player has been replaced in the meantime.
    /// </summary>
    private PlayerNeedController? hungerController;
    private PlayerNeedController? thirstController;
    private PlayerNeedController? poisoningController;

    public SoundSource NotificationSoundSource { get; } = notificationSoundSource;

    /// <summary>
    /// Looked up at each use, so it follows a change of the current save. A notification that must
    /// stay with one character has to hold on to the result, as ShowLevelUpNotification does.
    /// </summary>
    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    public void ShowNotification(VRNotificationData notification)
    {
        PopupWindowsManager.Instance.ShowPopup(notification, null);
        // The sound belongs to the request and plays now, whenever the popup itself may be read or
        // drawn.
        if (!notification.IsSilent)
            NotificationSoundSource.PlayOnce(notification.PredefinedData.sound);
    }

    public void SubscribeLocalPlayerReferences()
    {
        // Dropping the old handlers first lets this be called again, for instance for a new
        // player, without one event being announced twice. With no local player the three fields
        // become null and the subscriptions below are skipped.
        UnsubscribeLocalPlayerReferences();
        var needs = PlayerIdentity.LocalPlayerInstance?.PlayerNeedsController;
        hungerController = needs?.GetController(PlayerStatType.Hunger);
        thirstController = needs?.GetController(PlayerStatType.Thirst);
        poisoningController = needs?.GetController(PlayerStatType.Poisoning);
        hungerController?.OnSatiationWarning += ShowHungerWarningLevel;
        hungerController?.OnSatiationChanged += ShowHungerLevel;
        thirstController?.OnSatiationWarning += ShowThirstWarningLevel;
        thirstController?.OnSatiationChanged += ShowThirstLevel;
        poisoningController?.OnSatiationWarning += ShowPoisoningWarningLevel;
    }

    public void UnsubscribeLocalPlayerReferences()
    {
        // The fields keep their values afterwards. A second call does no harm, since removing a
        // handler that is not attached has no effect.
        hungerController?.OnSatiationWarning -= ShowHungerWarningLevel;
        hungerController?.OnSatiationChanged -= ShowHungerLevel;
        thirstController?.OnSatiationWarning -= ShowThirstWarningLevel;
        thirstController?.OnSatiationChanged -= ShowThirstLevel;
        poisoningController?.OnSatiationWarning -= ShowPoisoningWarningLevel;
    }

    public void ShowNoInternetNotification() => Show(VRNotificationType.NoInternet);

    /// <summary>Announces a new level. After several at once only the last is shown, since it says it all.</summary>
    public void ShowLevelUpNotification()
    {
        // Captures the save and the level reached at this moment. When the same character goes
        // from 4 to 6, the request for level 5 finds 6 > 5 and is outdated, while the one for 6
        // finds 6 > 6 false and stands.
        var (character, level) = (Save, Save.Level);
        Show(VRNotificationType.LevelUp, title: () => $"{Text(LevelKey)} {level}", isOvertaken: () => character.Level > level);
    }

    public void ShowPVPKillNotification(int killStreak, bool isHeadshot, string victimNick)
    {
        // The nickname is escaped so that characters in it are not read as markup. A streak of 3
        // by headshot reads as the headshot text, then 3, then the plural text; the singular text
        // is used for exactly 1.
        Show(
            isHeadshot ? VRNotificationType.PVPHeadshotKill : VRNotificationType.PVPNormalKill,
            title: () => $"{Text(PvpKillTitleKey)} {Markup.Escape(victimNick)}",
            description: () => isHeadshot ? $"{Text(PvpHeadshotKey)} {Streak()}" : Streak());

        string Streak() => $"{killStreak} {Text(killStreak == 1 ? PvpSingleKillCountKey : PvpMultipleKillsCountKey)}";
    }

    public void ShowCollectItemNotification(Item item, int amount, RarityType rarityType, RewardModifiers rewardModifiers)
    {
        // The icon is taken now but the name is passed as a method, so it is fetched when the
        // title is read. The amount becomes the notification's count instead of part of its words.
        if (!rewardModifiers.HasFlag(RewardModifiers.NoNotification))
            Show(VRNotificationType.CollectItem, title: item.GetName, icon: item.GetIcon(), count: amount);
    }

    public void ShowFullBackpackWarning() => Show(VRNotificationType.BackpackFull, description: () => Text(FreeUpSpaceInBackpackKey));

    public void ShowFullStorageWarning() => Show(VRNotificationType.StorageFull, description: () => Text(FreeUpSpaceInStorageKey));

    /// <summary>Only a weapon's upgrades keep it out of a container that has room.</summary>
    public void ShowItemsRefusedWarning() =>
        Show(VRNotificationType.StorageFull, title: () => Text(UpgradedWeaponKey), description: () => Text(KeepUpgradedWeaponKey));

    public void ShowNothingToDrinkWarning() => Show(VRNotificationType.NothingToDrink, description: () => Text(FillAtBarrelKey));

    public void ShowStorageInUseWarning(InteractableWindowType storageType) =>
        Show(VRNotificationType.StorageInUse, title: () => storageType switch
        {
            InteractableWindowType.Backpack => Text(BackpackInUseKey),
            InteractableWindowType.Chest => Text(CrateInUseKey),
            _ => null,
        });

    /// <summary>Once for each quest, however often the player takes it up again.</summary>
    public void ShowQuestActivated(StoryQuest? quest)
    {
        // The order matters: Add comes last, so a quest is remembered only when it is really
        // announced. Add returns false for a quest that is already in the set, which stops the
        // repeat.
        if (quest is null || !QuestQueries.IsUntouched(quest) || !begunQuests.Add(quest))
            return;

        // Set only for an announced quest, so taking a known one up again does not open another
        // quiet period.
        questStart = Time.Now;
        Show(VRNotificationType.QuestActivated, description: () => quest.Title);
    }

    public void OnNewQuestAvailable(Quest quest)
    {
        if (Save.ActiveQuestId != 0)
            Show(VRNotificationType.NewQuestAvailable, description: () => quest.Title);
    }

    public void ShowQuestNextStep(StoryQuestStep questStep)
    {
        var quests = QuestsManager.Instance;
        // A step with index 0 is not announced here, as ShowQuestActivated has already told of the
        // quest. Later steps stay quiet for the first two seconds: with a start at 100, one that
        // comes at 102 is dropped and one at 102.5 is shown.
        if (quests.GetActiveQuestStepIndex(questStep) != 0 && Time.Now > questStart + SecondsOfStart)
        {
            // Looked up now, while the step is the current one; only its name waits until the
            // title is read. If the player finishes the step first, isOvertaken marks the notice
            // as outdated.
            var step = quests.GetActiveQuestStepInfo(questStep);
            Show(
                VRNotificationType.NewQuestStep,
                () => step?.GetStoryQuestStepName(),
                isOvertaken: () => !quests.IsQuestStepInProgress(questStep));
        }
    }

    /// <summary>Includes what the quest paid, as its ending is told only to those who have the time.</summary>
    public void ShowQuestComplete(StoryQuest quest) =>
        Show(VRNotificationType.QuestComplete, description: () => quest.Title, rewards: quest.rewardGivers);

    public void ShowQuestRewardClaimed(Quest quest)
    {
        // Story quests are left out because ShowQuestComplete already carries their rewards, which
        // would otherwise be announced twice.
        if (quest is not StoryQuest)
            Show(VRNotificationType.RewardCollected, rewards: quest.rewardGivers, description: () => Text(SideActivityRewardCollectedKey));
    }

    public void ShowRewardNotification(RewardGiver reward, RewardSource sourceOfReward)
    {
        // Rewards from other sources are passed over without a notice. The description is a format
        // string whose {0} takes the amount, so "{0} coins" with an amount of 5 gives "5 coins".
        if (sourceOfReward is RewardSource.Stash or RewardSource.SideActivity)
            Show(VRNotificationType.RewardCollected, () => reward.Name, () => string.Format(reward.Description, reward.Amount), reward.Icon);
    }

    public void ShowLocationDiscover(int locationId)
    {
        // Find returns null for an id that no destination has, and then nothing is shown.
        if (FastTravelManager.Instance.AllDestinations.Find(location => location.Id == locationId) is { } found)
            Show(VRNotificationType.LocationDiscover, title: () => found.GetLocationData().Name);
    }

    public void ShowMilestoneProgress(SideActivityQuest milestone)
    {
        // Read now, so that a waiting notice still tells the count that caused it. The title and
        // the target are read later, with the words.
        var reached = Save.Stats[milestone.sideActivityType];
        Show(
            VRNotificationType.SideActivityProgress,
            description: () => LocalizationController.Text(MilestoneProgressKey, milestone.Title, reached, milestone.targetCount),
            icon: milestone.Icon);
    }

    /// <summary>
    /// Borrows the QuestComplete template but replaces both of its texts. For a quest that is not a
    /// SideActivityQuest, the claim text is given null in place of the npc.
    /// </summary>
    public void ShowMilestoneCompleteNotification(Quest quest) => Show(
        VRNotificationType.QuestComplete,
        title: () => LocalizationController.Text(MilestoneCompletedKey, quest.Title),
        description: () => LocalizationController.Text(MilestoneClaimKey, (quest as SideActivityQuest)?.npc));

    /// <summary>The view reads the need's live value, so the request carries none.</summary>
    public void ShowNeedNotification(VRNotificationType needType, bool isSilent = false) => Show(needType, isSilent: isSilent);

    /// <summary>
    /// The notice is sent either way and the value decides only about its sound: 0.7 is silent,
    /// while 0.5 and below are heard.
    /// </summary>
    public void ShowHungerWarningLevel(float needValue) => ShowNeedNotification(VRNotificationType.Hunger, needValue > HalfFull);

    public void ShowThirstWarningLevel(float needValue) => ShowNeedNotification(VRNotificationType.Thirst, needValue > HalfFull);

    /// <summary>
    /// Ignores the value, so this warning is always requested with its sound.
    /// </summary>
    public void ShowPoisoningWarningLevel(float needValue) => ShowNeedNotification(VRNotificationType.Poisoning);

    public void ShowHungerLevel(float needChangeDifference)
    {
        // Only a rise is shown here. A fall is left to the warning event, which can also sound.
        if (needChangeDifference > 0)
            ShowNeedNotification(VRNotificationType.Hunger, isSilent: true);
    }

    public void ShowThirstLevel(float needChangeDifference)
    {
        if (needChangeDifference > 0)
            ShowNeedNotification(VRNotificationType.Thirst, isSilent: true);
    }

    private static string Text(string key) => LocalizationController.Text(key);

    private void Show(
        VRNotificationType type,
        Func<string?>? title = null,
        Func<string?>? description = null,
        Sprite? icon = null,
        int count = 1,
        IReadOnlyList<AmountToObject<RewardGiver>>? rewards = null,
        Func<bool>? isOvertaken = null,
        bool isSilent = false)
    {
        // First throws if the list holds no template of this kind, so the mediator must supply one
        // for each kind its events can ask for. The copy keeps this request's words and count out
        // of the shared template.
        var notification = new VRNotificationData(notificationDataList.First(template => template.NotificationType == type))
        {
            TitleWords = title,
            DescriptionWords = description,
            CustomIcon = icon,
            TotalSameNotificationCount = count,
            IsOvertaken = isOvertaken,
            IsSilent = isSilent,
        };
        // Must come before ShowNotification, so that the popup manager receives the request with
        // its rewards already in place.
        notification.SetupRewards(rewards ?? []);
        ShowNotification(notification);
    }
}
