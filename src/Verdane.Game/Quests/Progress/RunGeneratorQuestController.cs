/*
 * Reports progress on two paths: the generator's start event, and a check of its state whenever
 * next steps are activated, which catches a generator that is already running.
 */
namespace Verdane.Game.Quests;

/// <summary>Counts starting a generator, also one that was running when the step began.</summary>
public sealed class RunGeneratorQuestController : QuestStepController
{
    [Wired] internal GeneratorController generatorController;

    protected override void OnEnable()
    {
        generatorController.StartedRunning += UpdateQuestStep;
        QuestsManager.Instance.NextStepsActivated += OnStepsActivated;
    }

    protected override void OnDisable()
    {
        generatorController.StartedRunning -= UpdateQuestStep;
        QuestsManager.Current?.NextStepsActivated -= OnStepsActivated;
    }

    private void OnStepsActivated()
    {
        if (!IsStepInProgress || !generatorController.IsRunning)
            return;

        // Unsubscribing comes first, so that activations set off by the report cannot lead back
        // here.
        QuestsManager.Instance.NextStepsActivated -= OnStepsActivated;
        UpdateQuestStep();
    }
}
