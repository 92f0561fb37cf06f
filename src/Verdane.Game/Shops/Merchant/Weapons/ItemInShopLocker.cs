namespace Verdane.Game.Shops;

/// <summary>Holds a weapon back until the story step that is about it.</summary>
public sealed class ItemInShopLocker : Component
{
    internal List<StoryQuestStepWithItem> storyQuestStepWithItems = [];

    /// <summary>Nobody follows the story in a PVP room.</summary>
    public bool IsWeaponRestricted(Item item) =>
        !PlayerSaveController.CurrentPlayerSave.IsPvp
        && storyQuestStepWithItems.Find(step => step.ItemId == item.itemId) is { } step
        && !QuestsManager.Instance.IsQuestStepInProgress(step)
        && !QuestsManager.Instance.IsQuestStepCompleted(step)
        && !PlayerSaveController.HasUsableItem(item.itemId);
}
