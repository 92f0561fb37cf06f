using Concentus;
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>Turns one speaker's frames into a stream of sound, papering over those that were lost.</summary>
internal sealed class VoicePlayback
{
    private readonly JitterBuffer buffer = new();
    private readonly float[] samples = new float[VoiceFormat.FrameSamples];
    private readonly IOpusDecoder decoder = VoiceFormat.NewDecoder();

    public SoundStream Stream { get; } = new();

    public void Add(uint sequence, ReadOnlySpan<byte> frame) => buffer.Add(sequence, frame);

    public void Advance(float seconds)
    {
        buffer.Advance(seconds);
        Span<byte> frame = stackalloc byte[Limits.VoiceFrameBytes];
        while (buffer.TryTake(frame, out var length))
        {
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
