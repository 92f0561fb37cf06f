using Concentus;
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>Reads the microphone, and sends each full frame to the room.</summary>
internal sealed class VoiceRecorder
{
    private readonly IOpusEncoder encoder = VoiceFormat.NewEncoder();
    private readonly float[] samples = new float[VoiceFormat.FrameSamples];
    private readonly WireWriter message = new();
    private IMicrophone? microphone;
    private bool wasAsked;
    private int filled;
    private uint sequence;

    public bool IsRecording => microphone is not null;

    public void Record(RelayLink link)
    {
        // A microphone that refuses is asked once a press, not once a frame.
        if (!wasAsked && Microphone.Device is { } device && device.Start())
            microphone = device;

        wasAsked = true;
        Span<byte> frame = stackalloc byte[Limits.VoiceFrameBytes];
        while (microphone is not null && (filled += microphone.Read(samples.AsSpan(filled))) == samples.Length)
        {
            filled = 0;
            var length = encoder.Encode(samples, samples.Length, frame, frame.Length);
            link.SendUnreliably(message.Clear().Begin(ToRelay.Voice).Unsigned(sequence++).Block(frame[..length]).Written);
        }
    }

    public void Stop()
    {
        microphone?.Stop();
        microphone = null;
        wasAsked = false;
        filled = 0;
    }
}
