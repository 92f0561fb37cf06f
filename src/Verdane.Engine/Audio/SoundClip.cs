using System.Runtime.InteropServices;

namespace Verdane.Engine.Audio;

/// <summary>A sound whose length is known at once, and whose samples are made only when somebody is about to hear them.</summary>
/// <param name="make">Gives <see cref="Frames"/> frames in [-1, 1], channels interleaved. Runs off the main thread.</param>
public sealed class SoundClip(string name, float seconds, Func<SoundClip, float[]> make)
{
    private Task<short[]>? making;

    public string Name { get; } = name;

    /// <summary>In seconds.</summary>
    public float Length { get; } = seconds;

    public int Frames { get; } = Math.Max(1, (int)MathF.Round(seconds * Speakers.SampleRate));

    public bool IsStereo { get; init; }

    /// <summary>Set on a clip that is slow to make, to keep it in the disk cache. Must change whenever the sound does.</summary>
    public string? CacheKey { get; init; }

    public int Channels => IsStereo ? 2 : 1;

    /// <summary>Null until they have been made.</summary>
    internal short[]? ReadySamples => making is { IsCompletedSuccessfully: true } made ? made.Result : null;

    /// <summary>Starts making the samples in the background, unless there are no speakers to play them on.</summary>
    public void Prepare()
    {
        if (Speakers.IsConnected)
            making ??= Task.Run(MakeOrReport);
    }

    /// <summary>Frees the samples. Whatever is playing them plays on, and they are made again when needed.</summary>
    public void Unload() => making = null;

    /// <summary>The samples as 16-bit values, waiting for them if need be.</summary>
    public ReadOnlySpan<short> Samples() => (making ??= Task.FromResult(Load())).Result;

    public override string ToString() => Name;

    private short[] MakeOrReport()
    {
        try
        {
            return Load();
        }
        catch (Exception exception)
        {
            Log.Exception(new InvalidOperationException($"The sound '{Name}' could not be made.", exception));
            return new short[Frames * Channels];
        }
    }

    private short[] Load()
    {
        if (CacheKey is null)
            return Make();

        var inputs = $"{CacheKey} {Frames} {Channels}";
        var bytes = DiskCache.GetOrCreate($"sound-{Name}", inputs, () => [.. MemoryMarshal.AsBytes(Make().AsSpan())]);
        return MemoryMarshal.Cast<byte, short>(bytes).ToArray();
    }

    private short[] Make()
    {
        var made = make(this);
        var samples = new short[Frames * Channels];
        for (var index = 0; index < samples.Length; index++)
            samples[index] = (short)MathF.Round(Scalar.Clamp(made[index], -1f, 1f) * short.MaxValue);

        return samples;
    }
}
