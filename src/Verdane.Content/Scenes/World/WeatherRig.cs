/*
 * Builds the weather under one scene object: a follower, the effects that take the scene's
 * WorldCycle, and a table with one fog distance for each quality level. Add has Effect pair each
 * emitter with a looping sound and its fader, and has FogAt fill the table.
 */
namespace Verdane.Content.Scenes;

/// <summary>The rain and the fog that follow the player about, and the fog's reach at each quality level.</summary>
internal static class WeatherRig
{
    private const float FadeSeconds = 8;

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Weather");
        root.Add(new WeatherFollower());
        root.Add(new WeatherEffects
        {
            worldCycle = scene.Find<WorldCycle>(),
            effectsData =
            [
                Effect(root, WeatherType.Rain, WorldEffects.Rain(root), AmbientSounds.Rain),
                Effect(root, WeatherType.Fog, WorldEffects.FogWisps(root), AmbientSounds.Fog),
            ],
        });
        root.Add(new FogSetByQuality
        {
            setedValues = [.. Enum.GetValues<QualityLevel>().Select(FogAt)],
        });
    }

    /// <summary>
    /// The last distance grows by 40 with each step of the enum's value: 180 at 0, 260 at 2.
    /// </summary>
    private static FogSetByQuality.FogDistance FogAt(QualityLevel quality) => new(quality, FogFalloff.Linear, 40, 180 + 40 * (int)quality);

    private static WeatherEffectData Effect(SceneObject root, WeatherType weather, ParticleEmitter particles, SoundClip sound)
    {
        var source = root.Child($"{weather} sound").Add(new SoundSource { Clip = sound, Bus = GameAudio.Outdoors, Loop = true });
        // The rate range tops out at the style's own rate, so a denser style gives heavier weather
        // at its peak. The rate's transition takes 8 seconds, the sound's fade 4.
        return new WeatherEffectData
        {
            WeatherType = weather,
            ParticleSystem = particles.StartingByItself(false),
            MusicFader = source.Object.Add(new MusicFader { musicToFade = source, musicFadingTime = FadeSeconds / 2 }),
            SoundStartTime = 1,
            SoundEndTime = 3,
            RateOverTimeRange = (0, particles.Style.Rate),
            RateOverTimeTransitionDuration = FadeSeconds,
        };
    }
}
