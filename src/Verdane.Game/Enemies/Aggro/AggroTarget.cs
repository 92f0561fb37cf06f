namespace Verdane.Game.Enemies;

/// <summary>What enemies go after: a player, or something players have to protect.</summary>
public sealed class AggroTarget : NetComponent
{
    private const float LongestBreath = 2.2f;

    [Wired] internal Health health;

    /// <summary>The point that enemies measure to, walk to and aim at.</summary>
    [Wired] internal Transform targetTransform;
    [Wired] internal Transform floorTransform;

    /// <summary>The seconds in which a whole group can bring down a healthy target at the fastest.</summary>
    internal float shortestDeath = 7;

    private int aggroedEnemyCount;
    private float nextBlowTime;

    public event Action<bool>? OnBattleActivityChange;

    public Health Health => health;

    public Transform TargetTransform => targetTransform;

    public Transform FloorTransform => floorTransform;

    /// <summary>The aggressive enemies that are after this target. The battle is over when the last lets go.</summary>
    public int AggroedEnemyCount
    {
        get => aggroedEnemyCount;
        set
        {
            if (value < 1 && aggroedEnemyCount > 0)
                SetBattleActivity(false);

            aggroedEnemyCount = Math.Max(0, value);
        }
    }

    /// <summary>Enemies strike one after another: the heavier a blow, the longer before the next may begin.</summary>
    public bool IsOpenToBlows => Time.Now >= nextBlowTime;

    public void BraceForBlow(float damage) =>
        nextBlowTime = Time.Now + MathF.Min(shortestDeath * damage / health.MaxHp, LongestBreath);

    public void AddAggroedEnemy(EnemyStats enemy)
    {
        if (enemy.isAggressive)
            AggroedEnemyCount++;
    }

    public void RemoveAggroedEnemy(EnemyStats enemy)
    {
        if (enemy.isAggressive)
            AggroedEnemyCount--;
    }

    public void SetBattleActivity(bool isInBattle) => OnBattleActivityChange?.Invoke(isInBattle);
}
