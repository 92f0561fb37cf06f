namespace Verdane.Game.Quests;

/// <summary>Counts an enemy's death for the local player, if that player did a fair share of the damage.</summary>
public sealed class QuestKillTarget : Component
{
    [Wired] internal Enemy enemy;
    [Wired] internal EnemyStats stats;
    [Wired] internal KillRewardsGiver rewardsGiver;
    internal float participationThreshold = 0.15f;
    internal StoryQuestStep? questStep;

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
        if (rewardsGiver.DamageFromLocalPlayer < participationThreshold * stats.MaxHp || QuestsManager.Current is not { } quests)
            return;

        quests.UpdateStepProgress(questStep, 1);
        if (!enemy.IsFromGenericQuestSpawner)
            return;

        GenericQuestsController.Instance.QuestProgressUpdate(GenericQuestType.KillSpecificEnemies, 1, enemy.SpawnerOrigin);
        quests.UpdateStepProgress(QuestStepType.KillEnemies, QuestsManager.NoTarget, 1, enemy.SpawnerOrigin);
    }
}
