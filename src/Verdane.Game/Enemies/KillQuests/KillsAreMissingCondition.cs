namespace Verdane.Game.Enemies;

/// <summary>
/// Holds the next wave back while those who are left are as many as the local player still has to kill, so that the last of them ends the
/// fight. If none falls for a while, as one may be out of reach, others come after all.
/// </summary>
public sealed class KillsAreMissingCondition : SpawnCondition
{
    private const float Patience = 30;

    [Wired] internal EnemySpawner enemySpawner;
    [Wired] internal StoryQuestStep questStep;

    private (int Left, int Missing) last;
    private float lastChange;

    public override bool CanSpawn()
    {
        if (!QuestsManager.Instance.IsQuestStepInProgress(questStep))
            return true;

        var missing = questStep.ProgressToComplete - QuestsManager.Instance.GetActiveStepProgress(questStep);
        var now = (enemySpawner.SpawnedZombieCount, missing);
        if (now != last)
            (last, lastChange) = (now, Time.Now);
        return last.Missing > last.Left || Time.Now - lastChange > Patience;
    }
}
