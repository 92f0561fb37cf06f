namespace Verdane.Game.Combat;

/// <summary>A barrel or the like: it sparks where it is hit, and blows up once when its hit points are gone.</summary>
public sealed partial class ExplodableObject : Health
{
    [Wired] internal SingleDamageAOE singleDamageAOE;
    [Wired] internal Template hitParticleObject;
    internal int numbOfHitEffectInstances = 5;
    [Wired] internal ParticleEmitter explosionParticle;

    /// <summary>What can be seen and hit of the object while it is whole.</summary>
    internal List<Component> intactParts = [];

    /// <summary>How long it stays spent; for good if unset.</summary>
    internal float? restockSeconds;

    private readonly List<ParticleEmitter> hitEffects = [];
    private DelayedCall? restock;
    private bool isRestockDue;
    private int lastUsedEffestId;

    [Synced(OnChange = nameof(ShowRemains))]
    public partial bool ExplosionCalled { get; set; }

    public override void GiveDamage(DamageInfo damageInfo)
    {
        if (!IsSpawned || !IsAlive)
            return;

        OwnBlast.Expect(damageInfo, Transform.Position);
        var point = damageInfo.hit?.Point ?? Transform.Position;
        var normal = damageInfo.hit?.Normal ?? Vector3.Up;
        RPC_GetHitExplodeable(Authority, new DamageInfoRpc(damageInfo), point, normal);

        // It is meant to spark twice: the authority has it do so again when the hit arrives.
        if (IsAlive)
            RPC_PlayParticleOnHit(point, normal);
    }

    /// <summary>Makes a spent object whole again on every peer. Only its authority can.</summary>
    public void Restore()
    {
        if (!HasAuthority)
            return;
        ExplosionCalled = false;
        ResetObject();
    }

    [RemoteCall(CallFrom.Anyone, CallTo.OnePlayer)]
    public void RPC_GetHitExplodeable(PlayerId player, DamageInfoRpc damageInfo, Vector3 hitposition, Vector3 normalVector)
    {
        if (!HasAuthority || !IsAlive)
            return;

        RPC_GetHit(damageInfo);
        if (IsAlive)
            RPC_PlayParticleOnHit(hitposition, normalVector);
        else
            singleDamageAOE.MakeSingleDamageAOE(damageInfo.GetFromNetworkObject()?.Transform);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.All, IsEffect = true)]
    public void RPC_PlayParticleOnHit(Vector3 hitposition, Vector3 normalVector)
    {
        if (ExplosionCalled || hitEffects.Count == 0)
            return;

        lastUsedEffestId = (lastUsedEffestId + 1) % hitEffects.Count;
        var effect = hitEffects[lastUsedEffestId];
        effect.Transform.Pose = new Pose(hitposition, Quaternion.Look(normalVector));
        effect.Play();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        OnDeath += Explode;
        for (var i = 0; i < numbOfHitEffectInstances; i++)
            hitEffects.Add(hitParticleObject.Instantiate(Object).GetInChildren<ParticleEmitter>(includeInactive: true)!);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Restore();
        StopHitEffects();
    }

    protected override void OnAuthorityChanged()
    {
        base.OnAuthorityChanged();

        // What has no hit points left and never blew up would be of no use to anybody.
        if (isRestockDue || (!IsAlive && !ExplosionCalled))
            Restore();
    }

    private void Explode(DamageInfo hit)
    {
        if (HasAuthority)
            ExplosionCalled = true;
        StopHitEffects();
        explosionParticle.Play();
    }

    /// <summary>Shows the object whole or in ruins, also to a peer that joined after the blast.</summary>
    private void ShowRemains()
    {
        foreach (var part in intactParts)
            part.Enabled = !ExplosionCalled;
        if (ExplosionCalled)
            Hp = 0;
        else
            ResetObject();
        AwaitRestock();
    }

    /// <summary>Every peer counts, since any may be the authority by then, or become it later.</summary>
    private void AwaitRestock()
    {
        restock?.Cancel();
        isRestockDue = false;
        if (ExplosionCalled && restockSeconds is { } seconds)
            restock = CallAfter(seconds, Restock);
    }

    private void Restock()
    {
        isRestockDue = true;
        Restore();
    }

    private void StopHitEffects()
    {
        foreach (var effect in hitEffects)
            effect.StopAndClear();
    }
}
