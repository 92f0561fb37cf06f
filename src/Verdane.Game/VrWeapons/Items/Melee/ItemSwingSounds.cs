/*
 * Plays a swing sound when an item held in a hand moves or turns fast enough. Each physics step
 * feeds the Swing, which gives the speed relative to the holder, and cooldownSwingTimer keeps the
 * time before which no other sound may start.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>The rush of air round something that is swung.</summary>
public sealed class ItemSwingSounds : Component
{
    internal float soundVolume = 0.2f;
    internal float minVelocityForSwing = 6;
    internal float minAngularVelocity = 100;
    internal float swingCooldown = 0.58f;
    [Wired] internal ItemBehavior item;
    [Wired] internal PLMGrabbable plmGrabbable;
    [Wired] internal RandomSoundPlayer swingSoundPlayer;

    private Swing swing = null!;
    private float cooldownSwingTimer;

    protected override void OnCreate() => swing = new Swing(plmGrabbable);

    protected override void OnPhysicsStep()
    {
        // Comes before the early returns, because GetSpeed counts one sample for each physics step
        // and gaps would falsify it.
        swing.Track();
        if (Time.Now < cooldownSwingTimer || !plmGrabbable.IsHandGrabbed || item.OwnersPlayerController is not { } holder)
            return;

        // Either one is enough: a quick turn sounds even at a low speed.
        if (swing.GetSpeed(holder.GetAverageVelocity()) <= minVelocityForSwing && swing.TurningSpeed <= minAngularVelocity)
            return;

        cooldownSwingTimer = Time.Now + swingCooldown;
        swingSoundPlayer.PlayRandomSound(soundVolume);
    }
}
