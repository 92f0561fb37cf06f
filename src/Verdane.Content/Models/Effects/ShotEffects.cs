/*
 * Builds the flashes, trails, casings and impacts of gunfire, mostly as bursts whose size and
 * speed follow the front end's EffectScale. Ahead turns a layer along the object's +Z, so the
 * caller has to point the object out of the barrel or the surface. No layer is endless, so the
 * returned first emitter has to be played for each shot.
 */
using static Verdane.Content.Models.EffectLayers;
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Shots and what they hit. Each plays once, along its object's +Z: out of the barrel, or out of the surface.</summary>
public static class ShotEffects
{
    /// <summary>
    /// The flash and the sparks follow the gun as it moves. The flash leads, so the light holds for
    /// its 0.07 s and then fades within about 0.08 s.
    /// </summary>
    public static ParticleEmitter MuzzleFlash(SceneObject owner) => owner.AddBurst("Muzzle flash",
        Flash(Fire, 1.3f, 0.07f) with { FollowsEmitter = true },
        Sparks(Lamplight, 7, 13).Ahead(16) with { Life = 0.07f, Size = 0.1f, Gravity = 0, FollowsEmitter = true },
        Flames(0.4f, 6).Ahead(8) with { Life = 0.08f, Speed = (3, 22), ColorOverLife = new((0, Cream), (1, Yellow)) },
        Puffs(White.WithAlpha(0.3f), 3, 0.5f, 3, 0.6f).Ahead(20)).Lighting(Lamplight, 7, 2.5f, height: 0.2f);

    /// <summary>
    /// The streak's length comes from the bullet's speed: at 100 units a second, 0.06 s leaves
    /// about 6 units.
    /// </summary>
    public static TrailVisual BulletTrail(SceneObject bullet) =>
        bullet.Add(new TrailVisual { Material = ParticleMaterials.Flat, Lifetime = 0.06f, StartWidth = 0.07f, Tint = Lamplight });

    /// <summary>
    /// Only the mesh differs from a shotgun shell; Ejected sets the throw, the life and the
    /// enlargement.
    /// </summary>
    public static ParticleEmitter Casing(SceneObject owner) => Ejected(owner, AmmoModels.Casing);

    public static ParticleEmitter ShellCasing(SceneObject owner) => Ejected(owner, AmmoModels.ShotgunShell);

    public static ParticleEmitter BloodHit(SceneObject owner) => owner.AddBurst("Blood",
        Droplets(Blood.Tone(1.4f), 16, 0.15f, 7).Ahead(55), Puffs(Blood.Tone(1.3f).WithAlpha(0.8f), 6, 0.9f, 5, 0.4f).Ahead(50));

    public static ParticleEmitter DustImpact(SceneObject owner) => owner.AddBurst("Dust",
        Puffs(Sand.WithAlpha(0.7f), 6, 0.9f, 4.5f, 0.7f).Ahead(45), Debris(Mud, 8, 0.1f, 5).Ahead(45));

    /// <summary>
    /// Only the sparks need Ahead: the flash has no speed, and the smoke merely drifts at up to 1.
    /// </summary>
    public static ParticleEmitter SparkImpact(SceneObject owner) => owner.AddBurst("Sparks",
        Sparks(Yellow, 14, 8).Ahead(70), Flash(Lamplight, 0.9f, 0.08f), Puffs(Grey.WithAlpha(0.4f), 2, 0.45f, 1, 0.5f));

    public static ParticleEmitter Splinters(SceneObject owner) => owner.AddBurst("Splinters",
        Debris(WoodLight, 12, 0.16f, 5).Ahead(70), Puffs(Sand.WithAlpha(0.5f), 3, 0.6f, 2, 0.5f));

    /// <summary>
    /// Neither layer uses Ahead, so +Z does not steer the shards; they scatter through a cone of
    /// 100 instead.
    /// </summary>
    public static ParticleEmitter GlassShards(SceneObject owner) => owner.AddBurst("Glass shards",
        Debris(Glass.Tone(1.2f), 20, 0.15f, 5) with { Cone = 100 }, Sparks(White, 8, 5));

    public static ParticleEmitter SnowImpact(SceneObject owner) => owner.AddBurst("Snow",
        Debris(Snow, 14, 0.12f, 4).Ahead(80), Puffs(Snow.WithAlpha(0.8f), 6, 0.6f, 2.5f, 0.6f));

    /// <summary>A round or a case that is thrown out.</summary>
    public static ParticleEmitter Ejected(SceneObject owner, Model round) => owner.AddLayers("Casing",
        Debris(Color.White, 1, 1, 0).Ahead(15) with
        {
            Mesh = round.Mesh, Size = FrontEnd.Current.Fittings.Enlarged(2.2f), Speed = (2, 3.2f), Life = 2, FloorBelow = 1.25f,
        });
}
