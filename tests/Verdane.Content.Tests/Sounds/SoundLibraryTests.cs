/*
 * Renders the library's sound clips and some spoken lines, and checks the samples for faults.
 * Library is gathered by reflection from the public static properties of the sound classes, with
 * ClipsIn unpacking arrays and voices. FaultOf judges one clip and returns a message, or null if
 * it finds nothing. Peak and Between serve the measurements.
 */
using System.Reflection;

namespace Verdane.Content.Tests;

public class SoundLibraryTests : EngineTest
{
    private static readonly SoundClip[] Library =
    [
        .. typeof(FirearmSounds).Assembly.GetExportedTypes()
            .Where(type => type.Namespace == typeof(FirearmSounds).Namespace)
            .SelectMany(type => type.GetProperties(BindingFlags.Public | BindingFlags.Static))
            .SelectMany(property => ClipsIn(property.GetValue(null)))
            .Distinct(),
    ];

    [Fact]
    public void EveryClipIsAudibleUnclippedAndWithoutAClickAtItsEnds()
    {
        // Names seed the synthesiser and key the cache.
        Assert.Equal(Library.Length, Library.DistinctBy(clip => clip.Name).Count());
        // The list holds each clip once, so no two threads work on the same one. OfType drops the
        // nulls of clips without a fault.
        var faults = Library.AsParallel().Select(FaultOf).OfType<string>().ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData("Did you come by boat? Nobody does, these days.")]
    [InlineData("¡<color=red>Cuidado</color>, {0}! Aquí están.")]
    [InlineData("Привет, 42")]
    public void SpeechIsHeardDuringItsLinesAndNotBetweenThem(string line)
    {
        var (clip, timings) = Speech.Say(120, line, "...", line);
        Assert.Null(FaultOf(clip));
        // FaultOf has unloaded the clip by now, so Samples must be able to deliver it again. The
        // middle line has only dots and must stay silent.
        Assert.Equal([true, false, true], timings.Select(timing => Peak(Between(clip, timing.Start, timing.End)) > 0.05f));
        Assert.InRange(timings[0].End - timings[0].Start, 1.29f, 5);
    }

    private static IEnumerable<SoundClip> ClipsIn(object? value) => value switch
    {
        SoundClip clip => [clip],
        SoundClip[] takes => takes,
        CreatureVoice => typeof(CreatureVoice).GetProperties().SelectMany(cry => ClipsIn(cry.GetValue(value))),
        _ => [],
    };

    private static string? FaultOf(SoundClip clip)
    {
        var samples = clip.Samples();
        // Frees the clip before the next is rendered. The samples taken above are still read
        // below.
        clip.Unload();

        // A loop's end must meet its start as smoothly as its samples follow each other; other clips start and end at zero.
        var largestStep = 1;
        // Samples of the channels alternate, so each is compared with the one a whole frame
        // earlier. Starting at 1 allows a seam of 2 even after a silent start.
        for (var index = clip.Channels; index < Math.Min(samples.Length, 400); index++)
            largestStep = Math.Max(largestStep, Math.Abs(samples[index] - samples[index - clip.Channels]));

        var seam = Math.Abs(samples[0] - samples[^clip.Channels]);
        return Peak(samples) switch
        {
            < 0.03f => $"{clip} is too quiet.",
            > 0.96f => $"{clip} clips.",
            _ => seam > largestStep * 2 ? $"{clip} jumps by {seam} from its end to its start." : null,
        };
    }

    /// <summary>
    /// Seconds are turned straight into sample indices, which holds only for a clip with one
    /// channel.
    /// </summary>
    private static ReadOnlySpan<short> Between(SoundClip clip, float start, float end) =>
        clip.Samples()[(int)(start * Speakers.SampleRate)..(int)(end * Speakers.SampleRate)];

    private static float Peak(ReadOnlySpan<short> samples)
    {
        var peak = 0;
        // The cast matters: Math.Abs throws for the lowest short, which has no positive
        // counterpart.
        foreach (var sample in samples)
            peak = Math.Max(peak, Math.Abs((int)sample));

        return peak / (float)short.MaxValue;
    }
}
