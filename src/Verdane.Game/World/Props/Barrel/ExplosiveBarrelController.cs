/*
 * Hits and fire may be reported on any machine, but remote calls carry them to the one with
 * authority, which alone decides on the State. It moves from Ok to LeakingGas to Exploded, or
 * straight from Ok to Exploded. The synced properties then bring the result to the others, whose
 * change callbacks set models, particles and sound through Show.
 */
namespace Verdane.Game.World;

/// <summary>A barrel that leaks when shot, and explodes when its fuse runs out, or at a second shot, a blast or fire.</summary>
public sealed partial class ExplosiveBarrelController : NetComponent, IDamageable, IBuffsReceiver
{
    [Wired] internal ExplosionController explosionController;
    [Wired] internal ParticleEmitter leakingGasParticles;
    [Wired] internal SoundSource leakingGasAudioSource;
    [Wired] internal SceneObject notExplodedModel;
    [Wired] internal SceneObject explodedModel;
    internal float timeToExplodeAfterHit = 4;

    [Synced(OnChange = nameof(OnStateChanged))]
    public partial ExplosiveBarrelState State { get; set; }

    public Health? Health => null;

    /// <summary>
    /// Synced so that a machine that takes over authority goes on with the time left instead of a
    /// new fuse.
    /// </summary>
    [Synced]
    private partial float CurrentTimeToExplode { get; set; }

    /// <summary>Whose blast it will be, also if somebody else runs the map by then.</summary>
    [Synced]
    private partial NetObject? DamageDealer { get; set; }

    [Synced(OnChange = nameof(OnLeakPositionChanged))]
    private partial Vector3 LeakPosition { get; set; }

    [Synced(OnChange = nameof(OnLeakForwardChanged))]
    private partial Vector3 LeakForward { get; set; }

    public void GiveDamage(DamageInfo damageInfo)
    {
        OwnBlast.Expect(damageInfo, Transform.Position);
        RPC_GetHit(new DamageInfoRpc(damageInfo));
    }

    public void ApplyBuff(BuffData buff, object? additionalData = null)
    {
        // Other buffs have no effect on a barrel.
        if (buff.type != BuffType.Ignite)
            return;

        // Whoever shot the first barrel of a chain answers for all.
        if (additionalData is DamageInfo { damageType: DamageType.Explosion, from: not null } blast)
            RPC_GetHit(new DamageInfoRpc(blast));
        else
            RPC_GetIgnited();
    }

    /// <summary>A barrel keeps no buffs: fire sets it off at once.</summary>
    public void RemoveBuff(BuffData buff) { }

    /// <summary>
    /// Brings back the whole model and silences the leak, without changing State.
    /// </summary>
    protected override void OnDespawned() => Show(ExplosiveBarrelState.Ok);

    protected override void OnFrame()
    {
        // Only the authority burns the fuse down, and only while gas leaks.
        if (!IsSpawned || !HasAuthority || State != ExplosiveBarrelState.LeakingGas)
            return;

        CurrentTimeToExplode -= Time.Delta;
        if (CurrentTimeToExplode <= 0)
            TryToExplode();
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    private void RPC_GetHit(DamageInfoRpc hit)
    {
        // A hit whose attacker cannot be found is dropped whole, whatever its type.
        if (hit.GetFromNetworkObject() is not { } attacker)
            return;

        // The latest attacker takes over the blast, even with a damage type that does nothing else
        // here.
        DamageDealer = attacker;
        // The first bullet only starts the leak and a fuse of 4 seconds. A bullet during the leak,
        // or an explosion at any stage, goes on to TryToExplode.
        if ((DamageType)hit.damageType == DamageType.Bullet && State == ExplosiveBarrelState.Ok)
        {
            CurrentTimeToExplode = timeToExplodeAfterHit;
            State = ExplosiveBarrelState.LeakingGas;
            LeakPosition = hit.hitPosition;
            LeakForward = hit.hitNormal;
        }
        else if ((DamageType)hit.damageType is DamageType.Bullet or DamageType.Explosion)
        {
            TryToExplode();
        }
    }

    /// <summary>
    /// Leaves DamageDealer as it was: whoever shot the leak open still owns the blast, and an
    /// untouched barrel has no dealer.
    /// </summary>
    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    private void RPC_GetIgnited() => TryToExplode();

    private void TryToExplode()
    {
        if (State == ExplosiveBarrelState.Exploded)
            return;

        // Set before the blast, so if that blast hits this barrel too, the check above ends the
        // matter.
        State = ExplosiveBarrelState.Exploded;
        explosionController.TryExplode(DamageDealer?.Transform);
    }

    private void OnStateChanged() => Show(State);

    private void OnLeakPositionChanged() => leakingGasParticles.Transform.Position = LeakPosition;

    private void OnLeakForwardChanged() => leakingGasParticles.Transform.Rotation = Quaternion.Look(LeakForward);

    private void Show(ExplosiveBarrelState state)
    {
        notExplodedModel.SetActive(state != ExplosiveBarrelState.Exploded);
        explodedModel.SetActive(state == ExplosiveBarrelState.Exploded);
        if (state != ExplosiveBarrelState.LeakingGas)
        {
            leakingGasParticles.Stop();
            leakingGasAudioSource.Stop();
        }
        else if (!leakingGasParticles.IsEmitting)
        {
            // Reached only while the emitter is idle, so a repeated call does not restart
            // particles or sound.
            leakingGasParticles.Play();
            leakingGasAudioSource.Play();
        }
    }
}
