namespace Verdane.Engine.Net;

/// <summary>
/// A player's voice. With authority it records while <see cref="IsTransmitting"/>; on a proxy it plays what that player
/// says.
/// </summary>
public sealed class NetVoice : NetComponent
{
    /// <summary>Bridges the gaps between frames, so that the speaking flag does not flicker.</summary>
    private const float LingerSeconds = 0.3f;

    private VoiceRecorder? recorder;
    private VoicePlayback? playback;
    private float speakingUntil;

    /// <summary>Plays the voice; it decides the bus and how far the voice carries.</summary>
    public required SoundSource Source { get; init; }

    /// <summary>Set while the talk button is held. The microphone is open only then.</summary>
    public bool IsTransmitting { get; set; }

    /// <summary>Keeps this peer from hearing the player.</summary>
    public bool IsMuted { get; set; }

    public bool IsSpeaking => Time.UnscaledNow < speakingUntil;

    protected override void OnSpawned() => NetObject.Room!.Voices.FrameReceived += Hear;

    protected override void OnDespawned()
    {
        NetObject.Room!.Voices.FrameReceived -= Hear;
        recorder?.Stop();
        Source.Stop();
        playback = null;
        speakingUntil = 0;
        IsTransmitting = IsMuted = false;
    }

    protected override void OnDisable() => recorder?.Stop();

    protected override void OnFrame()
    {
        if (!IsTransmitting || !HasAuthority || NetObject.Room!.Link is not { } link)
            recorder?.Stop();
        else if ((recorder ??= new VoiceRecorder()).Record(link))
            speakingUntil = Time.UnscaledNow + LingerSeconds;

        playback?.Advance(Time.UnscaledDelta);
    }

    private void Hear(PlayerId speaker, uint sequence, ReadOnlySpan<byte> frame)
    {
        if (speaker != Authority || IsMuted || !IsLive)
            return;

        playback ??= new VoicePlayback();
        playback.Add(sequence, frame);
        speakingUntil = Time.UnscaledNow + LingerSeconds;
        if (Source.IsPlaying)
            return;

        Source.Stream = playback.Stream;
        Source.Play();
    }
}
