namespace Verdane.Engine.Net;

/// <summary>Passes each frame of voice that arrives in a room to whatever plays its speaker.</summary>
internal sealed class VoiceRouting
{
    public event Action<PlayerId, uint, ReadOnlySpan<byte>>? FrameReceived;

    public void Deliver(PlayerId speaker, uint sequence, ReadOnlySpan<byte> frame) => FrameReceived?.Invoke(speaker, sequence, frame);
}
