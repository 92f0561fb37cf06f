/*
 * Runs a revolver's cylinder on a ChamberHinge. OpenChamber raises the eject event and swings it
 * out, loading on the owning peer lets a hand take it, and OnFrame turns it with that hand. Once
 * it is nearly shut, FinishReload lets the hinge close the rest, raises the chambering event and
 * remembers the ammunition for the next opening. While the hinge moves by itself, the hand has no
 * say.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>The cylinder of a revolver. It swings out on its crane to be loaded, and the player pushes it home.</summary>
public sealed class PLMRevolverChamberController : Component, IWeaponChamberOpener
{
    [Wired] internal Transform chamberCrane;
    [Wired] internal PLMGunBase gun;
    [Wired] internal PLMGrabbable chamberGrabbable;
    [Wired] internal PLMCockingHandle cockingHandle;
    [Wired] internal ItemBehavior itemBehavior;
    internal Quaternion closedRotation = Quaternion.Identity;
    internal Quaternion releasedRotation;

    /// <summary>In degrees a second.</summary>
    internal float animationSpeed = 400;
    internal float angleOffsetToCloseChamber = 12;

    /// <summary>
    /// Set when the hand takes hold, in the crane's own axes, so it turns along with the crane.
    /// </summary>
    private Vector3 initialLocalDirectionFromHandToChamberCrane;
    /// <summary>
    /// The same direction in world space after the last turn, from which the next turn is measured.
    /// </summary>
    private Vector3 previousChamberCraneInHandForward;
    private PLMAmmo? lastLoadedAmmo;

    public PLMGrabbable Grabbable => chamberGrabbable;

    /// <summary>Turning about its up axis shuts the cylinder.</summary>
    public Pose Hinge => chamberCrane.Parent!.Pose * new Pose(chamberCrane.LocalPosition, closedRotation);

    public bool IsReleasingChamber => Swing.IsOpening;

    public bool IsOpeningChamber => IsReleasingChamber;

    public bool IsClosingChamber => Swing.IsClosing;

    public bool IsChamberClosed => Swing.IsClosed;

    /// <summary>
    /// Built on first use, when the wired parts and rotations are set. Later changes to the speed
    /// or the angles do not reach it.
    /// </summary>
    private ChamberHinge Swing =>
        field ??= new ChamberHinge(chamberCrane, closedRotation, releasedRotation, animationSpeed, angleOffsetToCloseChamber);

    public void OpenChamber()
    {
        // Stands in for pulling the handle, so whatever listens for the eject point, such as
        // CasingExtractor, acts on opening too.
        cockingHandle.EjectReached.Raise();
        Swing.Open();
        chamberGrabbable.CanBeGrabbed = false;

        // Its rounds swing out along with it.
        lastLoadedAmmo.OrNull()?.Object.SetParent(chamberGrabbable.Object);
    }

    public void Show(bool isOpen) => Swing.Show(isOpen);

    public void AllowChamberGrabing() => chamberGrabbable.CanBeGrabbed = true;

    public void FinishReload()
    {
        // Only starts the swing: IsChamberClosed is true from here on, while OnFrame still turns
        // the cylinder the last degrees.
        Swing.Close();
        cockingHandle.ChamberRound.Raise();
        chamberGrabbable.ForceRelease();
        chamberGrabbable.CanBeGrabbed = false;
        lastLoadedAmmo = gun.Ammo;
    }

    protected override void OnEnable()
    {
        chamberGrabbable.CanBeGrabbed = false;
        gun.AmmoSocket?.Grabbed.Add(OnLoaded);
        chamberGrabbable.HandGrabbed.Add(OnTaken);
    }

    protected override void OnDisable()
    {
        gun.AmmoSocket?.Grabbed.Remove(OnLoaded);
        chamberGrabbable.HandGrabbed.Remove(OnTaken);
    }

    protected override void OnFrame()
    {
        // Advance has to run each frame, so it stands first. It reports the state before its step,
        // so the hand takes over only on the frame after arrival.
        if (!Swing.Advance() && chamberGrabbable.IsHandGrabbed)
            FollowHand();
    }

    private void OnLoaded(PLMGrabberBase socket, PLMGrabbable ammo)
    {
        if (!itemBehavior.IsOwnedLocally)
            return;
        AllowChamberGrabing();
        ammo.Transform.Rotation = Transform.Rotation;
    }

    private void OnTaken(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        // Both directions start from where the hand is now, so the cylinder does not jump to the
        // hand when taken.
        previousChamberCraneInHandForward = DirectionFromHand();
        initialLocalDirectionFromHandToChamberCrane = chamberCrane.ToLocalDirection(previousChamberCraneInHandForward);
    }

    private Vector3 DirectionFromHand()
    {
        var hand = chamberGrabbable.HandGrabbers[0].TrackedController.Position;
        // Flattened in the crane's own axes, so only movement around the hinge counts, and not
        // movement along it.
        return chamberCrane.ToWorldDirection(chamberCrane.ToLocalDirection(chamberCrane.Position - hand).Flat.Normalized);
    }

    private void FollowHand()
    {
        // The sign follows what Turn expects: above zero closes, below zero opens.
        var angle = Vector3.SignedAngle(previousChamberCraneInHandForward, DirectionFromHand(), chamberCrane.Up);
        var isNearlyShut = Swing.Turn(angle);
        // Taken from where the crane ended up, not from the hand, so a turn that the crane could
        // not follow is kept. If the hand goes 30 degrees and the crane stops after 20, the next
        // angle still holds 10, and the hand has to come back that far before the cylinder moves
        // the other way.
        previousChamberCraneInHandForward = chamberCrane.ToWorldDirection(initialLocalDirectionFromHandToChamberCrane);
        if (isNearlyShut)
            FinishReload();
    }
}
