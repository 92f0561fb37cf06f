/*
 * Switches its own object on or off as quests are activated. It listens from start until
 * destruction, not just while enabled, because a hidden object must still hear of the quest that
 * brings it back.
 */
namespace Verdane.Game.Quests;

/// <summary>Shows its object only while a quest is the active one.</summary>
public sealed class EnableDuringQuestController : Component
{
    [Wired] internal StoryQuest storyQuest;
    internal bool respawnAtStartPosition;

    private (Vector3 Position, Quaternion Rotation) start;

    protected override void OnStart()
    {
        QuestsManager.Instance.OnQuestActivated += OnQuestActivated;
        OnQuestActivated(QuestsManager.Instance.ActiveQuest);
    }

    /// <summary>
    /// Read at every enabling, so without respawnAtStartPosition a moved object simply records its
    /// new place.
    /// </summary>
    protected override void OnEnable() => start = (Transform.LocalPosition, Transform.LocalRotation);

    protected override void OnDisable()
    {
        if (respawnAtStartPosition)
            Transform.SetLocal(start.Position, start.Rotation);
    }

    protected override void OnDestroy() => QuestsManager.Current?.OnQuestActivated -= OnQuestActivated;

    private void OnQuestActivated(StoryQuest? quest) => Object.SetActive(quest == storyQuest);
}
