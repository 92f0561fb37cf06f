/*
 * Builds particle effects for bodies out of the layer recipes in EffectLayers. Each call hangs a
 * new child on the owner and returns the first layer's emitter, which stands for the whole effect,
 * so calling again stacks a second copy. Layers that go through Endless start by themselves; the
 * others have to be played. AddBurst multiplies sizes and speeds by the front end's EffectScale,
 * while AddLayers leaves them as written.
 */
using static Verdane.Content.Models.EffectLayers;
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>What happens to the living and the dead. Ailments last until stopped; the rest play once.</summary>
public static class BodyEffects
{
    /// <summary>
    /// Shared by dying and bleeding so that the two match. Droplets and Puffs pass it through
    /// Shades, which spreads particles between Tone(0.8) and Tone(1.1) of it.
    /// </summary>
    private static readonly Color Gore = Blood.Tone(1.35f);

    /// <summary>Goes at the chest.</summary>
    public static ParticleEmitter BloodDeath(SceneObject owner) => owner.AddBurst("Death",
        Droplets(Gore, 30, 0.22f, 6) with { Cone = 95, FloorBelow = 1, Life = (0.9f, 1.6f) },
        Puffs(Gore.WithAlpha(0.8f), 9, 1.1f, 4, 0.6f) with { Cone = 180 },
        Debris(Bone, 4, 0.14f, 5));

    /// <summary>Goes at the chest.</summary>
    public static ParticleEmitter Bleeding(SceneObject owner) =>
        owner.AddBurst("Bleeding", Droplets(Gore, 0, 0.11f, 2.4f).Endless(16).Over(0.2f, 0.25f) with { FloorBelow = 1 });

    /// <summary>Goes at the chest.</summary>
    public static ParticleEmitter Poisoned(SceneObject owner) => owner.AddLayers("Poisoned",
        Plume(Toxic.WithAlpha(0.35f), 0.7f, 7, 1.2f).Over(0.3f, 0.4f), Bubbles(Toxic).Endless(8).Over(0.4f, 0.4f));

    /// <summary>
    /// The droplets come first because only the first layer is drawn between 60 and 180 away; the
    /// puffs and the hoop stop at 60.
    /// </summary>
    public static ParticleEmitter AcidSplash(SceneObject owner) => owner.AddLayers("Acid splash",
        Droplets(Toxic, 24, 0.2f, 6), Puffs(Toxic.WithAlpha(0.5f), 8, 1.3f, 4, 1), Hoop(Toxic, 3.5f, 0.5f));

    /// <summary>Lasts until stopped.</summary>
    public static ParticleEmitter AcidPool(SceneObject owner, float radius = 1.2f) => owner.AddLayers("Acid pool",
        Bubbles(Toxic).Endless(14).Over(radius), Plume(Toxic.WithAlpha(0.3f), 1.2f, 7, 1.6f).Over(radius)).Lighting(Toxic, 4, 0.8f);

    /// <summary>
    /// The finite Duration in Aura makes this wait to be played: 8 motes at once, then 30 a second
    /// for 0.5 s, about 23 in all.
    /// </summary>
    public static ParticleEmitter Heal(SceneObject owner) => Aura(owner, Color.Hex(0x62F08A));

    public static ParticleEmitter Consume(SceneObject owner) => Aura(owner, Lamplight);

    /// <summary>A ring and rising lights, from the feet.</summary>
    public static ParticleEmitter Aura(SceneObject owner, Color color) => owner.AddLayers("Aura",
        Motes(color, 8, 0.16f).Over(0.6f, 0.3f) with { Rate = 30, Duration = 0.5f, FollowsEmitter = true },
        Hoop(color, 2.2f, 0.8f) with { Speed = 3, Drag = 1.5f, FollowsEmitter = true });

    /// <summary>Goes at the feet.</summary>
    public static ParticleEmitter LevelUp(SceneObject owner) => owner.AddBurst("Level up",
        Sparks(Gold, 14, 9)
            .Over(0.8f) with { Cone = 0, Gravity = 0, Rate = 60, Duration = 0.7f, StreakTime = 0.16f, FollowsEmitter = true },
        Hoop(Gold, 5, 0.8f) with { Rate = 3, Duration = 0.7f },
        Motes(Gold, 36, 0.18f) with { Cone = 65, Speed = (3, 7), Drag = 2.5f },
        Afterglow(Gold, 4, 0.5f)).Lighting(Gold, 8, 2, height: 1.5f);

    /// <summary>The earth breaking as something climbs out of it.</summary>
    public static ParticleEmitter RisingDirt(SceneObject owner) => owner.AddLayers("Rising dirt",
        Debris(Mud, 14, 0.24f, 5).Over(0.5f) with { Rate = 26, Duration = 1.3f, Cone = 35, FloorBelow = 0 },
        Puffs(Dirt.WithAlpha(0.6f), 6, 1.2f, 2.5f, 1.1f).Over(0.5f) with { Rate = 8, Duration = 1.3f });

    /// <summary>
    /// The count of 0 means that nothing appears until the caller adds a rate with Endless.
    /// </summary>
    private static ParticleStyle Bubbles(Color color) =>
        Motes(color, 0, 0.24f) with { Material = ParticleMaterials.Ring, Speed = (0.3f, 0.9f) };
}
