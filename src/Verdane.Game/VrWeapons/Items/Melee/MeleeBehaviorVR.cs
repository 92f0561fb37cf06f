using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.VrWeapons;

/// <summary>A weapon that strikes by being swung into things. The faster the swing, the harder the blow.</summary>
public sealed class MeleeBehaviorVR : WeaponBehavior
{
    private const float MinimalHitVolume = 0.025f;

    [Wired] internal CollisionEvents collisionEvents;
    [Wired] internal PLMGrabbable plmGrabbable;
    [Wired] internal RandomSoundPlayer hitSoundPlayer;
    internal DamageType damageType;
    internal float minimalVelocityForHitEffects = 1;
    internal float hapticDuration = 0.15f;

    /// <summary>Metres a second: up to the first a swing does nothing, and from the second on it does all it can.</summary>
    internal MinMax<float> weaponVelocityRange = (3, 8);

    /// <summary>The parts whose touch counts, and not the handle.</summary>
    internal List<Collider> hitColliders = [];

    internal float velocityScaleFactor = 0.5f;
    internal float damagePercentageAtMinimalVelocity = 0.5f;

    private readonly List<HealthCollision> healthCollisions = [];
    private Swing swing = null!;

    public override DamageType DamageType => damageType;

    /// <summary>Metres a second, as its holder sees it.</summary>
    internal float Speed => swing.GetSpeed(OwnersPlayerController?.characterController.Velocity ?? Vector3.Zero);

    private PLMJointHand? JointHand => plmGrabbable.HandGrabbers is [{ } hand, ..] ? hand.Get<PLMJointHand>() : null;

    public override void Use(Vector3 at, bool use)
    {
    }

    protected override void OnCreate()
    {
        swing = new Swing(plmGrabbable);
        collisionEvents.OnCollisionEnterEvent += OnHitCollider;
        collisionEvents.OnCollisionExitEvent += OnExitCollider;
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        swing.Track();
        var isBlow = healthCollisions.Count > 0 && Speed > weaponVelocityRange.Min;
        for (var index = healthCollisions.Count - 1; index >= 0; index--)
        {
            var touched = healthCollisions[index];
            if (isBlow)
                touched.MeetBlow();
            if (touched.Settle() && (!touched.Health.Exists() || !touched.Health.IsAlive || touched.HasCooledDown))
                healthCollisions.RemoveAt(index);
        }
    }

    protected override void OnResetItem() => ForgetAll();

    protected override void OnDisable()
    {
        ForgetAll();
        base.OnDisable();
    }

    private void OnHitCollider(Contact contact)
    {
        if (!IsOwnedLocally || VictimOf(contact.Other) is not { IsAlive: true } health || !CanHit(health))
            return;

        // The handle goes where the hand does, which passes through creatures.
        if (!hitColliders.Contains(contact.Own))
        {
            PhysicsWorld.IgnorePair(contact.Own, contact.Other);
            return;
        }

        var touched = healthCollisions.Find(known => known.Health == health);
        if (touched is null)
            healthCollisions.Add(touched = new HealthCollision(health));
        if (touched.CollisionCount++ == 0)
            TryHit(contact, touched);
    }

    /// <summary>Nobody strikes friends, or themselves.</summary>
    private static bool CanHit(IHealthStats health) =>
        health is not PlayerHealth player || (PlayerDamage.IsAllowed && !player.HasAuthority);

    /// <summary>The practice enemies, which every peer has for itself, keep their own count of hit points.</summary>
    private static IHealthStats? VictimOf(Collider struck) =>
        struck.GetInParents<Health>() ?? (IHealthStats?)struck.GetInParents<TutorialEnemyStats>();

    private void OnExitCollider(Contact contact)
    {
        var health = VictimOf(contact.Other);
        if (healthCollisions.Find(known => known.Health == health) is { } left && --left.CollisionCount <= 0
            && left.HasCooledDown && left.Settle())
        {
            healthCollisions.Remove(left);
        }
    }

    private void ForgetAll()
    {
        healthCollisions.ForEach(static touched => touched.Forget());
        healthCollisions.Clear();
    }

    private void TryHit(in Contact contact, HealthCollision touched)
    {
        if (!touched.HasCooledDown)
        {
            // A blow that comes too early would jam there.
            touched.LetThrough(itemPhysicsController.colliders, isStruck: false);
            return;
        }

        var speed = Speed;
        var (least, most) = (weaponVelocityRange.Min, weaponVelocityRange.Max);
        PlayHitEffects(((speed + swing.TurningSpeed) * velocityScaleFactor - minimalVelocityForHitEffects)
            / (most - minimalVelocityForHitEffects));
        if (speed <= least || JointHand is not { IsReturningToController: false })
        {
            // Whoever stands beside the player would hold up the arm that is drawn back.
            touched.LetThrough(itemPhysicsController.colliders, isStruck: false);
            return;
        }

        var struck = contact.Other;
        var way = (struck.Transform.Position - Transform.Position).Normalized * speed;
        var strength = most > least ? Scalar.Clamp01((speed - least) / (most - least)) : 0;
        var damage = CreateDamage(struck.Transform.Position, tag: touched.Health.Object.Tag, direction: way, collider: struck);
        damage.damage = Scalar.Round(Scalar.Mix(damagePercentageAtMinimalVelocity, 1, strength) * damage.damage);
        Strike((IDamageable)touched.Health, damage);

        // A mere touch, as on the way back from a blow, must not take the strength out of the next one.
        touched.HitCooldownTime = Time.Now + useTime;
        PlayValidHitEffects(contact, way, 1);
        touched.LetThrough(itemPhysicsController.colliders);
    }

    private void PlayHitEffects(float amplitude)
    {
        amplitude = Scalar.Clamp(amplitude, MinimalHitVolume, 1);
        hitSoundPlayer.PlayRandomSound(amplitude);
        HandsHapticController.SendHapticImpulseDominantHand(amplitude, amplitude * hapticDuration);
    }

    private static void PlayValidHitEffects(in Contact contact, Vector3 direction, float size) =>
        DecalsPlacerController.Current?.PlaceDecal(DecalSourceType.MeleeHit, contact.Other, contact.Point, contact.Normal, direction, size);
}
