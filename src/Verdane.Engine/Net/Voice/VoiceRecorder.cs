using Concentus;
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>Reads the microphone, and sends the room each full frame in which somebody speaks.</summary>
internal sealed class VoiceRecorder
{
    private readonly IOpusEncoder encoder = VoiceFormat.NewEncoder();
    private readonly float[] samples = new float[VoiceFormat.FrameSamples];
    private readonly WireWriter message = new();
    private IMicrophone? microphone;
    private bool wasAsked;
    private int filled;
    private bool isSpeech;

    /// <summary>Counts only what is sent, so that silence is no loss to the others.</summary>
    private uint sequence;

    /// <returns>Whether anything was said.</returns>
    public bool Record(RelayLink link)
    {
        // A microphone that refuses is asked once a press, not once a frame.
        if (!wasAsked && Microphone.Device is { } device && device.Start())
            microphone = device;

        wasAsked = true;
        var hasSpoken = false;
        Span<byte> frame = stackalloc byte[Limits.VoiceFrameBytes];
        while (microphone is not null && (filled += microphone.Read(samples.AsSpan(filled))) == samples.Length)
        {
            filled = 0;
            var length = encoder.Encode(samples, samples.Length, frame, frame.Length);

            // A word ends more softly than it begins.
            isSpeech = VoiceFormat.HasVoice(frame[..length]) || (isSpeech && !VoiceFormat.IsEmpty(frame[..length]));
            if (!isSpeech)
                continue;

            link.SendUnreliably(message.Clear().Begin(ToRelay.Voice).Unsigned(sequence++).Block(frame[..length]).Written);
            hasSpoken = true;
        }

        return hasSpoken;
    }

    public void Stop()
    {
        microphone?.Stop();
        microphone = null;
        wasAsked = false;
        filled = 0;
    }
}
