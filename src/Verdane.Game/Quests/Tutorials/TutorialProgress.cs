namespace Verdane.Game.Quests;

/// <summary>What the tutorial's components ask about the current character.</summary>
public static class TutorialProgress
{
    /// <summary>The item that the first active story step is about, or -1.</summary>
    public static int CurrentQuestStepId => QuestsManager.Instance.GetFirstActiveStep() is StoryQuestStepWithItem step ? step.ItemId : -1;

    public static bool IsCompleted(TutorialProgressionState lessons) =>
        PlayerSaveController.CurrentPlayerSave.TutorialProgress.HasFlag(lessons);

    public static void Complete(TutorialProgressionState lessons) => PlayerSaveController.CurrentPlayerSave.TutorialProgress |= lessons;

    public static bool IsHolding(Item item) =>
        PlayerIdentity.LocalPlayerInstance?.Inventory.DominantHandItem is { } held && held.Exists() && held.ItemData.itemId == item.itemId;
}
