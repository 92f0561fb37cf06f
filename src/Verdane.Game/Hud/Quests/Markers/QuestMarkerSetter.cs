/*
 * Moves the marker to a spot and ties the map agent to the steps' OnMarkActivation. The steps are
 * listened to only while this is enabled, and OnDisable takes the handler off all of them.
 */
namespace Verdane.Game.Hud;

/// <summary>Marks a quest's area on the maps while one of its steps wants it marked.</summary>
public sealed class QuestMarkerSetter : Component
{
    [Wired] internal MapAgent mapAgent;
    internal List<StoryQuestStep> storyQuestSteps = [];
    internal float markerRadiusOverride = 100;
    internal bool isMarkerAnimated;

    public MapAgent MapAgent => mapAgent;
    public float MarkerRadiusOverride => markerRadiusOverride;
    public bool IsMarkerAnimated => isMarkerAnimated;

    public void Setup(Vector3 centerPoint, float radius, StoryQuestStep step)
    {
        Transform.Position = centerPoint;
        AddNewQuestStep(step);
        markerRadiusOverride = radius;
        Enabled = true;
        Object.SetActive(true);
    }

    public void AddNewQuestStep(StoryQuestStep step)
    {
        // A step added twice would be subscribed twice.
        if (storyQuestSteps.Contains(step))
            return;
        storyQuestSteps.Add(step);
        // While this is not live, the step only waits in the list and OnEnable subscribes it;
        // doing both would call the handler twice.
        if (IsLive)
            step.OnMarkActivation += OnQuestStepStateChange;
    }

    public void OnQuestStepStateChange(bool active) => mapAgent.Enabled = active;

    protected override void OnEnable() => storyQuestSteps.ForEach(step => step.OnMarkActivation += OnQuestStepStateChange);

    protected override void OnDisable() => storyQuestSteps.ForEach(step => step.OnMarkActivation -= OnQuestStepStateChange);
}
