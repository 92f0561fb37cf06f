namespace Verdane.Game.Enemies;

/// <summary>
/// An enemy's health and strength. So that shooting never feels late, a hit counts at once on the attacker's peer, which tells the
/// others; the authority then confirms what is left. Two who shoot at once may each see their own shot kill, or the other's: so the
/// enemy falls wherever it is seen to, but whose kill it was is for its authority to say.
/// </summary>
public sealed partial class EnemyStats : Health, IEnemyStats
{
    /// <summary>Beyond this many levels above the player, an enemy hits harder and takes less.</summary>
    public const int HighDifficultyLevelDifference = 5;
    public const float HighDifficultyDamageBonusMultiplier = 1.5f;
    public const float HighDifficultyDamageReductionMultiplier = 0.5f;

    internal UnitType enemyType;
    internal string nameKey = "UnitName_BasicEnemy";
    internal BasicEnemyType basicEnemyType;
    internal bool isAnimal = true;
    internal bool isAggressive = true;
    internal int difficultyLevel;
    internal float attackRange;
    internal List<DamageType> ignoreWeakSpotDamageTypes = [];
    internal Transform? head;
    [Wired] internal ScalableZombieStats scalableEnemyStats;

    /// <summary>The hit that ended it on this peer, until the authority has said whose kill it was.</summary>
    private DamageInfo? openKill;

    public event Action<int>? OnLevelReassignement;

    /// <summary>On every peer, once for each life, with the hit that killed it by the word of the authority.</summary>
    public event Action<ZombieHitInfo>? OnEnemyDeath;

    public UnitType EnemyType => enemyType;

    public bool IsAnimal => isAnimal;

    public bool IsBoss { get; set; }

    /// <summary>Whether it is still to be heard whose kill it was.</summary>
    public bool IsKillOpen => openKill is not null;

    public int AttackDamage { get; set; }

    public float MaxAttackTime { get; set; } = 1;

    public float AttackRange => attackRange;

    public int DifficultyLevel
    {
        get => difficultyLevel;
        set
        {
            difficultyLevel = value;
            SetStatsBasedOnLevel(value);
        }
    }

    public void ChangeStatsContainer(ScalableZombieStats asset) => scalableEnemyStats = asset;

    public void SetStatsBasedOnLevel(int level)
    {
        var data = scalableEnemyStats.GetZombieStatsDataByLevel(level);
        var multiplier = RuntimeValuesGetter.Instance.GetUnitTypeMultiplier(WorldCycleMultiplierType.EnemiesStats, enemyType);
        MaxHp = (int)(multiplier * data.maxHp);
        ownMaxHp = Hp = MaxHp;
        AttackDamage = (int)(multiplier * data.attackDamage);
        MaxAttackTime = 1 / data.attackSpeed;
        OnLevelReassignement?.Invoke(level);
    }

    public override void GiveDamage(DamageInfo damageInfo)
    {
        if (!IsSpawned)
            return;

        if (scalableEnemyStats.ShouldConsiderLevelDifferencePlayerDamagePenalty)
            ApplyLevelScaling(ref damageInfo);

        PrepareHit(ref damageInfo);
        ApplyDamage(damageInfo);

        // A friend whose barrel this game blows up has to hear of the hit before the death, or would have no share in it.
        var isForFriend = damageInfo.from?.Object.Get<PlayerController>() is { IsMine: false };
        if (isForFriend)
            RPC_GetHit(new DamageInfoRpc(damageInfo), Hp);
        if (!deathCalled)
            RunHitEvents(damageInfo);
        if (!isForFriend)
            RPC_GetHit(new DamageInfoRpc(damageInfo), Hp);
    }

    public override bool CheckHeadshot(DamageInfo damageInfo) => head is not null && damageInfo.collider?.Transform == head;

    /// <summary>Whether it is an animal matters only for its death, and is added there.</summary>
    public ZombieHitInfo CreateZombieHitInfoFromDamage(DamageInfo damageInfo) => new(enemyType, NetObject, damageInfo, !IsAlive, false);

    [RemoteCall(CallFrom.Anyone, CallTo.Others)]
    public void RPC_GetHit(DamageInfoRpc damageInfoRpc, int hp)
    {
        if (!IsCredible(damageInfoRpc))
            return;

        var hit = Unpack(damageInfoRpc);
        ApplyDamage(hit);
        if (hp <= 0)
            Hp = 0;

        if (HasAuthority)
            RPC_UpdateHp(Hp);

        RunHitEvents(hit);
    }

    /// <summary>Whoever was the authority when the relay passed this on has said whose kill it was, so all agree on who that is.</summary>
    [RemoteCall(CallFrom.Anyone, CallTo.AllInOrder)]
    public void RPC_RunDeathEvents(DamageInfoRpc damageInfoRpc)
    {
        var hit = Unpack(damageInfoRpc);
        var isCredible = IsCredible(damageInfoRpc);

        // Whoever ran it until a moment ago may have seen the local player's own blow end it. Then this game has to tell the others.
        if (!isCredible && !hit.IsFromLocalPlayer)
            return;

        if (!deathCalled)
        {
            Hp = 0;
            if (HasAuthority || !isCredible)
                RunDeathEvents(hit);
            else
                base.RunDeathEvents(hit);
        }

        if (CallSender != Authority || openKill is not { } hitSeenHere)
            return;

        // A hit that has travelled has lost some of its details.
        openKill = null;
        var death = CreateZombieHitInfoFromDamage(HasAuthority ? hitSeenHere : hit);
        OnEnemyDeath?.Invoke(death with { IsAnimal = isAnimal });
    }

    /// <summary>What it recovered just before it died must not make its body count as alive.</summary>
    public override void RPC_UpdateHp(int updatedHp)
    {
        if (!deathCalled)
            base.RPC_UpdateHp(updatedHp);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        OnDeath += OnDeathZombie;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        IsImmortal = false;
        openKill = null;
        Hp = MaxHp;
    }

    /// <summary>Whoever ran it may have left before they had heard of its death, or told of it.</summary>
    protected override void OnAuthorityChanged()
    {
        base.OnAuthorityChanged();
        if (!HasAuthority || openKill is not { } killingHit)
            return;

        Hp = 0;
        RPC_RunDeathEvents(new DamageInfoRpc(killingHit));
    }

    protected override void CheckWeakspot(ref DamageInfo damageInfo)
    {
        if (!ignoreWeakSpotDamageTypes.Contains(damageInfo.damageType))
            base.CheckWeakspot(ref damageInfo);
    }

    protected override void RunDeathEvents(DamageInfo damageInfo)
    {
        base.RunDeathEvents(damageInfo);
        RPC_RunDeathEvents(new DamageInfoRpc(damageInfo));
    }

    /// <summary>
    /// Nobody heals with a hit, and another player's are reported only by the enemy's authority, or by whoever runs the map's barrels.
    /// </summary>
    private bool IsCredible(DamageInfoRpc hit)
    {
        var player = hit.GetFromNetworkObject()?.Get<PlayerController>();
        return hit.damage >= 0
            && (player is null
                || player.Authority == CallSender
                || CallSender == Authority
                || CallSender == GameManager.Instance.MasterTimeoutController.Authority);
    }

    /// <summary>What somebody claims that the local player has done to it, and this game knows nothing of, is nobody's.</summary>
    private DamageInfo Unpack(DamageInfoRpc sent)
    {
        var hit = new DamageInfo(sent);
        if (hit.IsFromLocalPlayer && !IsHitByLocalPlayer)
            hit.from = null;
        return hit;
    }

    private void ApplyLevelScaling(ref DamageInfo damageInfo)
    {
        var difference = difficultyLevel - PlayerCustomPropertiesController.GetLocalProperties().Level;
        if (difference <= HighDifficultyLevelDifference)
            return;

        var factor = scalableEnemyStats.difficultyCurveDamagePenalty?.Evaluate(difference) ?? HighDifficultyDamageReductionMultiplier;
        damageInfo.damage = (int)(damageInfo.damage * factor);
    }

    private void OnDeathZombie(DamageInfo hit) => openKill = hit;
}
