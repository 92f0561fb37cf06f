namespace Verdane.Content.Scenes;

/// <summary>Where the marked step is: on the maps, as a pin on the screen, and as the end of the guiding path.</summary>
internal static class QuestMarks
{
    private const MapAgent.ShowOn Everywhere =
        MapAgent.ShowOn.Map | MapAgent.ShowOn.MiniMap | MapAgent.ShowOn.DestinationIndicator | MapAgent.ShowOn.RoadPathNavigation;

    public static QuestMarkerSetter Add(SceneObject root, StoryQuestStep? step, float radius)
    {
        // The path leads right up to it: what lies behind you, or is as small as a tomato, is no easier to see for being near.
        root.Add(new RoadPathTargetData { distanceToTarget = (2, 20) });
        return root.Add(new QuestMarkerSetter
        {
            mapAgent = root.Tagged(radius > 0 ? GameTags.QuestRadius : GameTags.Quest)
                .Add(new MapAgent { showtype = Everywhere, Enabled = false }),
            storyQuestSteps = step is null ? [] : [step],
            markerRadiusOverride = radius,
            isMarkerAnimated = radius > 0,
        });
    }

    public static T Nearest<T>(this SceneDraft scene, Vector3 position) where T : Component =>
        scene.FindAll<T>().MinBy(found => Vector3.Distance(found.Transform.Position, position))!;
}
