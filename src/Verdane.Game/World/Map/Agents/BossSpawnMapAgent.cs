namespace Verdane.Game.World;

/// <summary>Shows a boss's lair on the map during its story quest.</summary>
public sealed class BossSpawnMapAgent : Component
{
    [Wired] internal StoryQuest quest;
    [Wired] internal MapAgent agent;

    protected override void OnCreate() => quest.OnStateChange += ActivateAgent;

    protected override void OnStart()
    {
        QuestsManager.Instance.OnQuestActivated += OnQuestActivated;
        ActivateAgent(QuestsManager.Instance.IsQuestInProgress(quest));
    }

    protected override void OnDestroy()
    {
        quest.OnStateChange -= ActivateAgent;
        QuestsManager.Current?.OnQuestActivated -= OnQuestActivated;
    }

    /// <summary>A quest that follows another by itself is announced only by the manager.</summary>
    private void OnQuestActivated(StoryQuest? active) => ActivateAgent(active == quest);

    private void ActivateAgent(bool active) => agent.Enabled = active;
}
