/*
 * Maps how far the trigger is pulled to a share from rest to full pull, and poses the hammer and
 * cylinder by it. Each frame OnFrame works out the share while the gun is set to hands, and Show
 * applies it. A full pull drops the hammer back and makes the turned cylinder the base for the
 * next pull.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.VrWeapons;

/// <summary>Has the trigger of a revolver cock the hammer and turn the cylinder to the next round.</summary>
public sealed class RevolverAnimationController : Component, ISettableToHands
{
    [Wired] internal Transform chamber;
    [Wired] internal Transform hammer;
    [Wired] internal PLMGunBase gun;
    [Wired] internal FirearmBehavior firearm;
    [Wired] internal IWeaponChamberOpener revolverChamberController;
    internal Quaternion hammerPushedDownRotation;
    internal Vector3 chamberRotationAxis = Vector3.Forward;

    private Quaternion hammerInitialRotation;
    private Quaternion beforeShotChamberRotation;
    private int chamberRotationAnglePerShot;
    private float pullingTriggerProgress;
    private bool wasChamberClosed;

    public bool IsSetToHands { get; set; }

    protected override void OnCreate()
    {
        (hammerInitialRotation, beforeShotChamberRotation) = (hammer.LocalRotation, chamber.LocalRotation);
        var rounds = firearm.WeaponStats.BulletsPerMag;
        // Six rounds give 60 degrees a shot. Without rounds the cylinder stays still, and the
        // division by zero is avoided.
        chamberRotationAnglePerShot = rounds == 0 ? 0 : 360 / rounds;
    }

    protected override void OnDisable() => IsSetToHands = false;

    protected override void OnFrame()
    {
        if (!IsSetToHands)
            return;

        var (trigger, reset, pull) = (gun.GetTriggerValue(), gun.TriggerResetThreshold, gun.TriggerPullThreshold);
        // After a full pull nothing moves until the trigger is back at the reset threshold, so one
        // pull turns the cylinder by one round.
        if (trigger <= reset || pullingTriggerProgress < 1)
        {
            pullingTriggerProgress = Scalar.Share(reset, pull, trigger);
            Show(pullingTriggerProgress);
        }

        wasChamberClosed = revolverChamberController.IsChamberClosed;
    }

    private void Show(float progress)
    {
        var isClosed = revolverChamberController.IsChamberClosed;
        var turned = beforeShotChamberRotation * Quaternion.AroundAxis(chamberRotationAxis, chamberRotationAnglePerShot * progress);
        if (progress >= 1)
        {
            hammer.LocalRotation = hammerInitialRotation;
            // Last frame's state counts too, so a chamber opened in this very frame still keeps
            // its turn.
            if (isClosed || wasChamberClosed)
                chamber.LocalRotation = beforeShotChamberRotation = turned;
            return;
        }

        hammer.LocalRotation = Quaternion.Mix(hammerInitialRotation, hammerPushedDownRotation, progress);
        if (isClosed)
            chamber.LocalRotation = turned;
    }
}
