/*
 * Takes a magazine from InitMagazine and slides it from waypoint to waypoint while a hand holds
 * it. SetOut notes where hand and magazine start on each stretch, FollowHand moves the magazine by
 * the hand's push, and Snap hands it to the socket near the end of the last stretch. For a clip,
 * Snap loads the first round instead, and the socket taking that round starts MoveBullets, which
 * feeds the others until the last is taken. ResetMagazine lets go of the magazine.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Leads a magazine along a path into the weapon as the player's hand pushes it, and then has the rounds of a clip follow.</summary>
public sealed class PLMMagazineSliderController : Component
{
    internal List<ISlideSequenceElement> movementSequence = [];

    /// <summary>In metres a second, for the rounds of a clip.</summary>
    internal float animationSpeed = 0.6f;
    internal float distanceFromSocketToSnap = 0.015f;
    [Wired] internal PLMSocket ammoSocket;
    [Wired] internal ItemPhysicsController gunPhysicsController;

    private int sequenceIndex;
    private PLMMagazineController? magazine;
    private SequentialBulletsToLoadController? bulletsToLoad;
    private Transform playerAmmoGrabSlot = null!;
    private PLMHandGrabber? hand;
    private Vector3 movementStartPosition;
    private Vector3 handPosition;
    private bool isDuringAnimation;

    /// <summary>Where the path leads.</summary>
    public Transform PathEnd => movementSequence[^1].Transform;

    /// <summary>Where it leads next.</summary>
    public Transform NextPoint => CurrentMovement.Transform;

    private ISlideSequenceElement CurrentMovement => movementSequence[sequenceIndex];

    private bool IsOnLastStretch => sequenceIndex == movementSequence.Count - 1;

    /// <summary>What has to reach the gun.</summary>
    private Vector3 Front => bulletsToLoad?.GetFirstNotLoadedBullet()?.Transform.Position ?? magazine!.Contents.Position;

    /// <summary>
    /// A clip must already have its count of rounds here, since its first and last bullets are
    /// unset before that and nothing would be hooked to them.
    /// </summary>
    public void InitMagazine(PLMMagazineController magazineController, Transform ammoGrabSlot)
    {
        (magazine, playerAmmoGrabSlot, sequenceIndex) = (magazineController, ammoGrabSlot, 0);
        magazine.Grabbable.HandGrabbed.Add(OnGrabbed);
        magazine.Grabbable.HandReleased.Add(OnReleased);
        bulletsToLoad = magazine.Get<SequentialBulletsToLoadController>();
        bulletsToLoad?.FirstBullet?.Grabbed.Add(OnFirstBulletLoaded);
        bulletsToLoad?.LastBullet?.Grabbed.Add(OnLastBulletLoaded);
    }

    public void ResetMagazine()
    {
        // The magazine may have been destroyed by now, and then there is nothing to unhook.
        if (magazine.OrNull() is { } left)
        {
            left.Grabbable.HandGrabbed.Remove(OnGrabbed);
            left.Grabbable.HandReleased.Remove(OnReleased);
        }

        LetHandTouch();
        (magazine, bulletsToLoad, isDuringAnimation) = (null, null, false);
    }

    protected override void OnDisable()
    {
        isDuringAnimation = false;
        LetHandTouch();
    }

    protected override void OnFrame()
    {
        if (!magazine.Exists())
            return;
        if (isDuringAnimation)
            MoveBullets();
        else if (hand is not null && magazine.Grabbable.IsHandGrabbed)
            FollowHand(hand);
    }

    private void OnGrabbed(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        hand = grabber;
        // Otherwise the hand would bump against the gun while pushing the magazine in.
        // LetHandTouch undoes this.
        gunPhysicsController.IgnoreCollisions(hand.HandPhysics.HandColliders, true);
        SetOut();
    }

    private void SetOut()
    {
        // Both starts are kept relative to the grab slot, so that the slot moving about does not
        // count as a push.
        handPosition = playerAmmoGrabSlot.ToLocalPoint(hand!.TrackedController.Position);
        movementStartPosition = playerAmmoGrabSlot.ToLocalPoint(magazine!.Contents.Position);
        CurrentMovement.Initialize(magazine.Contents, magazine.Grabbable.Transform);
    }

    private void OnReleased(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        LetHandTouch();
        // The next grip starts from the first waypoint again.
        sequenceIndex = 0;
    }

    private void LetHandTouch()
    {
        if (hand.Exists())
            gunPhysicsController.IgnoreCollisions(hand.HandPhysics.HandColliders, false);
        hand = null;
    }

    /// <summary>Moves the magazine with the hand, of whose way only the part along the path counts.</summary>
    private void FollowHand(PLMHandGrabber guide)
    {
        var start = playerAmmoGrabSlot.ToWorldPoint(movementStartPosition);
        var way = CurrentMovement.Transform.Position - start;
        var direction = way.Normalized;
        var pushed = guide.TrackedController.Position - playerAmmoGrabSlot.ToWorldPoint(handPosition);
        // With the waypoint 0.10 m away, a hand moved 0.04 m along the path and 0.03 m sideways
        // brings the magazine 0.04 m on. Pulling back stops at the start, and pushing too far
        // stops at the waypoint.
        CurrentMovement.UpdateMovement(start + direction * Scalar.Clamp(Vector3.Dot(direction, pushed), 0, way.Length()));

        if (IsOnLastStretch)
        {
            // The last waypoint need not be reached exactly. For a clip, the distance is that of
            // its first round still to be loaded.
            if (Vector3.Distance(Front, CurrentMovement.Transform.Position) < distanceFromSocketToSnap)
                Snap();
        }
        else if (CurrentMovement.IsMovementDone)
        {
            sequenceIndex++;
            // The new stretch is measured from where hand and magazine are now, or the push
            // already spent would count twice.
            SetOut();
        }
    }

    private void Snap()
    {
        var snapped = magazine!;
        var place = snapped.Transform.Pose;
        snapped.SnapMagazine();
        // Taken off before the forced release, because OnReleased would set the path back to its
        // first waypoint while the last one is still needed below and in MoveBullets. LetHandTouch
        // then does the rest of its work.
        snapped.Grabbable.HandReleased.Remove(OnReleased);
        snapped.Grabbable.ForceRelease();
        LetHandTouch();
        if (bulletsToLoad?.GetFirstNotLoadedBullet() is { } bullet)
        {
            // The clip stays out of the hand's reach while its rounds go in.
            snapped.Grabbable.CanBeGrabbed = false;
            ammoSocket.TryGrab(bullet, force: true);
            return;
        }

        // At the end of a turn it has nowhere left to slide.
        var well = ammoSocket as PLMMagazineSocket;
        var animates = well is { Animate: true };
        well?.Animate = animates && CurrentMovement is TransformMovement;
        ammoSocket.TryGrab(snapped.Grabbable, force: true);
        // Whatever the grab did to the pose, the slide into the socket begins where the hand had
        // brought the magazine, already turned the socket's way.
        if (well is { Animate: true })
            snapped.Transform.Pose = new Pose(place.Position, ammoSocket.Transform.Rotation);
        // The setting was changed for this one grab and goes back to what it was.
        well?.Animate = animates;
    }

    private void OnFirstBulletLoaded(PLMGrabberBase grabber, PLMGrabbable bullet) => isDuringAnimation = true;

    private void OnLastBulletLoaded(PLMGrabberBase grabber, PLMGrabbable bullet) => isDuringAnimation = false;

    private void MoveBullets()
    {
        var port = CurrentMovement.Transform.Position;
        foreach (var bullet in bulletsToLoad!.Bullets)
        {
            // Rounds close up on the port together. At 0.6 m a second, a frame of 0.01 s moves
            // each by 6 mm at most.
            if (bullet.Exists() && !bullet.IsSocketed)
                bullet.Transform.Position = Vector3.Approach(bullet.Transform.Position, port, animationSpeed * Time.Delta);
        }

        // The socket takes one round at a time, so the next waits until it is free.
        if (!ammoSocket.IsGrabbing && bulletsToLoad.GetFirstNotLoadedBullet() is { } next
            && Vector3.Distance(next.Transform.Position, port) < distanceFromSocketToSnap)
        {
            ammoSocket.TryGrab(next, force: true);
        }
    }
}
