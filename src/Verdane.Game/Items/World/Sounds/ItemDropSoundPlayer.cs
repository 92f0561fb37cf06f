namespace Verdane.Game.Items;

/// <summary>The thud of an item that hits the ground, as loud as the fall was hard.</summary>
public sealed class ItemDropSoundPlayer : Component
{
    private const float MinVolume = 0.35f;
    private const float MaxVolume = 1;

    [Wired] internal RandomSoundPlayer player;
    internal GameTags collideWith = GameTags.Terrian;

    /// <summary>Squared speeds: silent up to the first, at full volume from the second.</summary>
    internal MinMax<float> sqrMagnituedsForAudioVolume;

    protected override void OnContactEnter(in Contact contact)
    {
        // By now the body has been stopped, so its own speed says nothing about the fall.
        var speedSquared = contact.RelativeVelocity.LengthSquared();
        if (IsLive && speedSquared > sqrMagnituedsForAudioVolume.Min && contact.Other.Object.CompareTag(collideWith))
            player.PlayRandomSound(Scalar.Clamp(speedSquared / sqrMagnituedsForAudioVolume.Max, MinVolume, MaxVolume));
    }
}
