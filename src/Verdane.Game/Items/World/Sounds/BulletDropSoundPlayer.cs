namespace Verdane.Game.Items;

/// <summary>The clink of a cartridge or a magazine that lands.</summary>
public sealed class BulletDropSoundPlayer : Component
{
    internal AudioData audioData = new();
    internal IReadOnlyList<SoundClip> dropSounds = [];
    internal float minVelocityToPlay;

    protected override void OnContactEnter(in Contact contact)
    {
        if (contact.RelativeVelocity.Length() > minVelocityToPlay)
            SoundManager.Current?.PlaySound(audioData with { AudioClip = Rng.Pick(dropSounds) }, Transform.Position);
    }
}
