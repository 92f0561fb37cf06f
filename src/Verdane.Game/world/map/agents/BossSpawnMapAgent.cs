namespace Verdane.Game.World;

/// <summary>Shows a boss's lair on the map during its story quest.</summary>
public sealed class BossSpawnMapAgent : Component
{
    [Wired] internal StoryQuest quest;
    [Wired] internal MapAgent agent;

    protected override void OnCreate() => quest.OnStateChange += ActivateAgent;

    protected override void OnStart() => ActivateAgent(QuestsManager.Instance.IsQuestInProgress(quest));

    protected override void OnDestroy() => quest.OnStateChange -= ActivateAgent;

    private void ActivateAgent(bool active) => agent.Enabled = active;
}
