using Concentus;
using Concentus.Enums;

namespace Verdane.Engine.Net;

/// <summary>How voice is encoded: mono Opus in frames of 20 ms.</summary>
internal static class VoiceFormat
{
    public const int FrameSamples = Speakers.SampleRate / 50;

    private const int BitsPerSecond = 24_000;

    // The frames come from strangers, so they go to the managed decoder and not to whatever native library the system has.
    static VoiceFormat() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public static IOpusEncoder NewEncoder()
    {
        var encoder = OpusCodecFactory.CreateEncoder(Speakers.SampleRate, 1, OpusApplication.OPUS_APPLICATION_VOIP);
        encoder.Bitrate = BitsPerSecond;
        encoder.UseDTX = true;

        // Encoding runs inside the frame.
        encoder.Complexity = 3;
        return encoder;
    }

    /// <summary>Whether the encoder has found silence. Now and then it writes some of its noise all the same.</summary>
    public static bool IsEmpty(ReadOnlySpan<byte> frame) => frame.Length <= 2;

    /// <summary>Whether the encoder has found a voice in a frame, and not only a pause. The first bit after the header says so.</summary>
    public static bool HasVoice(ReadOnlySpan<byte> frame) => !IsEmpty(frame) && (frame[1] & 0x80) != 0;

    public static IOpusDecoder NewDecoder() => OpusCodecFactory.CreateDecoder(Speakers.SampleRate, 1);
}
