/*
 * Keeps a pool of finds, places as many as the step still needs at random points of its area, and
 * reports progress whenever one is emptied. Init fills the pool, ActivateQuestStep enlarges it if
 * it is too small, and Deactivate hides what is left for the next errand.
 */
namespace Verdane.Game.Quests;

/// <summary>Buries the finds of a metal-detector errand.</summary>
public sealed class GenericMetalDetectorQuestController : GenericQuestOnMapController
{
    private static readonly Vector3 DisabledPosition = new(-1000);

    [Wired] internal Template detectableItemPrefab;
    internal int amountInPool;

    private readonly List<SceneObject> detectableItems = [];
    private StoryQuestStep? servedStep;

    public override GenericQuestOnMapType GenericQuestType => GenericQuestOnMapType.MetalDetector;

    public override void Init() => GrowPool(amountInPool);

    public override void ActivateQuestStep(StoryQuestStep storyQuestStep, List<RandomEnemySpawner> randomEnemySpawners)
    {
        servedStep = storyQuestStep;
        var area = randomEnemySpawners[0];
        Transform.Position = area.centerSpawnPoint;
        // Only the remainder is buried: a step that needs 5 and has 2 done asks for 3 points.
        var points =
            area.GetRandomSpawnPoints(storyQuestStep.ProgressToComplete - QuestsManager.Instance.GetActiveStepProgress(storyQuestStep));
        GrowPool(points.Count);
        // Zip stops at the shorter list, so surplus finds in the pool are left as they are.
        foreach (var (find, point) in detectableItems.Zip(points))
        {
            find.Transform.Position = point;
            find.SetActive(true);
        }

        Object.SetActive(true);
    }

    public override void Deactivate()
    {
        servedStep = null;
        Object.SetActive(false);
        Transform.Position = DisabledPosition;
        // Finds that no longer exist must go first, because the next line touches every entry.
        detectableItems.RemoveAll(find => !find.Exists());
        detectableItems.ForEach(find => find.SetActive(false));
    }

    private void GrowPool(int count)
    {
        while (detectableItems.Count < count)
        {
            var find = detectableItemPrefab.Instantiate(Object);
            find.GetInChildren<StashGatherer>(includeInactive: true)!.OnAllItemsGathered += _ => OnAllItemsGathered(find);
            detectableItems.Add(find);
        }
    }

    private void OnAllItemsGathered(SceneObject find)
    {
        // An emptied find leaves the pool so that it is not buried again; GrowPool makes up the
        // number later.
        detectableItems.Remove(find);
        QuestsManager.Instance.UpdateStepProgress(servedStep, 1);
    }
}
