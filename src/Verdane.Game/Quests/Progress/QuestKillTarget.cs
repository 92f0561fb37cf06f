namespace Verdane.Game.Quests;

/// <summary>Counts an enemy's death for the local player, if that player did a fair share of the damage.</summary>
public sealed class QuestKillTarget : Component
{
    [Wired] internal Enemy enemy;
    [Wired] internal EnemyStats stats;
    [Wired] internal KillRewardsGiver rewardsGiver;
    internal float participationThreshold = 0.15f;
    internal StoryQuestStep? questStep;

    /// <summary>Whether the local player had a fair share in its death, and no quest has counted that.</summary>
    public bool IsUncounted { get; private set; }

    public void SetStoryQuestStep(StoryQuestStep? step) => questStep = step;

    protected override void OnCreate()
    {
        enemy.OnInstantiateDataReceived += TakeStepOfSpawner;
        stats.OnDeath += OnDeath;
    }

    /// <summary>
    /// Takes the quest step from the enemy's spawner, which also clears the step of its last life and reaches players who joined later.
    /// </summary>
    private void TakeStepOfSpawner() => SetStoryQuestStep(enemy.SpawnerOrigin?.Get<KillQuestSpawner>()?.questStep);

    private void OnDeath(DamageInfo damage)
    {
        IsUncounted = false;
        if (rewardsGiver.DamageFromLocalPlayer < participationThreshold * stats.MaxHp || QuestsManager.Current is not { } quests)
            return;

        if (quests.IsQuestStepInProgress(questStep))
        {
            quests.UpdateStepProgress(questStep, 1);
        }
        else if (GenericKillQuestController.GroundOf(enemy) is { } ground)
        {
            GenericQuestsController.Instance.QuestProgressUpdate(GenericQuestType.KillSpecificEnemies, 1, ground);
            quests.UpdateStepProgress(QuestStepType.KillEnemies, QuestsManager.NoTarget, 1, ground);
        }
        else
        {
            IsUncounted = true;
        }
    }
}
