/*
 * Flies a projectile, bursts it on its first contact and hands it back for reuse. Initialize
 * readies it for a flight, OnContactEnter stops it and applies the hit if it touched this peer's
 * own player, and Finish later deactivates it and raises Disabled. The thrower must also fill
 * projectileDamage for each flight, as the burst reads the hit from there.
 */
namespace Verdane.Game.Enemies;

/// <summary>A lobbed projectile that bursts on whatever it touches. Each peer flies its own, which can only harm its own player.</summary>
public sealed class ExplodingProjectileController : Component
{
    private const float DisableDelay = 3;

    [Wired] internal Body rigidbody;
    [Wired] internal SphereCollider collider;
    [Wired] internal SceneObject model;
    [Wired] internal BuffsApplier buffsApplier;
    [Wired] internal ProjectileDamage projectileDamage;
    [Wired] internal AudioEmiter explosionAudio;
    internal List<ParticleEmitter> flyParticleSystems = [];
    internal List<ParticleEmitter> explosionParticleSystems = [];

    /// <summary>
    /// Never reset, so the list given on later throws is not read: a projectile must stay with the
    /// enemy that threw it first.
    /// </summary>
    private bool haveCollidersToIgnoreBeenSet;
    private bool hasBurst;

    public event Action<ExplodingProjectileController>? Disabled;

    [Wired] public IProjectileMovementController MovementController { get; internal set; }

    public void Initialize(Vector3 target, IReadOnlyList<Collider> collidersToIgnore)
    {
        if (!haveCollidersToIgnoreBeenSet)
            InitializeCollidersToIgnore(collidersToIgnore);

        model.SetActive(true);
        collider.Enabled = true;
        // The last burst made the body kinematic, so this must be undone before the movement
        // controller gives it a velocity.
        rigidbody.IsKinematic = false;
        MovementController.Initialize(target);
        flyParticleSystems.ForEach(particles => particles.Play());
        hasBurst = false;
    }

    protected override void OnContactEnter(in Contact contact)
    {
        if (hasBurst)
            return;

        hasBurst = true;
        if (contact.Other.GetInParents<PlayerController>() is { IsMine: true } player)
        {
            var hit = projectileDamage.DamageInfo with { hitPosition = contact.Point, collider = contact.Other };
            buffsApplier.ApplyBuffs(player.buffsEffectCollector, hit);
        }

        Transform.Rotation = Quaternion.Look(contact.Normal);
        model.SetActive(false);
        collider.Enabled = false;
        rigidbody.IsKinematic = true;
        flyParticleSystems.ForEach(particles => particles.Stop());
        explosionParticleSystems.ForEach(particles => particles.Play());
        explosionAudio.Play();
        // The object stays active meanwhile, with only its model and collider off, so that the
        // explosion can be seen and heard.
        CallAfter(DisableDelay, Finish);
    }

    private void InitializeCollidersToIgnore(IReadOnlyList<Collider> colliders)
    {
        haveCollidersToIgnoreBeenSet = true;
        foreach (var other in colliders)
            PhysicsWorld.IgnorePair(collider, other);
    }

    private void Finish()
    {
        explosionParticleSystems.ForEach(particles => particles.Stop());
        // Comes before the event, as a listener may reuse the projectile at once and this would
        // switch off its new flight.
        Object.SetActive(false);
        Disabled?.Invoke(this);
    }
}
