/*
 * Ties a nest's visibility to its step and reports progress when the nest burns. The flag
 * wasQuestJustCompleted links the two handlers: once it is set, step changes no longer touch the
 * nest, and the delayed call switches the whole object off.
 */
namespace Verdane.Game.Quests;

/// <summary>A nest that is there only during its step, and smoulders on for a moment once burned.</summary>
public sealed class ZombieNestQuestStepController : QuestStepController
{
    [Wired] internal EnemyNestController enemyNestController;
    internal float destructionDelay = 4;

    private bool wasQuestJustCompleted;

    protected override void OnCreate()
    {
        questStep.OnActivationStepChange += OnStepStateChange;
        enemyNestController.OnNestBurned += OnNestBurned;
    }

    protected override void OnStart() => OnStepStateChange(IsStepInProgress);

    protected override void OnDestroy() => questStep.OnActivationStepChange -= OnStepStateChange;

    private void OnStepStateChange(bool isActive)
    {
        if (!wasQuestJustCompleted)
            enemyNestController.SetActive(isActive);
    }

    private void OnNestBurned(EnemyNestController nest)
    {
        if (!IsStepInProgress)
            return;

        // Must precede the report, which can end the step and would then hide the nest at once.
        wasQuestJustCompleted = true;
        CallAfter(destructionDelay, () => Object.SetActive(false));
        UpdateQuestStep();
    }
}
