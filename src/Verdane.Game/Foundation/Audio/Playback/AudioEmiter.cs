/*
 * Offers many ways to ask for a sound and narrows them down to two calls on SoundManager: one at a
 * fixed position, one that follows a Transform. On the way, a list is reduced to one random clip
 * and ranges to one volume and one pitch. SetupClipSettings then fills the gaps from audioSettings
 * in a copy, so no play alters the emitter. While there is no current SoundManager, the calls do
 * nothing.
 */
namespace Verdane.Game.Foundation;

/// <summary>
/// Plays sounds through <see cref="SoundManager"/> with settings of its own. Whatever an overload leaves out comes from those settings;
/// the ranges are random offsets to them.
/// </summary>
public sealed class AudioEmiter : Component
{
    /// <summary>
    /// Written as new() because default would skip the initialisers of AudioData and leave volume
    /// and pitch at 0.
    /// </summary>
    internal AudioData audioSettings = new();
    internal bool playOnStart;

    public AudioData AudioSettings => audioSettings;

    /// <summary>
    /// The null for an empty list is not silence: SetupClipSettings replaces it with the emitter's
    /// own clip.
    /// </summary>
    public static SoundClip? GetRandomClip(IReadOnlyList<SoundClip> variations) => variations.Count == 0 ? null : Rng.Pick(variations);

    /// <summary>
    /// Uses the emitter's position at the moment of the call. The sound stays there if the emitter
    /// moves on; pass a Transform to have it follow.
    /// </summary>
    public void Play() => Play(Transform.Position);

    public void Play(SoundClip? clip, float? volume = null, float? pitch = null) => Play(Transform.Position, clip, volume, pitch);

    public void Play(IReadOnlyList<SoundClip> variations, float? volume = null, float? pitch = null) =>
        Play(GetRandomClip(variations), volume, pitch);

    public void Play(Vector3 position, SoundClip? clip = null, float? volume = null, float? pitch = null) =>
        SoundManager.Current?.PlaySound(SetupClipSettings(clip, volume, pitch), position);

    public void Play(IReadOnlyList<SoundClip> variations, Vector3 position, float? volume = null, float? pitch = null) =>
        Play(position, GetRandomClip(variations), volume, pitch);

    public void Play(Transform target, SoundClip? clip = null, float? volume = null, float? pitch = null) =>
        SoundManager.Current?.PlaySound(SetupClipSettings(clip, volume, pitch), target);

    public void Play(IReadOnlyList<SoundClip> variations, Transform target, float? volume = null, float? pitch = null) =>
        Play(target, GetRandomClip(variations), volume, pitch);

    public void Play(MinMax<float> volumeRandomRange, MinMax<float> pitchRandomRange, SoundClip? clip = null) =>
        Play(clip, Vary(audioSettings.Volume, volumeRandomRange), Vary(audioSettings.Pitch, pitchRandomRange));

    public void Play(IReadOnlyList<SoundClip> variations, MinMax<float> volumeRandomRange, MinMax<float> pitchRandomRange) =>
        Play(volumeRandomRange, pitchRandomRange, GetRandomClip(variations));

    public void Play(Transform target, MinMax<float> volumeRandomRange, MinMax<float> pitchRandomRange, SoundClip? clip = null) =>
        Play(target, clip, Vary(audioSettings.Volume, volumeRandomRange), Vary(audioSettings.Pitch, pitchRandomRange));

    public void Play(
        IReadOnlyList<SoundClip> variations, Transform target, MinMax<float> volumeRandomRange, MinMax<float> pitchRandomRange) =>
        Play(target, volumeRandomRange, pitchRandomRange, GetRandomClip(variations));

    protected override void OnStart()
    {
        if (playOnStart)
            Play();
    }

    /// <summary>
    /// A volume of 0.8 with offsets from -0.1 to 0.1 lands between 0.7 and 0.9. The result is not
    /// clamped here, so the range has to suit the base value.
    /// </summary>
    private static float Vary(float value, MinMax<float> offsets) => value + Rng.Range(offsets.Min, offsets.Max);

    /// <summary>
    /// Only null falls back to the settings, so an explicit volume of 0 is kept.
    /// </summary>
    private AudioData SetupClipSettings(SoundClip? clip, float? volume, float? pitch) => audioSettings with
    {
        AudioClip = clip ?? audioSettings.AudioClip,
        Volume = volume ?? audioSettings.Volume,
        Pitch = pitch ?? audioSettings.Pitch,
    };
}
