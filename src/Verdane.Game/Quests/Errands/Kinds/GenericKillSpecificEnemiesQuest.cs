/*
 * Ties a kill errand to spawner areas: activating the step looks up areas for the target type and
 * level and hands them to the map controller, which has the kill controller record them as
 * targets.
 */
namespace Verdane.Game.Quests;

/// <summary>Kill enemies in the areas that the errand marks on the map.</summary>
public sealed class GenericKillSpecificEnemiesQuest : GenericKillQuest
{
    internal int maxNumberOfSpawnersForQuest = 3;

    public override GenericQuestType GenericQuestType => GenericQuestType.KillSpecificEnemies;

    /// <summary>
    /// Progress is matched by spawner and not by UnitType, so targetId plays no part here.
    /// </summary>
    public override bool CanUpdateProgression(int targetId, object? additionalData) =>
        additionalData is RandomEnemySpawner spawner && GenericKillQuestController.ContainsSpawner(spawner);

    protected override void OnActivateMainStep(bool activated, GenericQuestProgress state)
    {
        if (!activated)
        {
            // Current may be null, and then there is nothing to switch off.
            GenericQuestsOnMapController.Current?.Deactivate(GenericQuestOnMapType.KillEnemies);
            return;
        }

        var spawners = EnemySpawnersController.Instance.GetOptimalSpawners(
            (UnitType)state.TargetId,
            state.Level,
            maxNumberOfSpawnersForQuest);
        GenericQuestsOnMapController.Instance.ActivateQuestStep(GenericQuestOnMapType.KillEnemies, MainStoryQuestStep, spawners);
    }
}
