using System.Text;

namespace Verdane.Scenarios;

/// <summary>
/// Writes down what a player hears: the mix in a WAV, and beside it a list of when each sound began, how loud it was and where it came from.
/// </summary>
internal sealed class SoundTape : IDisposable
{
    private const int FrameBytes = 2 * sizeof(short);

    /// <summary>In decibels. Less is not heard.</summary>
    private const float NoticeableLimiting = 1;

    private readonly string folder;
    private readonly VoiceMix mix = (VoiceMix)Speakers.Connect();
    private BinaryWriter? wave;
    private StreamWriter? list;
    private double secondsDue;
    private long framesWritten;
    private float hardestLimiting;
    private float secondsLimited;

    public SoundTape(string folder)
    {
        this.folder = Directory.CreateDirectory(folder).FullName;
        mix.Began += List;
    }

    private float Position => framesWritten / (float)Speakers.SampleRate;

    /// <summary>Begins a new tape, which ends the last.</summary>
    public void Begin(string name)
    {
        End();
        wave = new BinaryWriter(File.Create(Path.Combine(folder, name + ".wav")));
        list = File.CreateText(Path.Combine(folder, name + ".txt"));
        (framesWritten, hardestLimiting, secondsLimited) = (0, 0, 0);
        WriteHeader();
    }

    /// <summary>Follows the game by a frame. What no tape is there for is heard all the same, or it would pile up.</summary>
    public void Record(float seconds)
    {
        secondsDue += seconds;
        var frames = (int)(secondsDue * Speakers.SampleRate);
        secondsDue -= frames / (double)Speakers.SampleRate;
        var stereo = new float[frames * 2];
        mix.Render(stereo);
        if (wave is null)
            return;

        foreach (var sample in stereo)
            wave.Write((short)MathF.Round(sample * short.MaxValue));
        framesWritten += frames;
        var limiting = -Decibels(mix.LimiterGain);
        hardestLimiting = MathF.Max(hardestLimiting, limiting);
        secondsLimited += limiting > NoticeableLimiting ? seconds : 0;
    }

    public void Dispose()
    {
        End();
        mix.Began -= List;
    }

    private static float Decibels(float gain) => 20 * MathF.Log10(gain);

    private void List(Voice voice)
    {
        // The game's clock runs far ahead of the threads that make the clips.
        var samples = voice.Clip is { } clip ? clip.Samples() : [];
        if (list is null)
            return;

        var waves = new float[samples.Length];
        for (var index = 0; index < waves.Length; index++)
            waves[index] = samples[index] / (float)short.MaxValue;
        var (left, right) = (voice.Gains.X, voice.Gains.Y);
        var side = left > right * 1.3f ? "left" : right > left * 1.3f ? "right" : "";
        list.WriteLine(FormattableString.Invariant(
            $"{Position,7:0.00} s {Decibels(voice.Loudness * Mastering.LoudestMoment(waves)),6:0.0} dB {voice.Distance,4:0} m {side,-5}  {voice.Clip?.Name ?? "a voice"}"));
    }

    private void End()
    {
        list?.WriteLine(FormattableString.Invariant(
            $"The limiter took off up to {hardestLimiting:0.0} dB, and more than {NoticeableLimiting} dB for {secondsLimited:0.0} s."));
        list?.Dispose();
        if (wave is not null)
        {
            wave.Seek(0, SeekOrigin.Begin);
            WriteHeader();
            wave.Dispose();
        }

        (wave, list) = (null, null);
    }

    private void WriteHeader()
    {
        const int FormatBytes = 16;

        var soundBytes = (int)(framesWritten * FrameBytes);
        wave!.Write(Encoding.ASCII.GetBytes("RIFF"));
        wave.Write(36 + soundBytes);
        wave.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        wave.Write(FormatBytes);
        wave.Write((short)1);
        wave.Write((short)2);
        wave.Write(Speakers.SampleRate);
        wave.Write(Speakers.SampleRate * FrameBytes);
        wave.Write((short)FrameBytes);
        wave.Write((short)16);
        wave.Write(Encoding.ASCII.GetBytes("data"));
        wave.Write(soundBytes);
    }
}
