namespace Verdane.Game.Enemies;

/// <summary>Lets the body lie for a while, then takes the enemy out of the game.</summary>
public sealed class EnemyDeathController : NetComponent
{
    public readonly WiredEvent OnBeforeDespawn = new();

    [Wired] internal EnemyStats enemyStats;
    [Wired] internal NPCAnimator npcAnimator;
    [Wired] internal AgentController agentController;
    internal float enemyFallDelayTime = 3;
    internal float enemyDisappearDelayTime = 4;

    /// <summary>Cleared by whoever plays a better death than the default one.</summary>
    public bool ShouldCallDieOnAnimator { get; set; } = true;

    public void Die(int deathType)
    {
        if (ShouldCallDieOnAnimator)
            npcAnimator.Die(deathType);

        StartRoutine(Disappear());
        agentController.SetAgentSpeed(0);
        agentController.EnableObstacle(true);
    }

    public void DestroyYourself()
    {
        if (!HasAuthority)
            return;

        StopRoutines();
        OnBeforeDespawn.Raise();
        NetObject.Despawn();
    }

    private IEnumerator<Wait> Disappear()
    {
        yield return Wait.Seconds(enemyFallDelayTime);
        yield return Wait.Seconds(enemyDisappearDelayTime);

        // A proxy stays ready, in case the authority leaves before it has removed the body. On a bad line the kill is still to be counted.
        while (!HasAuthority || enemyStats.IsKillOpen)
            yield return Wait.Frame;

        DestroyYourself();
    }
}
