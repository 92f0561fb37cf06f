/*
 * Shows its own object only while its quest step is active, and advances the step when the stash
 * reports that all items are gathered.
 */
namespace Verdane.Game.Quests;

/// <summary>A stash that is there only during its step, and counts when it is emptied.</summary>
public sealed class ItemStashQuestController : QuestStepController
{
    [Wired] internal StashGatherer stashGatherer;

    public void SetupVisibility(bool isVisible) => Object.SetActive(isVisible);

    protected override void OnStart()
    {
        // Subscribed until OnDestroy rather than OnDisable, since hiding the object disables this
        // component too, and it must still hear the activation that shows it again.
        questStep.OnActivationStepChange += SetupVisibility;
        SetupVisibility(IsStepInProgress);
    }

    protected override void OnEnable() => stashGatherer.OnAllItemsGathered += OnGathered;

    protected override void OnDisable() => stashGatherer.OnAllItemsGathered -= OnGathered;

    protected override void OnDestroy() => questStep.OnActivationStepChange -= SetupVisibility;

    private void OnGathered(SceneObject stash) => UpdateQuestStep();
}
