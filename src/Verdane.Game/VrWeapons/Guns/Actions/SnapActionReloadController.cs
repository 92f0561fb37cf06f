/*
 * Runs the reload of a gun whose barrels swing on a hinge, with ChamberHinge doing the turning.
 * OpenChamber raises the eject event, swings the barrels open and locks the fore-end until
 * ammunition lands in the socket. From then on OnFrame lets the fore-end hand lift the barrels,
 * and once the hinge reports them shut, FinishReload closes them and raises ChamberRound.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Barrels that tip down to be loaded. The player lifts them by the fore-end until they lock.</summary>
public sealed class SnapActionReloadController : Component, IWeaponChamberOpener
{
    [Wired] internal Transform barrels;
    [Wired] internal PLMGunBase gun;
    [Wired] internal PLMCockingHandle cockingHandle;
    [Wired] internal PLMGrabbable stabilizerGrabbable;
    [Wired] internal ItemBehavior itemBehavior;
    internal Quaternion closedRotation = Quaternion.Identity;
    internal Quaternion openedRotation;

    /// <summary>In degrees a second.</summary>
    internal float animationSpeed = 300;
    internal float angleOffsetToClose = 4;

    private float previousAngle;

    public PLMGrabbable Grabbable => stabilizerGrabbable;

    /// <summary>Turning about its up axis lifts the barrels.</summary>
    public Pose Hinge => barrels.Parent!.Pose * new Pose(barrels.LocalPosition, Quaternion.FromEuler(0, 0, 90));

    public bool IsChamberClosed => Swing.IsClosed;

    public bool IsOpeningChamber => Swing.IsOpening;

    /// <summary>
    /// Built on first use from the fields as they are then, so later changes to the rotations,
    /// speed or offset do not reach it.
    /// </summary>
    private ChamberHinge Swing =>
        field ??= new ChamberHinge(barrels, closedRotation, openedRotation, animationSpeed, angleOffsetToClose);

    public void OpenChamber()
    {
        cockingHandle.EjectReached.Raise();
        OpenBarrel();
        stabilizerGrabbable.CanBeGrabbed = false;
    }

    public void OpenBarrel() => Swing.Open();

    public void Show(bool isOpen) => Swing.Show(isOpen);

    public void FinishReload()
    {
        Swing.Close();
        cockingHandle.ChamberRound.Raise();
    }

    protected override void OnEnable()
    {
        gun.AmmoSocket?.Grabbed.Add(OnLoaded);
        stabilizerGrabbable.HandGrabbed.Add(OnTaken);
        stabilizerGrabbable.HandReleased.Add(OnLeft);
    }

    protected override void OnDisable()
    {
        gun.AmmoSocket?.Grabbed.Remove(OnLoaded);
        stabilizerGrabbable.HandGrabbed.Remove(OnTaken);
        stabilizerGrabbable.HandReleased.Remove(OnLeft);
    }

    protected override void OnFrame()
    {
        // Advance stands first so that it runs each frame, with the barrels closed or not. The
        // hand has its turn when Advance returns false and the barrels are not closed.
        var isLeftToHand = !Swing.Advance() && !IsChamberClosed;
        if (isLeftToHand && stabilizerGrabbable.IsHandGrabbed && gun.Grabbable.IsHandGrabbed && gun.Ammo.Exists())
            FollowHand();
    }

    private void OnLoaded(PLMGrabberBase socket, PLMGrabbable ammo)
    {
        if (!itemBehavior.IsOwnedLocally)
            return;
        stabilizerGrabbable.CanBeGrabbed = true;
        ammo.Transform.Rotation = socket.Transform.Rotation;
    }

    private void OnTaken(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        // Measured at the moment of the grip, so the first frame counts the hand's movement since
        // then and the barrels do not jump.
        if (gun.Grabbable.IsHandGrabbed)
            previousAngle = FindBarrelAngle();
    }

    private void OnLeft(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        // Barrels let go before they lock fall open again.
        if (!IsChamberClosed)
            OpenBarrel();
    }

    /// <summary>How far below the line of the gun hand the other one is.</summary>
    private float FindBarrelAngle()
    {
        // Reads the first hand on both the gun and the fore-end, so both must be held when this is
        // called.
        var hand = gun.Grabbable.HandGrabbers[0].TrackedController;
        var way = stabilizerGrabbable.HandGrabbers[0].TrackedController.Position - hand.Position;
        return Vector3.SignedAngle(hand.Forward, way, hand.Right);
    }

    private void FollowHand()
    {
        var angle = FindBarrelAngle();
        // A hand that rises from 30 to 26 degrees below the line lifts the barrels by 4.
        var lifted = previousAngle - angle;
        previousAngle = angle;
        if (Swing.Turn(lifted))
            FinishReload();
    }
}
