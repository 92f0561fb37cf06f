/*
 * Accepts a kill only if the spawner sent along with it is among those looked up on activation,
 * which also go to the map controller until the step is deactivated.
 */
namespace Verdane.Game.Quests;

/// <summary>Counts kills in the spawner areas that list this step.</summary>
public sealed class KillQuestStep : StoryQuestStep
{
    private List<RandomEnemySpawner> spawners = [];

    public override QuestStepType StepType => QuestStepType.KillEnemies;

    public override bool CanUpdateProgression(int targetId, object? additionalData) =>
        additionalData is RandomEnemySpawner spawner && spawners.Contains(spawner);

    public override void ActivateStep()
    {
        base.ActivateStep();
        // Until this runs the list is empty and no kill is accepted.
        spawners = EnemySpawnersController.Instance.GetSpawnersForQuest(this);
        GenericQuestsOnMapController.Instance.ActivateQuestStep(GenericQuestOnMapType.KillEnemies, this, spawners);
    }

    public override void DeactivateStep()
    {
        base.DeactivateStep();
        GenericQuestsOnMapController.Current?.Deactivate(GenericQuestOnMapType.KillEnemies);
    }
}
