/*
 * Routes a quest step to the controller registered for its type and shows the matching map marker.
 * ActivateQuestStep checks the controller and the areas before it changes anything, and Deactivate
 * undoes both the marker and the controller's work. The controllers are initialised and put into
 * their idle state at start.
 */
namespace Verdane.Game.Quests;

/// <summary>Sets the world up for a step that takes place in spawner areas, and marks those on the map.</summary>
public sealed class GenericQuestsOnMapController : SceneSingleton<GenericQuestsOnMapController>
{
    [Wired] internal QuestMarkerSetter questMarkerSetter;
    [Wired] internal DynamicQuestMarker dynamicQuestMarker;
    internal List<GenericQuestOnMapController> genericQuestOnMapControllers = [];

    public void ActivateQuestStep(GenericQuestOnMapType type, StoryQuestStep step, List<RandomEnemySpawner>? randomEnemySpawners)
    {
        if (Find(type) is not { } controller)
            return;

        if (randomEnemySpawners is null)
        {
            Log.Error("randomEnemySpawners is null in GenericQuestsOnMapController.ActivateQuestStep");
            return;
        }

        // Controllers may rely on at least one area, as the metal-detector one does when it reads
        // the first entry.
        if (randomEnemySpawners.Count == 0)
        {
            Log.Error($"Marker is not set, no spawners for generic quest {type};{step.Id}");
            return;
        }

        controller.ActivateQuestStep(step, randomEnemySpawners);
        // A single area is marked by its own centre and radius; two or more go to the dynamic
        // marker together.
        if (randomEnemySpawners is [var only])
            questMarkerSetter.Setup(only.centerSpawnPoint, only.radius, step);
        else
            dynamicQuestMarker.Setup(randomEnemySpawners, step);
    }

    public void Deactivate(GenericQuestOnMapType type)
    {
        // Both markers are hidden, since the type does not tell which of them was used.
        dynamicQuestMarker.Hide();
        questMarkerSetter.Object.SetActive(false);
        Find(type)?.Deactivate();
    }

    protected override void OnStart()
    {
        foreach (var controller in genericQuestOnMapControllers)
        {
            // Init comes first so that Deactivate also hides the objects it has just created.
            controller.Init();
            controller.Deactivate();
        }
    }

    private GenericQuestOnMapController? Find(GenericQuestOnMapType type)
    {
        var found = genericQuestOnMapControllers.Find(controller => controller.GenericQuestType == type);
        if (found is null)
            Log.Error($"GenericQuestControllerWithType not found for GenericQuestType: {type}");

        return found;
    }
}
