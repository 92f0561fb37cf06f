/*
 * Plays one random splash, from separate lists for real and fake bites, when the rod raises the
 * matching event. The handlers are added once on creation and stay through later disabling and
 * enabling of the rod.
 */
namespace Verdane.Game.World;

/// <summary>The splashes of a fishing float.</summary>
public sealed class FloatSoundController : Component
{
    [Wired] internal SoundSource floatAudioSource;
    [Wired] internal FishingRodController fishingController;
    internal IReadOnlyList<SoundClip> realBiteClips = [];
    internal IReadOnlyList<SoundClip> fakeBiteClips = [];

    public void PlayRealBiteSound() => floatAudioSource.PlayOnce(AudioEmiter.GetRandomClip(realBiteClips));

    public void PlayFakeBiteSound() => floatAudioSource.PlayOnce(AudioEmiter.GetRandomClip(fakeBiteClips));

    protected override void OnCreate()
    {
        fishingController.OnFishRealBite += PlayRealBiteSound;
        fishingController.OnFishFakeBite += PlayFakeBiteSound;
    }
}
