/*
 * Mixes fires, smoke and explosions from the styles in EffectLayers. Blaze and Blast are the
 * shared recipes: the first scales with a radius, the second with a factor, and the named fires
 * and explosions feed them numbers. The order of layers matters, since the first one is what the
 * caller gets back, what is still drawn beyond 60, and what Lighting and Scorching listen to.
 * Endless sets Burst to 0 and Duration to infinity, so any override of those has to come after it.
 */
using static Verdane.Content.Models.EffectLayers;
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Flames, smoke and blasts, rising along +Y. Blasts play once; the rest burn from when they are enabled until stopped.</summary>
public static class FireEffects
{
    /// <summary>How long blasts and fire bombs can be seen on the ground.</summary>
    public const float ScorchedSeconds = 9;

    /// <summary>
    /// Shorter than ScorchedSeconds on purpose of order: the last smoke is gone by 4.3 + 2 = 6.3 s,
    /// before the stain starts to fade at 9 - 2 = 7 s.
    /// </summary>
    private const float BurningSeconds = 4.3f;

    /// <summary>
    /// A dark base that the solid smoke tones up by 2 to 2.6; Hearth takes it as it is, at an alpha
    /// of 0.1.
    /// </summary>
    private static readonly Color Soot = Color.Hex(0x3A3634);

    /// <summary>A fire over a round patch of ground.</summary>
    public static ParticleEmitter Blaze(SceneObject owner, float radius = 0.5f) => owner.AddLayers("Fire",
        Flames(MathF.Min(0.3f + radius * 0.6f, 1.1f)).Endless(18 + radius * 30).Over(radius),
        Beds(0.4f + radius * 0.5f).Endless(14 + radius * 30).Over(radius),
        Afterglow(Fire.WithAlpha(0.25f), radius * 5, 0.5f).Endless(5),
        Motes(Fire, 0, 0.06f).Endless(5 + radius * 6).Over(radius) with { Speed = (1.5f, 3) },
        Column(Soot.Tone(2.4f), 0.25f + radius * 0.5f, 4.5f, 1.8f).Over(radius * 0.6f)).Lighting(Firelight, 8 + radius * 2, 2, height: 1);

    /// <summary>
    /// At this radius the flames get size 0.3 + 0.28 * 0.6 = 0.468 and a rate of 26.4. Blaze's cap
    /// of 1.1 is only reached from a radius of about 1.33.
    /// </summary>
    public static ParticleEmitter Campfire(SceneObject owner) => Blaze(owner, 0.28f);

    /// <summary>A campfire of finer flames, for a camera at arm's length.</summary>
    public static ParticleEmitter Hearth(SceneObject owner) => owner.AddLayers("Fire",
        Flames(0.32f).Endless(60).Over(0.15f) with { Life = (0.35f, 0.75f), Speed = (0.15f, 0.5f), Cone = 7, Gravity = -0.5f },
        Flash(Fire.WithAlpha(0.14f), 1.5f, 0.5f).Endless(7) with { Speed = 0.7f, Cone = 10 },
        Motes(Fire, 0, 0.02f).Endless(12).Over(0.2f) with { Life = (1, 2.2f), Speed = (0.5f, 1.2f), Cone = 22 },
        Plume(Soot.WithAlpha(0.1f), 0.7f, 3, 2.6f).Over(0.15f)).Lighting(Firelight, 8, 2, height: 1);

    /// <summary>The flame of a lighter.</summary>
    public static ParticleEmitter Candle(SceneObject owner) => owner.AddLayers("Candle",
        Flames(0.03f).Endless(40) with { Life = (0.12f, 0.25f), Speed = (0.05f, 0.16f), Cone = 4, Gravity = -0.2f })
        .Lighting(Firelight, 2.5f, 1);

    /// <summary>
    /// The flames are tiny but the light reaches 14, further than a campfire's 8.56, and sits 0.1
    /// above the object instead of the usual 0.6.
    /// </summary>
    public static ParticleEmitter TorchFlame(SceneObject owner) => owner.AddLayers("Torch",
        Flames(0.14f).Endless(50).Over(0.04f) with { Life = (0.2f, 0.45f), Speed = (0.1f, 0.4f), Cone = 8, Gravity = -0.5f },
        Motes(Fire, 0, 0.01f).Endless(5)).Lighting(Firelight, 14, 3.5f, height: 0.1f);

    /// <summary>
    /// Sparks fly at most 0.9 * 0.25 = 0.225 from the flint. It uses AddLayers, so EffectScale does
    /// not enlarge them.
    /// </summary>
    public static ParticleEmitter Flint(SceneObject owner) =>
        owner.AddLayers("Flint", Sparks(Yellow, 9, 0.9f) with { Size = (0.002f, 0.004f), Life = (0.1f, 0.25f) });

    /// <summary>Flames over a body; put it at the chest.</summary>
    public static ParticleEmitter Burning(SceneObject owner) => owner.AddLayers("Burning",
        Flames(0.46f).Endless(36).Over(0.35f, 0.6f), Column(Soot.Tone(2), 0.45f, 4, 1.4f)).Lighting(Firelight, 5, 1.4f);

    /// <summary>
    /// At the default size, clouds are 0.56 to 1.12 across and start within 0.21 of the middle;
    /// about 11 are alive at a time.
    /// </summary>
    public static ParticleEmitter Smoke(SceneObject owner, float size = 1.4f) =>
        owner.AddLayers("Smoke", Column(Soot.Tone(2.2f), size * 0.8f, 4.5f, 3.2f).Over(size * 0.15f));

    /// <summary>The size of drops of fat that spit from a pan, in metres.</summary>
    private static Spread Drops => (0.006f * FrontEnd.Current.Fittings.Enlarged(5), 0.011f * FrontEnd.Current.Fittings.Enlarged(5));

    /// <summary>
    /// Drops is read here, when the effect is built, so a later change of the enlargement does not
    /// reach an emitter that already exists.
    /// </summary>
    public static ParticleEmitter Frying(SceneObject owner) => owner.AddLayers("Frying",
        Plume(White.WithAlpha(0.35f), 0.35f, 7, 1), Sparks(Straw, 0, 2.2f).Endless(14) with { Cone = 40, Size = Drops });

    /// <summary>
    /// The blast at scale 1, which the others are measured against: a light range of 18 and a stain
    /// 4.5 across.
    /// </summary>
    public static ParticleEmitter GrenadeExplosion(SceneObject owner) => Blast(owner, 1, Debris(Mud, 24, 0.25f, 12));

    /// <summary>
    /// The narrow cone of 22, against the usual 60, throws the dirt up in a column. Blast overrides
    /// only the debris's floor and life, so the cone survives.
    /// </summary>
    public static ParticleEmitter MineExplosion(SceneObject owner) => Blast(owner, 0.8f, Debris(Dirt, 40, 0.3f, 14) with { Cone = 22 });

    /// <summary>
    /// The scale does not reach the debris, so its size is set here: 0.5 gives pieces of 0.35 to
    /// 0.65.
    /// </summary>
    public static ParticleEmitter BarrelExplosion(SceneObject owner) => Blast(owner, 1.35f, Debris(Red, 16, 0.5f, 13));

    /// <summary>The bottle bursting, and the pool that burns on for a while.</summary>
    public static ParticleEmitter MolotovExplosion(SceneObject owner)
    {
        // A child of its own can be moved and tilted to fit the ground without disturbing the
        // owner.
        var ground = owner.Child("Ground");
        // Looks from 0.5 above the owner to 4.5 below it. With no scenery in that span, the fire
        // stays where the owner is.
        ground.Add(new LiesOnGround());
        // The first four layers burn for BurningSeconds and the last three go off once. The beds
        // lead because they last: the light follows them until the final ones die, at about 4.3 +
        // 0.8 = 5.1 s.
        return ground.AddLayers("Molotov burst",
            Beds(1.2f).Endless(130).Over(2.3f) with { Burst = 40, Duration = BurningSeconds },
            Flames(0.75f).Endless(50).Over(2) with { Burst = 10, Duration = BurningSeconds },
            Afterglow(Fire.WithAlpha(0.14f), 7, 0.5f).Endless(5) with { Burst = 2, Duration = BurningSeconds },
            Column(Soot.Tone(2), 0.9f, 4, 2).Over(1.6f) with { Duration = BurningSeconds },
            Flames(0.7f, 24) with { Cone = 80, Speed = (3, 9), Drag = 3.5f },
            Debris(Green, 12, 0.14f, 6), Sparks(Fire, 20, 9)).Lighting(Firelight, 12, 3, height: 1.2f).Scorching(6.5f, ScorchedSeconds);
    }

    /// <summary>
    /// Scale changes sizes and speeds but not counts or lives, so a larger blast is no longer and
    /// no denser. Once the fireballs stop being emitted, the light weakens with their number: 9 of
    /// 18 left gives half strength.
    /// </summary>
    private static ParticleEmitter Blast(SceneObject owner, float scale, ParticleStyle debris) => owner.AddLayers("Explosion",
        Fireballs(18, 2 * scale, 13 * scale), Flash(White, 9 * scale, 0.09f), Afterglow(Fire, 8 * scale, 0.28f),
        Flames(1.2f * scale, 16) with { Cone = 85, Speed = (6 * scale, 15 * scale), Drag = 7, Life = (0.25f, 0.5f) },
        Billows(Soot.Tone(2.6f), 18, 2.3f * scale, 11 * scale, 2.2f),
        Hoop(Cream.WithAlpha(0.6f), 11 * scale, 0.45f),
        Sparks(Yellow, 36, 22 * scale) with { Size = (0.05f, 0.09f) },
        debris with { FloorBelow = 0, Life = (1, 1.8f) })
        .Lighting(Firelight, 18 * scale, 5, height: 2).Scorching(4.5f * scale, ScorchedSeconds);
}
