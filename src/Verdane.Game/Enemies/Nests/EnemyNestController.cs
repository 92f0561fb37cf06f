namespace Verdane.Game.Enemies;

/// <summary>
/// A nest that an explosion sets alight. It sends out enemies while it burns, and recovers unless a player stays to the end.
/// </summary>
public sealed class EnemyNestController : Component, IHealthStats
{
    private static readonly Collider[] Nearby = new Collider[128];

    [Wired] internal SceneObject visualObject;
    [Wired] internal ParticleEmitter burningNestParticle;
    [Wired] internal ParticleEmitter explosionNestParticle;
    [Wired] internal Material burnedNestMaterial;
    [Wired] internal MeshVisual meshRenderer;
    [Wired] internal AudioEmiter explosionNestSoundEffect;
    [Wired] internal RandomEnemySpawner enemySpawner;
    internal SideActivitySpotController? sideActivityController;
    internal LayerMask enemyLayer;
    internal float zombieAggroRadius;
    internal int maxHP = 100;
    internal int burningTime = 15;
    internal float disableDelay = 1;
    internal bool isQuestNest;

    private Material defaultMaterial = null!;
    private Routine? burning;
    private bool activated;

    /// <summary>Fire is not a hit, so this never happens.</summary>
    event Action<DamageInfo>? IHealthStats.OnReceiveDamage
    {
        add { }
        remove { }
    }

    public event Action<int>? OnHealthChange;

    public event Action<EnemyNestController>? OnNestBurned;

    public event Action? OnSpawned;

    public event Action? OnNestActivated;

    public event Action? OnFriendsFireChange;

    public int Hp
    {
        get;
        set
        {
            field = value;
            OnHealthChange?.Invoke(value);
        }
    }

    public int MaxHp => maxHP;

    public bool IsAlive => Hp > 0;

    public bool IsQuestNest => isQuestNest;

    public bool IsBurning => burning is { IsRunning: true };

    /// <summary>Whether another player burns it, and in this game it only looks that way.</summary>
    public bool IsFriendsFire { get; private set; }

    /// <summary>What the fire takes each second.</summary>
    public int CalculateHealthDecrease() => Math.Max(1, maxHP / Math.Max(1, burningTime));

    public bool IsPlayerAround() => enemySpawner.PlayersInside.Count > 0;

    /// <summary>Lights the nest from this peer, which takes over its spawner.</summary>
    public void ActivateEnemyNest()
    {
        if (activated)
            return;

        enemySpawner.Enabled = true;
        StartRoutine(LightOnceInCharge());
    }

    public void StartBurn()
    {
        if (activated)
            return;

        activated = true;
        burningNestParticle.Play();
        burning = StartRoutine(Burn());
    }

    public void ShowFriendsFire(bool isBurning)
    {
        isBurning &= !activated && Object.IsActiveInHierarchy;
        if (isBurning == IsFriendsFire)
            return;

        IsFriendsFire = isBurning;
        if (isBurning)
            burningNestParticle.Play();
        else if (!activated)
            burningNestParticle.Stop();
        OnFriendsFireChange?.Invoke();
    }

    public void ResetNest()
    {
        burning?.Stop();
        meshRenderer.Material = defaultMaterial;
        activated = false;
        Hp = maxHP;
        enemySpawner.Enabled = false;
        burningNestParticle.Stop();
    }

    public void RespawnNest()
    {
        SetActive(true);
        ResetNest();
    }

    public void SetActive(bool active)
    {
        // A fire can't burn on in a nest that is gone, and would keep it from being lit once it is back.
        if (!active && IsBurning)
            ResetNest();

        Object.SetActive(active);
        visualObject.SetActive(active);
        if (!active)
            enemySpawner.Enabled = false;
    }

    /// <summary>For a peer that did not see it burn: the nest is simply gone.</summary>
    public void SetNestAsBurned()
    {
        visualObject.SetActive(activated);
        if (activated)
            return;

        activated = true;
        enemySpawner.Enabled = false;
    }

    public void InvokeOnNestBurned() => OnNestBurned?.Invoke(this);

    public void EnrageEnemiesInRange(Transform target)
    {
        var culprit = target.Object.Get<AggroTarget>();
        var count = Probe.OverlapSphere(Transform.Position, zombieAggroRadius, Nearby, enemyLayer);
        foreach (var collider in Nearby.AsSpan(0, count))
        {
            if (collider.Get<AggroController>() is { IsSpawned: true } aggro)
                aggro.RPC_Enrage(culprit);
        }

        // The buffer outlives the map, and would keep it in memory.
        Array.Clear(Nearby);
    }

    protected override void OnCreate()
    {
        Hp = maxHP;
        defaultMaterial = meshRenderer.Material;
        OnSpawned?.Invoke();
    }

    protected override void OnStart()
    {
        if (enemySpawner.spawnPoints.Count > 0)
            enemySpawner.spawnPoints[0] = Transform.Position;

        enemySpawner.Enabled = false;
    }

    /// <summary>Asks until it is granted, as a friend may light the nest in the same moment.</summary>
    private IEnumerator<Wait> LightOnceInCharge()
    {
        while (!enemySpawner.HasAuthority)
        {
            enemySpawner.NetObject.RequestAuthority();
            yield return Wait.Frame;
        }

        StartBurn();
        OnNestActivated?.Invoke();
        if (PlayerIdentity.LocalPlayerInstance is { } player)
            EnrageEnemiesInRange(player.Transform);
    }

    private IEnumerator<Wait> Burn()
    {
        while (IsAlive && IsPlayerAround())
        {
            Hp -= CalculateHealthDecrease();
            yield return Wait.Seconds(1);
        }

        BurnNest();
    }

    private void BurnNest()
    {
        if (IsAlive || !IsPlayerAround())
        {
            ResetNest();
            return;
        }

        explosionNestSoundEffect.Play();
        explosionNestParticle.Play();
        burningNestParticle.Stop();
        meshRenderer.Material = burnedNestMaterial;
        InvokeOnNestBurned();
        enemySpawner.Enabled = false;
        CallAfter(disableDelay, Vanish);
    }

    private void Vanish()
    {
        sideActivityController?.SaveCompletedSpot();
        visualObject.SetActive(false);
    }
}
