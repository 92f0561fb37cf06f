/*
 * Shows or hides the items of one quest step, on start and again at each change of the step's
 * activity. Unless an external script manages gathering, it also listens for each item's
 * destruction and writes the collected ones to the character's save. The save holds only indexes
 * into questItemsToGather, so reordering that list would make existing saves point at other items.
 */
namespace Verdane.Game.Quests;

/// <summary>The world items of one gathering step. The save remembers which are gathered, by their place in the list.</summary>
public sealed class QuestStepItemContainer : Component
{
    [Wired] internal StoryQuestStep storyQuestStep;
    internal bool disableRemainingItemsAfterStepComplete = true;
    internal bool gatheringManagedByExternalScript;
    internal List<ItemDestroyer> questItemsToGather = [];

    public StoryQuestStep StoryQuestStep => storyQuestStep;

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    /// <summary>
    /// A step with no entry in the save yields null, which is not equal to true, so nothing counts
    /// as gathered.
    /// </summary>
    public bool IsItemGathered(ItemDestroyer item) =>
        Character.GetPickedUpQuestItems(storyQuestStep.Id)?.Contains(questItemsToGather.IndexOf(item)) == true;

    public void GatherItem(ItemDestroyer item)
    {
        // Keeps a second report of the same item from adding its index twice.
        if (!IsItemGathered(item))
            Character.AddPickedUpQuestItem(storyQuestStep.Id, questItemsToGather.IndexOf(item));
    }

    public void ReturnItem(ItemDestroyer item) => Character.RemovePickedUpQuestItem(storyQuestStep.Id, questItemsToGather.IndexOf(item));

    public void RemovePreviouslyCollectedItems()
    {
        foreach (var item in questItemsToGather.FindAll(item => item.Exists() && IsItemGathered(item)))
            item.DestroyItem();
    }

    protected override void OnStart()
    {
        storyQuestStep.OnActivationStepChange += OnStepStateChange;
        OnStepStateChange(QuestsManager.Instance.IsQuestStepInProgress(storyQuestStep));
        if (gatheringManagedByExternalScript)
            return;

        foreach (var item in questItemsToGather)
            item.OnItemDestroyEvent += _ => GatherIfCollected(item);
    }

    protected override void OnDestroy() => storyQuestStep.OnActivationStepChange -= OnStepStateChange;

    /// <summary>What has fallen out of the map is nobody's, and lies in its place again the next time.</summary>
    private void GatherIfCollected(ItemDestroyer item)
    {
        if (item.behavior is CollectableBehavior { WasCollected: true })
            GatherItem(item);
    }

    private void OnStepStateChange(bool isActive)
    {
        // Once the step is completed, isActive no longer matters: the flag alone hides the
        // leftovers or keeps them in view.
        var isShown = QuestsManager.Instance.IsQuestStepCompleted(storyQuestStep) ? !disableRemainingItemsAfterStepComplete : isActive;
        // With an external script in charge, gathered items are shown too, as the save is not
        // consulted here.
        foreach (var item in questItemsToGather.Where(item => item.Exists()))
            item.Object.SetActive(isShown && (gatheringManagedByExternalScript || !IsItemGathered(item)));
    }
}
