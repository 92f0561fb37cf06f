/*
 * Plays each particle effect on a lawn up to a chosen moment and photographs it, with a last
 * picture of the decals. Draw goes through day and night, and for each that is wanted Play builds,
 * steps and shoots one effect after another. Play and Decals both end in ShootAndClear, so every
 * picture has the same camera and starts from a stage without the previous owner.
 */
namespace Verdane.Gallery;

/// <summary>Every effect in mid-play, from above as in the game, by day and by night.</summary>
internal sealed class EffectsSheet : ISheet
{
    private static readonly Model Lawn = new("Lawn", m => m.Tile(80, 80, Palette.Grass));

    /// <summary>
    /// Height is where the owner stands above the lawn, and Seconds is how long the effect runs
    /// before its picture: a muzzle flash is caught almost at once, wisps of fog after four
    /// seconds. Lambdas stand where a method takes more than the owner.
    /// </summary>
    private static readonly (Func<SceneObject, ParticleEmitter> Add, float Height, float Seconds)[] Shown =
    [
        (owner => ShotEffects.MuzzleFlash(owner), 1.3f, 0.02f), (ShotEffects.Casing, 1.3f, 0.2f),
        (ShotEffects.BloodHit, 1, 0.15f), (ShotEffects.DustImpact, 0.5f, 0.15f), (ShotEffects.SparkImpact, 1, 0.1f),
        (ShotEffects.Splinters, 1, 0.2f), (ShotEffects.GlassShards, 1, 0.2f), (ShotEffects.SnowImpact, 1, 0.2f),
        (owner => FireEffects.Blaze(owner, 2), 0, 2), (FireEffects.Campfire, 0, 2),
        (FireEffects.Burning, 1, 2), (owner => FireEffects.Smoke(owner), 0, 3), (FireEffects.Frying, 0.5f, 2),
        (FireEffects.GrenadeExplosion, 0, 0.15f), (FireEffects.MineExplosion, 0, 0.3f), (FireEffects.BarrelExplosion, 0, 0.5f),
        (FireEffects.MolotovExplosion, 0, 0.3f), (BodyEffects.BloodDeath, 1, 0.25f), (BodyEffects.Bleeding, 1, 1),
        (BodyEffects.Poisoned, 1, 2), (BodyEffects.AcidSplash, 0, 0.25f), (owner => BodyEffects.AcidPool(owner), 0, 2),
        (BodyEffects.Heal, 0, 0.4f), (BodyEffects.LevelUp, 0, 0.45f), (BodyEffects.RisingDirt, 0, 0.7f), (WorldEffects.DropPuff, 0, 0.2f),
        (owner => WorldEffects.LootGlow(owner, Palette.Orange), 0, 2), (owner => WorldEffects.WaterSplash(owner), 0, 0.3f),
        (WorldEffects.GasLeak, 1, 2), (WorldEffects.ShortCircuit, 1, 1), (WorldEffects.Rain, 0, 2),
        (owner => WorldEffects.FogWisps(owner), 0, 4),
    ];

    public string Name => "effects";

    public void Draw(Studio studio)
    {
        new SceneObject("Lawn").Add(Lawn);
        foreach (var time in new[] { "day", "night" }.Where(studio.Wants))
        {
            studio.SetNight(time == "night");
            // Nothing plays yet here, as the sequence is lazy. It runs when Save spreads it below,
            // still within this pass, so the effects are lit for the time just set.
            var pictures = Shown.Select(effect => Play(studio, effect.Add, effect.Height, effect.Seconds)).Append(Decals(studio));
            studio.Save($"effects-{time}", [.. pictures], columns: 6, shrink: 4);
        }
    }

    private static Texture Play(Studio studio, Func<SceneObject, ParticleEmitter> add, float height, float seconds)
    {
        var owner = new SceneObject("Effect").Turned(90);
        owner.Transform.Position = new Vector3(0, height, 0);
        add(owner).Play();
        // Steps the whole host at 60 frames a second. A part of a frame counts as a full one: 0.02
        // seconds is 1.2 frames, so two steps are run.
        for (var frame = 0; frame < seconds * 60; frame++)
            studio.Host.Step(1 / 60f);
        return ShootAndClear(studio, owner);
    }

    private static Texture Decals(Studio studio)
    {
        var owner = new SceneObject("Decals");
        Material[] stains = [DecalMaterials.BulletHole, DecalMaterials.BloodSplat, DecalMaterials.Scorch, DecalMaterials.Slash];
        foreach (var (index, stain) in stains.Index())
        {
            // Pitched by -90 degrees so that the mark lies on the lawn instead of standing
            // upright.
            var place = owner.Child(stain.Name).Turned(0, pitch: -90);
            // Centres the four marks on the origin at -3.6, -1.2, 1.2 and 3.6. They are 2.2 m
            // wide, which leaves 0.2 m between them; a fifth stain would need another offset.
            place.Transform.Position = new Vector3(index * 2.4f - 3.6f, 0, 0);
            place.Add(new SurfaceMark { Material = stain, Size = new(2.2f, 2.2f, 0.5f) });
        }

        return ShootAndClear(studio, owner);
    }

    private static Texture ShootAndClear(Studio studio, SceneObject owner)
    {
        var picture = studio.Shoot(new Vector3(0, 14, -9), new Vector3(0, 0.8f, 0), fieldOfView: 22);
        owner.DestroyNow();
        return picture;
    }
}
