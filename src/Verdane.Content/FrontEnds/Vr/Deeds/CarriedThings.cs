/*
 * Lays out as many copies of an item as the quest step asks for, and adds the two detectors that
 * let the step progress when an item is brought to the ring.
 */
namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Has things lie about that are to be carried into a ring.</summary>
internal static class CarriedThings
{
    private const float Aside = 6;
    private const float Apart = 0.7f;

    public static void Add(SceneObject ring, StoryQuestStep step, Item item)
    {
        // The query is lazy and spawns things as it runs, so it must be enumerated just once, as
        // the spread below does.
        var pile = Enumerable.Range(0, step.ProgressToComplete).Select(index =>
        {
            var thing = ring.Child(item.Prefab!);
            // The row runs along the ring's own Z axis: the third thing starts from (6, 0, 1.4),
            // is set on the ground and then raised by 0.2.
            thing.Transform.Position = Island.OnGround(ring.Transform.ToWorldPoint(new(Aside, 0, index * Apart))) + Vector3.Up * 0.2f;
            return thing.Require<ItemDestroyer>();
        });
        var items = ring.Add(new QuestStepItemContainer
        {
            storyQuestStep = step, gatheringManagedByExternalScript = true, questItemsToGather = [.. pile],
        });
        ring.Add(new DetectItemInAreaStepController { questStep = step, questStepItemContainer = items });

        // One from the backpack will do as well.
        ring.Add(new TopDownDetectQuestItemInAreaController { questStep = step, itemToProgressStep = item });
    }
}
