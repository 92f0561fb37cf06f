namespace Verdane.Game.World;

/// <summary>The particles and the sound of one weather.</summary>
public sealed class WeatherEffectData
{
    public WeatherType WeatherType { get; init; }

    public required ParticleEmitter ParticleSystem { get; init; }

    public required MusicFader MusicFader { get; init; }

    /// <summary>Seconds into a fade in at which the sound starts.</summary>
    public float SoundStartTime { get; init; }

    /// <summary>Seconds into a fade out at which the sound starts to die away.</summary>
    public float SoundEndTime { get; init; }

    /// <summary>Particles a second when faded out and when faded in.</summary>
    public MinMax<float> RateOverTimeRange { get; init; }

    public float RateOverTimeTransitionDuration { get; init; }
}
