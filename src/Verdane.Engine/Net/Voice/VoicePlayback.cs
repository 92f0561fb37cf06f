using Concentus;
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>Turns one speaker's frames into a stream of sound, papering over those that were lost.</summary>
internal sealed class VoicePlayback
{
    /// <summary>What lies between words, and not between the sounds of one.</summary>
    private const int FramesBetweenWords = 5;

    private readonly JitterBuffer buffer = new();
    private readonly float[] samples = new float[VoiceFormat.FrameSamples];
    private readonly IOpusDecoder decoder = VoiceFormat.NewDecoder();
    private int framesWithoutVoice = FramesBetweenWords;

    public SoundStream Stream { get; } = new();

    public void Add(uint sequence, ReadOnlySpan<byte> frame) => buffer.Add(sequence, frame);

    public void Advance(float seconds)
    {
        buffer.Advance(seconds);
        Span<byte> frame = stackalloc byte[Limits.VoiceFrameBytes];
        while (buffer.TryTake(frame, out var length))
        {
            // A pause sends nothing, and so uses up what was gathered. Before the next word nobody hears that it takes a moment to come back.
            var hasVoice = VoiceFormat.HasVoice(frame[..length]);
            if (hasVoice && framesWithoutVoice >= FramesBetweenWords)
                Stream.Gather();

            framesWithoutVoice = hasVoice ? 0 : framesWithoutVoice + 1;
            try
            {
                Stream.Write(samples.AsSpan(0, decoder.Decode(frame[..length], samples, samples.Length)));
            }
            catch (Exception fault) when (fault is OpusException or ArgumentException or IndexOutOfRangeException)
            {
                // Another player sent something that is not voice. It is heard as a gap.
                decoder.ResetState();
            }
        }
    }
}
