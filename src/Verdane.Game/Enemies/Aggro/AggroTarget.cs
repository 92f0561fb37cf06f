namespace Verdane.Game.Enemies;

/// <summary>What enemies go after: a player, or something players have to protect.</summary>
public sealed class AggroTarget : NetComponent
{
    private const float LongestBreath = 2.2f;

    /// <summary>The weakest enemies take this long to bring down their target, and those of each level above them a second less.</summary>
    private const float LongestDeath = 16;

    [Wired] internal Health health;

    /// <summary>The point that enemies measure to, walk to and aim at.</summary>
    [Wired] internal Transform targetTransform;
    [Wired] internal Transform floorTransform;

    /// <summary>The seconds in which a whole group can bring down a healthy target at the fastest.</summary>
    internal float shortestDeath = 7;

    private int aggroedEnemyCount;
    private float nextBlowTime;
    private bool isInBattle;

    public event Action<bool>? OnBattleActivityChange;

    public Health Health => health;

    public Transform TargetTransform => targetTransform;

    public Transform FloorTransform => floorTransform;

    /// <summary>The aggressive enemies that are after this target. The battle lasts from the first until the last lets go.</summary>
    public int AggroedEnemyCount
    {
        get => aggroedEnemyCount;
        set
        {
            aggroedEnemyCount = Math.Max(0, value);
            SetBattleActivity(aggroedEnemyCount > 0);
        }
    }

    /// <summary>Enemies strike one after another: the heavier a blow, the longer before the next may begin.</summary>
    public bool IsOpenToBlows => Time.Now >= nextBlowTime;

    /// <param name="damage">The damage that it is to do.</param>
    /// <param name="level">The level of whoever strikes: newcomers meet the low ones, and need longer to find a way out.</param>
    public void BraceForBlow(float damage, int level)
    {
        var death = MathF.Max(shortestDeath, LongestDeath - level);
        nextBlowTime = Time.Now + MathF.Min(death * damage / health.MaxHp, LongestBreath);
    }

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

    /// <summary>Each enemy that flies into a rage calls this, and the music would never come if every call made it wait anew.</summary>
    public void SetBattleActivity(bool isInBattle)
    {
        if (this.isInBattle == isInBattle)
            return;

        this.isInBattle = isInBattle;
        OnBattleActivityChange?.Invoke(isInBattle);
    }

    /// <summary>Enemies forget whoever is gone without saying so, and the object may be a player's again.</summary>
    protected override void OnDespawned() => AggroedEnemyCount = 0;
}
