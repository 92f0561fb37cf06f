namespace Verdane.Game.UI;

/// <summary>The kinds of popup. A scene has at most one window for each.</summary>
public enum PopupType
{
    Sell = 0,
    Message = 1,
    Bonus = 3,
    Loading = 4,
    TutorialMessage = 5,
    Cutscene = 7,
    InfoLabel = 8,
    PlayerList = 9,
    DailyQuestExtraRewards = 10,
    Notification = 12,
    VRKeyboard = 13,
    LootboxDropChances = 14,
    WeaponDuplicate = 15,
    BottomNotification = 16,
    TopNotification = 17,
    PlayerListChange = 18,
    DeleteConfirmation = 19,
    MobileTutorial = 20,
}
