/*
 * Builds the grenade, molotov, mine and snowball. All four pass through Thrown, which makes the
 * item and its trail. The first three go through Explosive, which also fills in the
 * ThrowableWeapon and gives it an explosion, so a method may touch the weapon's
 * explosionController or collectableBehavior only after that call. The snowball has no explosion
 * and bursts as a breakable.
 */
namespace Verdane.Content.Templates;

/// <summary>The templates of what is thrown.</summary>
internal static class ExplosiveTemplates
{
    private const float HeldLength = 0.22f;
    private const float FireRadius = 3;

    /// <summary>
    /// The explosives share this one list, so adding a tag through one weapon would change it for
    /// all of them.
    /// </summary>
    private static readonly List<GameTags> Floors = [GameTags.Terrian, GameTags.Untagged];

    public static void Grenade(SceneObject root, Item item)
    {
        var grenade = new ThrowableWeapon { timeToExplode = 2, dragOnTerrainCollision = 14 };
        Explosive(root, item, grenade, WeaponModels.Grenade.Body, EffectTag.GranadeExplosion, radius: 5, damage: (40, 220));
        FrontEnd.Current.Fittings.AddPin(grenade, WeaponModels.Grenade.Slide!);
    }

    /// <summary>
    /// Starts as a plain explosive that goes off on collision, then turns its explosion into a
    /// fire. The burning zone has the same radius as the blast, so a change to FireRadius moves
    /// both.
    /// </summary>
    public static void Molotov(SceneObject root, Item item)
    {
        var bottle = new ThrowableWeapon { shouldDestroyOnCollision = true };
        Explosive(root, item, bottle, WeaponModels.Molotov, EffectTag.MolotovExplosion, FireRadius, damage: (10, 30));
        // The zone stays inactive until the explosion, which holds it as its area buff, makes use
        // of it.
        var fire = root.Child("Fire").OnLayer(LayerType.GameLogic).Inactive();
        fire.Add(new SphereCollider { Radius = FireRadius, IsTrigger = true });

        var explosion = bottle.explosionController;
        explosion.itemDamageType = DamageType.Ignite;
        explosion.ignoreCollisionLayerMask = new(
            LayersConverter.GetLayerMask(LayerType.Player, LayerType.Item), LayersConverter.GetLayerMask(LayerType.Item));
        explosion.buffsApplier = PlayerBuffs.Fire;
        explosion.areaBuff = fire.Add(new AreaBuff { buffsApplier = PlayerBuffs.Fire });
        // Replaces the 0.5 set in Explosive, so that the object outlasts the blast and the fire on
        // its child has time to burn.
        explosion.despawnDelay = 5;
    }

    public static void Mine(SceneObject root, Item item)
    {
        // The sensor is a child of the hit box, so both are off until the hit box is activated.
        var hitbox = root.Child("Hit box").OnLayer(LayerType.HitBox).Inactive();
        hitbox.Add(new SphereCollider { Radius = 0.3f, IsTrigger = true });
        var sensor = hitbox.Child("Sensor").OnLayer(LayerType.GameLogic);
        sensor.Add(new SphereCollider { Radius = 1.6f, IsTrigger = true });

        // The sensor reaches 1.6 and the blast 4, so whoever trips the mine is well within its
        // radius. Players are listed only among the PvP tags.
        var mine = new PlaceableExplosiveItem
        {
            hitbox = hitbox,
            triggers = [sensor.Add(new TriggerEvents())],
            alignmentTime = 0.8f,
            throwRotationClamp = 25,
            dragOnTerrainCollision = 12,
            timeToExplode = 300,
            explosionActivationTagsBase = [GameTags.Zombie, GameTags.ZombieBoss, GameTags.Animal],
            explosionActivationTagsPvP = [GameTags.Player],
        };
        Explosive(root, item, mine, WeaponModels.Mine, EffectTag.LandmineExplosion, radius: 4, damage: (80, 400));
        root.Add(new SingleInstanceItemDropper { behavior = mine.collectableBehavior, destroyer = mine.collectableBehavior.destroyer });
        // Damage to the mine sets it off as well. The controller exists only since the call to
        // Explosive, so this line must stay below it.
        root.Add(new DamageableItem { hitboxCollider = hitbox }).OnDamageRecieved.Wire(mine.explosionController.TryExplode);
    }

    /// <summary>
    /// Breakables.Snow looks up the CollectableBehavior that Thrown adds, so the order matters.
    /// </summary>
    public static void Snowball(SceneObject root, Item item)
    {
        var behavior = Thrown(root, item, WeaponModels.Snowball, Color.White);
        root.Add(new TriggerDetectableObject { detectableObjectType = TriggerEventsDetectableObjectType.Snowball });
        Breakables.Snow(root);
        ItemParts.Droppable(root, behavior);
    }

    /// <summary>
    /// Replaces the body's pass-through mask with an empty one and counts uses by amount. The trail
    /// starts silent, and its controller is given charge of it.
    /// </summary>
    private static CollectableBehavior Thrown(SceneObject root, Item item, Model model, Color trailColor)
    {
        var behavior = ItemParts.Collectable(root, item, ItemParts.Show(root, model, HeldLength));
        root.Require<Body>().PassesThrough = LayerMask.None;
        (behavior.amountType, behavior.usageCounter) = (AmountType.amountOfUse, new UsageCounterByAmount());

        // The throw is worked out for a flight without drag.
        behavior.ItemPhysics.Body.Drag = 0;
        var trail = root.Child("Trail").Add(new TrailVisual
        {
            Material = ParticleMaterials.Flat, Lifetime = 0.4f, StartWidth = 0.1f, Tint = trailColor.WithAlpha(0.6f), IsEmitting = false,
        });
        root.Add(new ThrowableTrailController { trail = trail });
        FrontEnd.Current.Fittings.AddToThrowable(behavior);
        return behavior;
    }

    /// <summary>
    /// Fills in the weapon from the parts that Thrown has made, and adds it to the root last, when
    /// its fields are set. The front-end gets the explosion here, before a caller such as Molotov
    /// changes it further. For the grenade, the damage runs from 40 to 220 within a radius of 5.
    /// </summary>
    private static void Explosive(
        SceneObject root, Item item, ThrowableWeapon weapon, Model model, EffectTag effect, float radius, MinMax<float> damage)
    {
        var behavior = Thrown(root, item, model, Palette.Lamplight);
        weapon.collectableBehavior = behavior;
        weapon.itemHighlighter = root.Require<IHighlightableObject>();
        weapon.rigidBody = behavior.ItemPhysics.Body;
        weapon.model = behavior.ModelRootTransform!.Object;
        weapon.bounceSound = ItemParts.Sounds(root, ImpactSounds.Metal);
        weapon.OnThrown += ItemParts.Sounds(root, MeleeSounds.LightSwing).PlayRandomSound;
        weapon.collisionActivationTags = Floors;
        // The blast reaches the ground as well as the usual weapon targets.
        weapon.explosionController = root.Add(new ExplosionController
        {
            explosiveItem = weapon,
            enemyNestActivator = root.Add(new EnemyNestActivator()),
            effectTag = effect,
            damageLayerMask = new(WeaponTemplates.Targets | ItemParts.Ground),
            itemDestroyer = behavior.destroyer,
            despawnDelay = 0.5f,
            explosionDamageController = root.Add(new ExplosionDamageController
            {
                radius = radius, minDamage = damage.Min, maxDamage = damage.Max, forceRange = (150, 600),
            }),
        });
        FrontEnd.Current.Fittings.AddToExplosion(weapon.explosionController);
        root.Add(weapon);
    }
}
