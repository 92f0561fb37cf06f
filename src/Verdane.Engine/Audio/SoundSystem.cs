namespace Verdane.Engine.Audio;

/// <summary>Keeps the time of every playing source, and tells the mix where each one is.</summary>
internal sealed class SoundSystem : EngineSystem
{
    private readonly HashSet<SoundSource> playing = [];

    public SoundSystem()
    {
        Current = this;
        SoundListener.Reset();
        Microphone.Device = null;
    }

    public static SoundSystem Current { get; private set; } = null!;

    /// <summary>Null while there are no speakers.</summary>
    public VoiceMix? Voices { get; set; }

    public void Follow(SoundSource source) => playing.Add(source);

    public override void BeginFrame()
    {
        foreach (var source in playing)
        {
            if (!source.Advance(Time.UnscaledDelta))
                playing.Remove(source);
        }
    }

    public override void EndFrame() => Voices?.Refresh(Time.UnscaledDelta);
}
