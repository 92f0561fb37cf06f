/*
 * Plays a gun's shots, empty clicks and reload clips with a slightly varied volume and pitch, and
 * stays silent when the owner is far away.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>The sounds of the player's own guns, which nobody hears from far away.</summary>
public sealed class GunSounds : PLMGunSounds
{
    [Wired] internal WeaponBehavior weaponBehavior;
    [Wired] internal AudioEmiter fireEmiter;
    [Wired] internal AudioEmiter outOfAmmoEmiter;
    internal AudioEmiter? reloadEmiter;
    internal MinMax<float> pitchDifference = (-0.1f, 0.1f);
    internal MinMax<float> volumeDifference = (-0.1f, 0.1f);

    /// <summary>
    /// A gun without an owner is heard, as the pattern fails only for an owner who is far away.
    /// </summary>
    private bool IsHeard => weaponBehavior.OwnersPlayerController.OrNull() is not { IsFarAway: true };

    public override void PlayGunFire()
    {
        if (IsHeard)
        {
            // The shot sounds from the owner's movement root, or from the gun itself when it has
            // no owner.
            fireEmiter.Play(
                FiredVariations,
                weaponBehavior.OwnersPlayerController.OrNull()?.MovementTransformRoot ?? Transform,
                volumeDifference,
                pitchDifference);
        }
    }

    public override void PlayOutOfAmmo()
    {
        if (IsHeard)
            outOfAmmoEmiter.Play(volumeDifference, pitchDifference, OutOfAmmo);
    }

    protected override void PlayClip(SoundClip? clip)
    {
        // A missing clip or reload emitter just means silence.
        if (clip is not null && IsHeard)
            reloadEmiter?.Play(volumeDifference, pitchDifference, clip);
    }
}
