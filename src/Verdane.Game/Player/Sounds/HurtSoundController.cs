namespace Verdane.Game.Player;

/// <summary>Cries of pain below a share of the player's health: the lower it is, the likelier they are.</summary>
public sealed class HurtSoundController : Component
{
    [Wired] internal PlayerModelsController playerModelsController;
    [Wired] internal SoundSource audioSource;
    [Wired] internal Health health;
    internal int minPercentageOfHealth = 30;
    internal IReadOnlyList<SoundClip> femaleAudioClips = [];
    internal IReadOnlyList<SoundClip> maleAudioClips = [];

    /// <summary>From the maximum, since a character may be loaded hurt and grows with each level.</summary>
    private int MinimumHealth => health.MaxHp * minPercentageOfHealth / 100;

    public void PlayRandomAudioClip()
    {
        if (health.Hp > MinimumHealth || !CalculateChancePlayingHurtClip())
            return;
        audioSource.PlayOnce(RandomClip());
    }

    /// <summary>Rolls the dice: each call may answer differently.</summary>
    private bool CalculateChancePlayingHurtClip() => 100f * health.Hp / MinimumHealth <= Rng.Range(0, 100);

    private SoundClip? RandomClip() => AudioEmiter.GetRandomClip(
        playerModelsController.ActiveModel.playerModelType == PlayerModelType.Female ? femaleAudioClips : maleAudioClips);
}
