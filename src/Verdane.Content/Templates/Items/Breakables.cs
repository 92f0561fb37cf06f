/*
 * Lets items burst on a hard impact or on damage, each with its own effect. The public methods
 * differ in impact speed and effect and share Breaks, which wires the item's existing body, model
 * and destroyer to a DestructibleController. Burst builds the short-lived effect templates, and
 * glass also leaves loose shards behind. Call these methods only after the item has its
 * CollectableBehavior and BoxCollider.
 */
namespace Verdane.Content.Templates;

/// <summary>Additions that make an item burst when it is shot, blown up or thrown hard.</summary>
internal static class Breakables
{
    private const int ShardCount = 5;

    private static readonly Model Shard = new("Glass shard", m => m.Blob(0.05f, Palette.Glass, 0.03f, 0).Scale(1, 1.3f, 0.3f));

    private static readonly Template Shards = new("Broken bottle", root =>
    {
        // The query is lazy: the shards come into being when the list below is filled from it.
        // Reading it a second time would build five more.
        var parts = Enumerable.Range(0, ShardCount).Select(index =>
        {
            // Stacks the shards in a spiral about the bottle's axis, 0.05 from it. Index 0 lies at
            // height 0.06 and index 4 at 0.42, and each is turned 137 degrees further than the
            // last, so neighbours do not start inside each other.
            var shard = root.Child("Shard").OnLayer(LayerType.Item)
                .At(Quaternion.FromYaw(index * 137) * new Vector3(0.05f, 0.06f + index * 0.09f, 0));
            shard.Add(Shard);
            shard.Add(new BoxCollider { Size = Shard.Bounds.Size });
            return shard.Add(new Body { Mass = 0.05f });
        });
        root.Add(new BrokenPartsController { partsRigidbodies = [.. parts], speedRange = (1.5f, 3.5f) });
        root.Add(new PrefabPoolElementController());
        root.Add(new PoolItemLifeTimeController { lifeTime = 4 });
    });

    private static readonly Template GlassBurst = Burst("Glass", ShotEffects.GlassShards, ImpactSounds.GlassBreak, null);
    private static readonly Template SnowBurst = Burst("Snow", ShotEffects.SnowImpact, ImpactSounds.Earth, null);
    private static readonly Template TomatoBurst =
        Burst("Tomato", ShotEffects.BloodHit, ImpactSounds.BloodSplash, DecalSourceType.TomatoSplash);
    private static readonly Template CarrotBurst =
        Burst("Carrot", ShotEffects.Splinters, ImpactSounds.BluntOnFlesh, DecalSourceType.CarrotSplash);
    private static readonly Template PetrolBurst =
        Burst("Petrol", ShotEffects.SparkImpact, ImpactSounds.Metal, DecalSourceType.PetrolSplash);

    /// <summary>
    /// Adds the shards on top of the burst. The front-end comes last, as it is handed the finished
    /// controller.
    /// </summary>
    public static void Glass(SceneObject root)
    {
        var bottle = Breaks(root, impactSpeed: 8, GlassBurst);
        bottle.brokenModelPrefab = Shards;
        FrontEnd.Current.Fittings.AddToBreakable(bottle);
    }

    /// <summary>
    /// The speed sets how easily a thing breaks: snow gives way at 2, glass and tomatoes at 8,
    /// carrots at 14 and petrol only at 20.
    /// </summary>
    public static void Snow(SceneObject root) => Breaks(root, impactSpeed: 2, SnowBurst);

    public static void Tomato(SceneObject root) => Breaks(root, impactSpeed: 8, TomatoBurst);

    public static void Carrot(SceneObject root) => Breaks(root, impactSpeed: 14, CarrotBurst);

    public static void Petrol(SceneObject root) => Breaks(root, impactSpeed: 20, PetrolBurst);

    /// <summary>
    /// The model is handed over separately from the root, so it can vanish while the root lasts for
    /// the remaining 0.3 seconds. Collisions with the player's layer do not count towards the
    /// impact.
    /// </summary>
    private static DestructibleController Breaks(SceneObject root, float impactSpeed, Template effect)
    {
        var behavior = root.Require<CollectableBehavior>();
        var body = behavior.ItemPhysics.Body;
        return root.Add(new DestructibleController
        {
            destroyableObject = behavior.destroyer,
            rigidbody = body,
            objectsToDisable = [behavior.ModelRootTransform!.Object],
            effectPrefab = effect,
            effectOrigin = root.Child("Middle").At(root.Require<BoxCollider>().Center).Transform,
            secondsToDestroy = 0.3f,
            collisionForceActionController = root.Add(new CollisionForceActionController
            {
                rigidbody = body, requiredForce = impactSpeed, layersToIgnore = LayersConverter.GetLayerMask(LayerType.Player),
            }),
        });
    }

    /// <summary>
    /// Particles and sound start by themselves when the effect appears, so whoever spawns it has
    /// nothing to call. Without a stain, as for glass and snow, no decals are splashed.
    /// </summary>
    private static Template Burst(
        string name, Func<SceneObject, ParticleEmitter> addParticles, SoundClip[] sounds, DecalSourceType? stain) =>
        new($"{name} burst", root =>
        {
            addParticles(root).StartingByItself(true);
            ItemParts.Sounds(root, sounds).playOnEnable = true;
            if (stain is { } source)
            {
                root.Add(new DecalsSplasher
                {
                    sourceType = source,
                    count = 4,
                    maxDistance = 1.5f,
                    scaleRange = (0.3f, 0.7f),
                    layerMask = ItemParts.Ground,
                });
            }

            root.Add(new PrefabPoolElementController());
            root.Add(new PoolItemLifeTimeController { lifeTime = 2 });
        });
}
