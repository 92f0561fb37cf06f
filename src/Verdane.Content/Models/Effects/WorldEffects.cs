/*
 * Attaches particle effects for loot, liquids, gas, electricity and weather to a scene object and
 * returns the emitter that runs them. Each method takes preset layers such as Sparks, Puffs and
 * Hoop, chains Endless, Over or Ahead onto them, and then overrides single properties in a with
 * expression. The with comes last, so its values win over the preset's.
 */
using static Verdane.Content.Models.EffectLayers;
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Loot, water and weather. Puffs and splashes play once; the rest last from when they are enabled until stopped.</summary>
public static class WorldEffects
{
    public static ParticleEmitter DropPuff(SceneObject owner) => owner.AddLayers("Drop puff",
        Puffs(Sand.WithAlpha(0.65f), 9, 0.6f, 3, 0.6f) with { Cone = 90 }, Hoop(Cream.WithAlpha(0.5f), 1.6f, 0.4f));

    /// <summary>A halo and a shaft of light in the colour of an item's rarity.</summary>
    public static ParticleEmitter LootGlow(SceneObject owner, Color rarity) => owner.AddBurst("Loot glow",
        Hoop(rarity, 1.6f, 1.6f).Endless(2) with { Burst = 1, FollowsEmitter = true },
        Motes(rarity, 0, 0.09f).Endless(5).Over(0.3f) with { Cone = 0 },
        Sparks(rarity, 0, 1.3f).Endless(5) with
        {
            Material = ParticleMaterials.Glow, Colors = new((0, rarity)), Size = 0.16f, Life = 1, Cone = 0, Gravity = 0, Drag = 0,
            StreakTime = 1.2f, FollowsEmitter = true,
        });

    /// <summary>
    /// The scale multiplies sizes and speeds but not counts, lifetimes or the hoop's rate. At scale
    /// 2 the drops measure 0.1 to 0.2 and start at 12, but there are still 24 of them.
    /// </summary>
    public static ParticleEmitter WaterSplash(SceneObject owner, float scale = 1) => owner.AddLayers("Splash",
        Sparks(Glass, 24, 6 * scale) with { Cone = 28, Size = (0.05f * scale, 0.1f * scale), Life = (0.4f, 0.8f) },
        Puffs(Snow.WithAlpha(0.6f), 5, 0.7f * scale, 2, 0.5f),
        Hoop(Snow, 2.4f * scale, 1) with { Rate = 4, Duration = 0.55f });

    public static ParticleEmitter Ripples(SceneObject owner) =>
        owner.AddLayers("Ripples", Hoop(Snow.WithAlpha(0.6f), 1.6f, 1.6f).Endless(1.5f));

    /// <summary>A jet along +Z.</summary>
    public static ParticleEmitter GasLeak(SceneObject owner) => owner.AddLayers("Gas leak",
        Puffs(Toxic.Mix(White, 0.4f).WithAlpha(0.75f), 0, 0.9f, 8, 1).Endless(45).Ahead(9));

    /// <summary>A stream poured along +Z.</summary>
    public static ParticleEmitter Pouring(SceneObject owner, Color liquid) => owner.AddLayers("Pouring",
        Sparks(liquid, 0, 0).Endless(60).Ahead(5) with { Speed = 1.4f, Life = 0.5f });

    /// <summary>
    /// Lighting is called on the finished emitter, so one light serves both the flashes and the
    /// sparks.
    /// </summary>
    public static ParticleEmitter ShortCircuit(SceneObject owner) => owner.AddLayers("Short circuit",
        Flash(Electric, 1.4f, 0.09f).Endless(6), Sparks(Electric, 0, 6).Endless(36)).Lighting(Electric, 5, 1.5f);

    /// <summary>Goes on the ground under the middle of the view.</summary>
    public static ParticleEmitter Rain(SceneObject owner)
    {
        // With no gravity or drag, a drop keeps its 18 to 22 m/s and falls 10.8 to 13.2 m in its
        // 0.6 s, enough to cover the 10 m to the ground. At 1500 a second about 900 are alive at
        // once, under the capacity of 1000, so a higher rate or a longer life needs more capacity.
        var drops = Sparks(Glass, 0, 0).Endless(1500).Over(15, 2) with
        {
            Colors = new((0, Glass.WithAlpha(0.6f))), Direction = new(0.12f, -1, 0.06f), Cone = 1, Speed = (18, 22), Gravity = 0, Drag = 0,
            Life = 0.6f, Size = 0.02f, WidestSight = 0.3f, Capacity = 1000, ColorOverLife = new(), StaysOutdoors = true,
        };
        var rain = owner.AddLayers("Rain", drops);
        rain.Transform.LocalPosition = new Vector3(0, 10, 0);
        // The splashes hang from the raised rain object, so they go down by the same 10 m to lie
        // at the owner's height. Change both offsets together.
        rain.Object.AddLayers("Splashes", Hoop(Glass.WithAlpha(0.4f), 0.5f, 0.4f).Endless(320).Over(14) with { StaysOutdoors = true })
            .Transform.LocalPosition = new Vector3(0, -10, 0);
        return rain;
    }

    /// <summary>
    /// The burst of 8 fills the area at once, which the slow rate of 2 would take seconds to do.
    /// </summary>
    public static ParticleEmitter FogWisps(SceneObject owner) => owner.AddLayers("Fog wisps",
        Puffs(Snow.WithAlpha(0.07f), 0, 9, 0.7f, 9).Endless(2).Over(16) with
        {
            Form = ParticleForm.Level, Burst = 8, Direction = new(1, 0.35f, 0.6f), Cone = 12, Drag = 0, Gravity = 0,
        });
}
