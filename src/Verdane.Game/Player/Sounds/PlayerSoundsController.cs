/*
 * Listens to the damage of its own player and plays one of two kinds of sound. The get-hit sound
 * is heard where the victim is the local player, the hitmark where the dealer is.
 * TryGetDamageDealer filters both, and each has its own time gate.
 */
using System.Diagnostics.CodeAnalysis;

namespace Verdane.Game.Player;

/// <summary>In a PVP room, lets the local player hear that it has hit another player, or been hit by one.</summary>
public sealed class PlayerSoundsController : Component
{
    [Wired] internal AudioEmiter emitter;
    internal List<SoundClip> bodyHitmarkSounds = [];
    internal List<SoundClip> headshotHitmarkSounds = [];
    internal List<SoundClip> getHitSounds = [];
    internal float getHitSoundDelay = 0.125f;
    internal float hitmarkSoundDelay = 0.125f;
    [Wired] internal PlayerController playerController;
    [Wired] internal PlayerHealth playerHealth;

    /// <summary>
    /// Built on first use with the delay set by then; a later change of the field doesn't reach it.
    /// </summary>
    private FrequencyTimeChecker GetHitGate => field ??= new FrequencyTimeChecker(getHitSoundDelay);

    private FrequencyTimeChecker HitmarkGate => field ??= new FrequencyTimeChecker(hitmarkSoundDelay);

    public bool IsDamageSelfInflicted(DamageInfo hit) => hit.from == Transform || hit.damageType.IsDeprivation();

    protected override void OnEnable()
    {
        if (RoomSettingsController.Current?.IsRoomPVP != true)
            return;
        playerHealth.OnReceiveDamage += PlayGetHitSound;
        playerHealth.OnAditionalProcessDamageInfo += PlayHitmarkSound;
    }

    protected override void OnDisable()
    {
        // Removing a handler that was never added does nothing, so the kind of room needn't be
        // asked again.
        playerHealth.OnReceiveDamage -= PlayGetHitSound;
        playerHealth.OnAditionalProcessDamageInfo -= PlayHitmarkSound;
    }

    private bool TryGetDamageDealer(DamageInfo hit, [NotNullWhen(true)] out PlayerController? dealer)
    {
        // Self-inflicted hits, hits without a source and sources without a PlayerController all
        // end as null, and so stay silent.
        dealer = IsDamageSelfInflicted(hit) ? null : hit.from.OrNull()?.Object.Get<PlayerController>();
        return dealer is not null;
    }

    private void PlayGetHitSound(DamageInfo hit)
    {
        if (TryGetDamageDealer(hit, out _) && playerController.IsMine && GetHitGate.CanProcess)
            emitter.Play(Rng.Pick(getHitSounds));
    }

    private void PlayHitmarkSound(ref DamageInfo hit)
    {
        if (TryGetDamageDealer(hit, out var dealer) && dealer.IsMine && HitmarkGate.CanProcess)
            emitter.Play(Rng.Pick(hit.headshot ? headshotHitmarkSounds : bodyHitmarkSounds));
    }
}
