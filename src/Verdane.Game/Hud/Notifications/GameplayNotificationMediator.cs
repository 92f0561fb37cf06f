/*
 * Connects events of the game to the methods of EventHandler that announce them. AwakeSubscribe
 * attaches most of them, StartSubscribe adds the side activities, and SubscribeOnGameReady ties in
 * the local player once GameManager.OnGameReady is raised. OnDestroyUnsubscribe detaches the
 * player, the level-ups and the static events. Static events outlive this component and would go
 * on calling the handler, so a new subscription to one needs its counterpart there.
 */
namespace Verdane.Game.Hud;

/// <summary>Announces what happens in play: finds, levels, quests, discoveries, kills and needs.</summary>
public sealed class GameplayNotificationMediator : NotificationMediator
{
    /// <summary>
    /// Kept only so that it can be disposed of; null until AwakeSubscribe has run.
    /// </summary>
    private CharacterSubscription? levelUps;

    public void SubscribeOnGameReady()
    {
        // The event reports later changes of the player, and the direct call after it picks up one
        // who is already there.
        PlayerIdentity.OnLocalPlayerInstanceChange += EventHandler.SubscribeLocalPlayerReferences;
        EventHandler.SubscribeLocalPlayerReferences();
    }

    protected override void AwakeSubscribe()
    {
        var handler = EventHandler;
        levelUps = CharacterSubscription.ToLevelUps(handler.ShowLevelUpNotification);
        BackpackController.Instance.OnItemAdd += handler.ShowCollectItemNotification;
        BackpackController.Instance.OnBackpackFull += handler.ShowFullBackpackWarning;
        // A failed gathering and a full InventoryStorageItemsController give the same warning as a
        // full backpack, while the other two storages have their own.
        StashGatherer.OnGatherFailed += handler.ShowFullBackpackWarning;
        StorageWindowProxy.OnCannotBeOpened += handler.ShowStorageInUseWarning;
        InventoryStorageItemsController.OnStorageFullEvent += handler.ShowFullBackpackWarning;
        NetworkedStorageItemsController.OnStorageFullEvent += handler.ShowFullStorageWarning;
        PersistentStorageItemsController.OnStorageFullEvent += handler.ShowFullStorageWarning;
        StorageTransfer.OnItemsRefused += handler.ShowItemsRefusedWarning;
        EdibleItem.OnFoundEmpty += handler.ShowNothingToDrinkWarning;
        RewardGiver.OnRewardGive += handler.ShowRewardNotification;
        PlayerSaveController.OnLocationUnlocked += handler.ShowLocationDiscover;
        // Without a counter at this moment nothing is attached, and one that appears later is not
        // picked up.
        PVPKillsCounter.Current?.KillStreakIncreased += handler.ShowPVPKillNotification;
        GameManager.OnGameReady += SubscribeOnGameReady;

        var quests = QuestsManager.Instance;

        // Loading a game starts nothing.
        quests.OnInitialized += () => quests.OnQuestActivated += handler.ShowQuestActivated;
        // These are attached at once, unlike the activation above, which waits for OnInitialized.
        quests.OnQuestCompleted += handler.ShowQuestComplete;
        quests.OnQuestClaimed += handler.ShowQuestRewardClaimed;
        quests.OnQuestStepActivation += handler.ShowQuestNextStep;
        quests.OnNewQuestAvailable += handler.OnNewQuestAvailable;
    }

    protected override void StartSubscribe()
    {
        var activities = SideActivitiesController.Instance;
        activities.OnMilestoneProgressUpdate += EventHandler.ShowMilestoneProgress;
        activities.OnTargetProgressReached += EventHandler.ShowMilestoneCompleteNotification;
        // A completed milestone is announced by the same method as a claimed quest reward.
        activities.OnMilestoneComplete += EventHandler.ShowQuestRewardClaimed;
    }

    protected override void OnDestroyUnsubscribe()
    {
        var handler = EventHandler;
        levelUps?.Dispose();
        // Uses Current with a null check where the subscription used Instance, so a controller
        // that is already gone is passed over.
        BackpackController.Current?.OnItemAdd -= handler.ShowCollectItemNotification;
        BackpackController.Current?.OnBackpackFull -= handler.ShowFullBackpackWarning;
        StashGatherer.OnGatherFailed -= handler.ShowFullBackpackWarning;
        StorageWindowProxy.OnCannotBeOpened -= handler.ShowStorageInUseWarning;
        InventoryStorageItemsController.OnStorageFullEvent -= handler.ShowFullBackpackWarning;
        NetworkedStorageItemsController.OnStorageFullEvent -= handler.ShowFullStorageWarning;
        PersistentStorageItemsController.OnStorageFullEvent -= handler.ShowFullStorageWarning;
        StorageTransfer.OnItemsRefused -= handler.ShowItemsRefusedWarning;
        EdibleItem.OnFoundEmpty -= handler.ShowNothingToDrinkWarning;
        RewardGiver.OnRewardGive -= handler.ShowRewardNotification;
        PlayerSaveController.OnLocationUnlocked -= handler.ShowLocationDiscover;
        PVPKillsCounter.Current?.KillStreakIncreased -= handler.ShowPVPKillNotification;
        GameManager.OnGameReady -= SubscribeOnGameReady;
        // Added only in SubscribeOnGameReady. If the game never became ready this does nothing, as
        // removing a handler that was not added has no effect.
        PlayerIdentity.OnLocalPlayerInstanceChange -= handler.SubscribeLocalPlayerReferences;
        handler.UnsubscribeLocalPlayerReferences();
    }
}
