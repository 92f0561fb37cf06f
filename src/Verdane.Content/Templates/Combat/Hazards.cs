/*
 * Builds the templates for an explosive barrel, a patch of burning ground and a spill of acid. The
 * barrel is shared over the network and hands its hull, drum, obstacle and explosion to one
 * ExplodableObject. The two ground hazards get their harm from AddZone and their picture from
 * AddStain, and add their own effects on top.
 */
namespace Verdane.Content.Templates;

/// <summary>The things on the island that hurt: barrels that blow up, burning ground and spilt acid.</summary>
internal static class Hazards
{
    private const float RestockSeconds = 240;

    private static readonly Template Sparks = new("BarrelSparks", root => ShotEffects.SparkImpact(root));

    public static readonly Template Barrel = new("ExplosiveBarrel", root =>
    {
        root.OnLayer(LayerType.Enemy).Tagged(GameTags.Barrel).RunByMaster();
        // Kept in a variable because the hull is also one of the intact parts. Along with the drum
        // and the walk obstacle it belongs to the barrel only while that is whole.
        var hull = AddDrumHull(root);
        var barrel = root.Add(new ExplodableObject
        {
            singleDamageAOE = root.Add(new SingleDamageAOE { damageType = DamageType.Explosion }),
            hitParticleObject = Sparks,
            numbOfHitEffectInstances = 2,
            restockSeconds = RestockSeconds,
            explosionParticle = FireEffects.BarrelExplosion(root),
            intactParts = [hull, root.Add(Goods.ExplosiveDrum), root.Add(new WalkObstacle { Radius = 0.4f })],
        });

        var sound = root.Add(new AudioEmiter());
        barrel.OnDeathEvent.Wire(() => sound.Play(ExplosionSounds.Barrel));
    });

    public static readonly Template BurningGround = new("BurningGround", root =>
    {
        AddZone(root, radius: 1.3f, DamageType.Ignite, damage: 6, PlayerBuffs.Fire);
        root.Add(StreetProps.Pyre);
        FireEffects.Blaze(root, 1.1f);
        // Only the smoke's object is switched by the quality events. The zone, the stain and the
        // sound are not wired to them, so the ground hurts alike at high and low quality.
        var smoke = FireEffects.Smoke(root, 0.8f).Object;
        var quality = root.Add(new EventByQuality { minQualityLvl = 2, runOnStart = true });
        quality.OnSufficientQuality.Wire(() => smoke.SetActive(true));
        quality.OnLowerQuality.Wire(() => smoke.SetActive(false));
        AddStain(root, DecalMaterials.Scorch, 4);
        root.Add(new BurntPatch { Radius = 1.8f });
        root.AddLoop(FireSounds.Blaze, nearDistance: 3, farDistance: 18);
    });

    public static readonly Template AcidSpill = new("AcidSpill", root =>
    {
        AddZone(root, radius: 1.7f, DamageType.AcidBurn, damage: 4, PlayerBuffs.Acid);
        BodyEffects.AcidPool(root, 1.5f);
        AddStain(root, DecalMaterials.AcidSplat, 6);
    });

    /// <summary>Taller than the drum, so that shots fired from the shoulder find it.</summary>
    public static CapsuleCollider AddDrumHull(SceneObject drum) =>
        drum.Add(new CapsuleCollider { Radius = 0.34f, Height = 1.7f, Center = new(0, 0.8f, 0) });

    /// <summary>
    /// The trigger, the damage and the buff share one child, so a single radius bounds them both,
    /// and the root keeps its own layer.
    /// </summary>
    private static void AddZone(SceneObject root, float radius, DamageType type, int damage, BuffsApplierByUnitType buffs)
    {
        var zone = root.Child("Zone").OnLayer(LayerType.GameLogic);
        zone.AddTrigger(radius);
        zone.Add(new AOEDamage { damegePerTick = damage, type = type });
        zone.Add(new AreaBuff { buffsApplier = buffs, existsOnEveryPeer = true });
    }

    /// <summary>
    /// The pitch lays the picture flat. The size is a full width and the zone takes a radius:
    /// burning ground has a stain of 4 over a zone 2.6 across, so the picture reaches past what
    /// hurts.
    /// </summary>
    private static void AddStain(SceneObject root, Material picture, float size) =>
        root.Child("Stain").Turned(0, pitch: -90).Add(new SurfaceMark { Material = picture, Size = new(size, size, 1) });
}
