/*
 * Picks the clip at each call from the active model's type, so a change of model counts at once;
 * types other than Female get the male clip.
 */
namespace Verdane.Game.Player;

/// <summary>Plays the death cry that suits the player's model.</summary>
public sealed class AudioSoundGenderSwitcher : Component
{
    [Wired] internal PlayerModelsController playerModelsController;
    [Wired] internal SoundClip male;
    [Wired] internal SoundClip female;
    [Wired] internal SoundSource source;

    public void PlayDeathAudio() =>
        source.PlayOnce(playerModelsController.ActiveModel.playerModelType == PlayerModelType.Female ? female : male);
}
