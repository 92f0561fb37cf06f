namespace Verdane.Game.Foundation;

/// <summary>How one sound is played. It is passed by value, so that no play changes what others share.</summary>
public record struct AudioData()
{
    public SoundClip? AudioClip { get; set; }

    /// <summary>Null plays it among the ordinary sounds.</summary>
    public MixerBus? MixerGroup { get; init; }

    public bool Loop { get; init; }

    public int Priority { get; init; } = 128;

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>From flat (0) to fully positional (1).</summary>
    public float SpatialBlend { get; init; } = 1;

    public float DopplerLevel { get; init; }

    public float Spread { get; init; }

    public SoundFalloff VolumeRolloff { get; init; }

    public float MinDistance { get; init; } = 8;

    public float MaxDistance { get; init; } = 60;

    public Curve? CustomVolumeCurve { get; init; }
}
