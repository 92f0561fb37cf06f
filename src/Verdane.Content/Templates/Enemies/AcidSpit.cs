/*
 * Gives an enemy a ranged attack and defines the projectile it throws. Arm passes the attack
 * through EnemyAssembly.Arm and then binds it to the clip events, so the animation decides when a
 * bash lands and when the gob leaves the mouth. In the projectile, one body is shared by the
 * exploding controller and the movement controller.
 */
namespace Verdane.Content.Templates;

/// <summary>The spitter's attack, and the gob of acid that it lobs.</summary>
internal static class AcidSpit
{
    /// <summary>
    /// Declared first, since static fields are set from top to bottom and the builders below read
    /// it.
    /// </summary>
    private static readonly Color Acid = Color.Hex(0xA6F03C);
    private static readonly Model Gob = new("Acid gob", m => m.Blob(0.2f, Acid).Glow());
    private static readonly BuffsApplier Burn = new() { AssetName = "AcidSpit", buffs = [PlayerBuffs.AcidBurn, PlayerBuffs.Poison] };

    private static readonly Template Projectile = new("AcidSpit", root =>
    {
        var body = root.OnLayer(LayerType.Default).Add(new Body { Mass = 0.2f, IsContinuous = true });
        // The visible gob and its trail have a child of their own, apart from the root that holds
        // the collider, the splash and its sound.
        var gob = root.Child("Gob");
        gob.Add(Gob);
        gob.Add(new TrailVisual { Lifetime = 0.35f, StartWidth = 0.22f, Color = Acid });
        root.Add(new ExplodingProjectileController
        {
            rigidbody = body,
            collider = root.Add(new SphereCollider { Radius = 0.2f }),
            model = gob,
            MovementController = root.Add(new ObliqueThrowMovementController { rigidbody = body, maxHeightMultiplier = 0.16f }),
            projectileDamage = root.Add(new ProjectileDamage()),
            buffsApplier = Burn,
            flyParticleSystems = [BodyEffects.Poisoned(root)],
            explosionParticleSystems = [BodyEffects.AcidSplash(root)],
            explosionAudio = root.AddEmitter(ZombieSounds.AcidSizzle),
        });
    });

    /// <summary>
    /// The distances nest: 5 to keep, 6.5 to approach, 8 to attack. A spitter that has come as
    /// close as it wants is therefore within range without being too near.
    /// </summary>
    public static void Arm(EnemyAssembly enemy)
    {
        var feeler = enemy.Root.Child("Feeler").At(0, 1.2f, 0.8f).OnLayer(LayerType.Ignore_Raycast);
        feeler.AddTrigger(radius: 0.3f);

        // From above, the view ends less than seven metres below the player, and whoever spits should be seen doing it.
        var attack = enemy.Arm(new EnemyRangeAttack
        {
            attackRange = 8,
            approachDistance = 6.5f,
            bashWhenClose = true,
            keepDistance = true,
            minimumDistanceToKeep = 5,
            effectiveAttackRangeTreshold = enemy.Lunge,
            shootingLayerMask = LayersConverter.GetLayerMask(LayerType.WorldCollision),
            collisionController = feeler.Add(new CollisionController { mask = LayerType.WorldCollision }),
            projectilePrefab = Projectile.Get<ExplodingProjectileController>(),
            projectileSpawn = enemy.Body.Figure.Sockets[FigureSockets.Mouth],
        });
        var mouth = enemy.Root.AddSpeaker(farDistance: 40);
        enemy.Body.Events.On(ClipEvents.AttackHit, attack.OnMeleeHitEvent);
        enemy.Body.Events.On(ClipEvents.RangedHit, attack.OnRangedHitEvent);
        // The pick is made inside the handler, so the sound is drawn anew for each spit.
        enemy.Body.Events.On(ClipEvents.RangedHit, () => mouth.PlayOnce(Rng.Pick(ZombieSounds.Spit)));
    }
}
