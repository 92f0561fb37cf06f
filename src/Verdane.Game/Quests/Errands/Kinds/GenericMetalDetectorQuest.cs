/*
 * Looks up one spawner for the errand's level and hands its area to the map controller, which has
 * the finds buried there. Ending the step withdraws them through the same controller.
 */
namespace Verdane.Game.Quests;

/// <summary>Dig up the finds that the errand buries in one area. The finds themselves advance its step.</summary>
public sealed class GenericMetalDetectorQuest : GenericQuest
{
    public override GenericQuestType GenericQuestType => GenericQuestType.MetalDetector;

    public override bool CanUpdateProgression(int targetId, object? additionalData) =>
        additionalData is RandomEnemySpawner spawner && GenericKillQuestController.ContainsSpawner(spawner);

    protected override void OnActivateMainStep(bool activated, GenericQuestProgress state)
    {
        if (!activated)
        {
            GenericQuestsOnMapController.Current?.Deactivate(GenericQuestOnMapType.MetalDetector);
            return;
        }

        // A failed lookup becomes an empty list, which the map controller logs and turns away
        // before anything is buried or marked.
        List<RandomEnemySpawner> area = EnemySpawnersController.Instance.GetSpawnerInLevelRange(state.Level) is { } spawner
            ? [spawner]
            : [];
        GenericQuestsOnMapController.Instance.ActivateQuestStep(GenericQuestOnMapType.MetalDetector, MainStoryQuestStep, area);
    }
}
