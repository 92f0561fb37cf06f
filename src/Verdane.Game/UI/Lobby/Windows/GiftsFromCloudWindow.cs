/*
 * Ties the window's visibility to whether a cloud message is waiting, checked on creation and when
 * a message arrives while the window is hidden. DisplayAllGifts lists no gifts; it only logs an
 * error when there is a message. AddGift builds one panel per gift, and ClaimAllGifts pays out
 * currentMessage, removes it and checks for the next. Both find the icon or reward through
 * GetGiftGiver.
 */
namespace Verdane.Game.UI;

/// <summary>The window for gifts from the cloud. A gift does not say which character it is for, so it is refused.</summary>
public sealed class GiftsFromCloudWindow : Component
{
    [Wired] internal SceneObject mainWindow;
    [Wired] internal SceneObject giftsHolder;
    [Wired] internal Template giftPrefab;
    internal List<GiftGiver> giftsGivers = [];
    internal MessageFromCloud? currentMessage;

    private readonly List<SceneObject> displayedGiftsPanels = [];

    public void DisplayAllGifts()
    {
        var hasMessage = GiftsFromCloudMessagesController.Current?.GetFirstAvailableMessage() is not null;
        mainWindow.SetActive(hasMessage);
        if (hasMessage)
            Log.Error("GiftsFromCloud is not implemented for multiple save slots and characters!");
    }

    public void DisplayMessage()
    {
        // A window that is already open is left alone, so further messages do not log the error
        // again.
        if (!mainWindow.IsActiveInHierarchy)
            DisplayAllGifts();
    }

    public void AddGift(GiftFromCloud giftFromCloud)
    {
        var panel = giftPrefab.Instantiate(giftsHolder);
        panel.Require<GiftDisplay>().Display(GetGiftGiver(giftFromCloud.GiftType).RewardGiver.Icon, giftFromCloud.Amount);
        displayedGiftsPanels.Add(panel);
        mainWindow.SetActive(true);
    }

    public void ClaimAllGifts()
    {
        if (currentMessage is not { } message)
            return;

        // Cleared before the rewards are given, so that a second call finds no message and pays
        // nothing.
        currentMessage = null;
        foreach (var gift in message.Gifts)
            GetGiftGiver(gift.GiftType).RewardGiver.GiveCustomReward(gift.Amount);
        GiftsFromCloudMessagesController.Instance.RemoveMessage(message);
        CloudDatabase.Instance.RemoveGift(message.Id);
        DestroyAllGiftsPanels();
        UserSaveManager.Save();
        // Run after the message is removed, so the window closes unless another message is
        // waiting.
        DisplayAllGifts();
    }

    /// <summary>
    /// Throws when no giver has the type, so giftsGivers needs an entry for each reward type that a
    /// gift can carry.
    /// </summary>
    public GiftGiver GetGiftGiver(RewardType giftType) => giftsGivers.First(giver => giver.GiftType == giftType);

    public void DestroyAllGiftsPanels()
    {
        displayedGiftsPanels.ForEach(panel => panel.Destroy());
        displayedGiftsPanels.Clear();
    }

    protected override void OnCreate()
    {
        DisplayAllGifts();
        GiftsFromCloudMessagesController.Current?.OnReceivedMessage += DisplayMessage;
    }

    protected override void OnDestroy() => GiftsFromCloudMessagesController.Current?.OnReceivedMessage -= DisplayMessage;

    public sealed record GiftGiver(RewardType GiftType, RewardGiver RewardGiver);
}
