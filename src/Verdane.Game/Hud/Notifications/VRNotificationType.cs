/*
 * Each value marks one kind of notice, and NotificationEventHandler.Show uses it to pick the
 * matching template from its list, failing when there is none.
 */
namespace Verdane.Game.Hud;

/// <summary>The occasions on which the player is shown a notice.</summary>
public enum VRNotificationType
{
    CollectItem = 0,
    LevelUp = 1,
    NewQuestAvailable = 2,
    QuestComplete = 3,
    NewQuestStep = 4,
    GenericQuestAdjusted = 5,
    QuestActivated = 6,
    Hunger = 7,
    Thirst = 8,
    Stamina = 9,
    RewardCollected = 10,
    SideActivityProgress = 11,
    BackpackFull = 12,
    LocationDiscover = 13,
    PVPNormalKill = 14,
    PVPHeadshotKill = 15,
    StorageInUse = 16,
    NoInternet = 17,
    PlayerJoined = 18,
    PlayerLeft = 19,
    StorageFull = 20,
    Poisoning = 21,
    NothingToDrink = 22,
}
