namespace Verdane.Engine.Audio;

/// <summary>Where the mix comes out. Until something connects, nothing is synthesised or mixed.</summary>
public static class Speakers
{
    public const int SampleRate = 48000;

    public static bool IsConnected => SoundSystem.Current?.Voices is not null;

    /// <summary>Makes the sounds that start from now on audible, and gives the mix to pull samples from.</summary>
    public static ISoundMix Connect() => SoundSystem.Current.Voices ??= new VoiceMix();
}
