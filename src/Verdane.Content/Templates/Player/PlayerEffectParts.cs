/*
 * Hangs two effects under the walker's "Effects" child, one for a new level and one for a kit,
 * each on a holder that starts inactive. Each effect has a ToRun event, wired here to its
 * particles and to its sound or light. The spiral mesh and its material are static, so they are
 * built once and shared by all players.
 */
namespace Verdane.Content.Templates;

/// <summary>The effects that every peer runs on a player: a new level, and a kit taken.</summary>
internal static class PlayerEffectParts
{
    private const int Segments = 48;

    private static readonly Color Gold = new(1, 0.82f, 0.35f);
    private static readonly Mesh Spiral = BuildSpiral();

    /// <summary>
    /// Must stay below Gold, because static fields are initialised in the order in which they are
    /// written. The glint is strongest at 0.3 along the texture and fades to both sides; repeating
    /// lets it come round again as the texture is shifted.
    /// </summary>
    private static readonly Material SpiralLight =
        Light(Texture.Paint(4, 64, uv => Gold.WithAlpha(Scalar.Smooth(0.3f, 0, Math.Abs(uv.Y - 0.3f))), repeats: true));

    public static void Add(SceneObject root)
    {
        var effects = root.Child("Effects");
        effects.Add(new EffectsCollector());
        AddLevelUp(effects.Child("LevelUp").At(0, 0.1f, 0).Inactive());

        var kit = effects.Child("Consumable").Inactive();
        var taken = kit.Add(new EffectBase { type = EffectTag.Consumable, timeToDisable = 2.5f });
        taken.ToRun.Wire(BodyEffects.Heal(kit).Play);
        taken.ToRun.Wire(kit.Add(Chime(NoticeSounds.Heal)).Play);
    }

    private static void AddLevelUp(SceneObject holder)
    {
        // The two pitches cancel out: the glow is tipped by -90 degrees, and its child's 90 turns
        // the sparks back upright. Changing one without the other tilts the sparks.
        var glow = holder.Child("Glow").Turned(0, pitch: -90);
        var sparks = BodyEffects.LevelUp(glow.Child("Sparks").Turned(0, pitch: 90));

        // Close to the eyes it would hide what they look at, and glare.
        var scale = FrontEnd.Current.Fittings.EffectScale;
        // Only the height is scaled, so the ribbon still goes round the body at the same distance.
        // Unscaled it reaches 2.3 + 0.12 = 2.42 high; a scale of 0.5 gives 1.21, and the tint is
        // toned by the same factor.
        var spiral = holder.Child("Spiral").Scaled(new Vector3(1, scale, 1));
        var effect = holder.Add(new LevelUpEffect
        {
            type = EffectTag.LevelUp,
            minQualityLvl = 1,
            timeToDisable = 3.5f,
            spiralRenderer = spiral.Add(new MeshVisual(Spiral, SpiralLight) { CastsShadows = false, Tint = Color.White.Tone(scale) }),
            effectLight = holder.Child("Light").At(0, 2.4f, 0).Add(new PointLight { Color = Gold, Range = 7, Intensity = 0 }),
            audioSource = holder.Add(Chime(NoticeSounds.LevelUp)),
            groundGlow = glow.Transform,
            fadeValueStart = 2.5f,
        });
        // The sparks are wired to both events, since the lower quality has its own event and gives
        // up only the light.
        effect.ToRun.Wire(sparks.Play);
        effect.ToRun.Wire(effect.StartLevelUpEffectWithLight);
        effect.OnLowerQuality.Wire(sparks.Play);
        effect.OnLowerQuality.Wire(effect.StartLevelUpEffectWithoutLight);
    }

    private static SoundSource Chime(SoundClip clip) => new() { Clip = clip, Positional = 0.6f, NearDistance = 8, FarDistance = 40 };

    private static Material Light(Texture texture) =>
        new() { Name = "Level-up spiral", Texture = texture, Blend = BlendMode.Additive, IsLit = false, IsDoubleSided = true };

    /// <summary>A ribbon wound three times round the player. The texture runs along it, so shifting it sends a glint upwards.</summary>
    private static Mesh BuildSpiral()
    {
        // Each step along the ribbon has two corners, and integer division gives both the same
        // Along. Corners 48 and 49 give 24 / 48 = 0.5, which is 540 degrees round and 1.15 up,
        // with Edge 0 and 1. The 48 segments need 49 such pairs, as each segment borrows the pair
        // of the next: the last one uses corners 94 to 97.
        var corners = Enumerable.Range(0, (Segments + 1) * 2).Select(i => (Along: i / 2 / (float)Segments, Edge: i % 2)).ToArray();
        return new Mesh
        {
            Positions = [.. corners.Select(corner =>
                Quaternion.FromYaw(corner.Along * 1080)
                * new Vector3(0, corner.Along * 2.3f + corner.Edge * 0.12f, 0.7f + corner.Edge * 0.14f))],
            Uvs = [.. corners.Select(corner => new Vector2(corner.Edge, corner.Along))],
            Indices = [.. Enumerable.Range(0, Segments).SelectMany(
                i => (int[])[2 * i, 2 * i + 1, 2 * i + 2, 2 * i + 2, 2 * i + 1, 2 * i + 3])],
        };
    }
}
