/*
 * Turns the holding hand's movement into travel between a home and a back position, both in the
 * parent's space, and raises events as that travel passes set points. While it is held, OnFrame
 * tracks the hand, deals with the lock, places the handle and then checks the eject, chamber, end
 * and lock distances. On release ForwardRoutine runs it home, unless it is a pump, and clears the
 * state of the stroke. The gun can also move it through Animate or leave it open through PushBack.
 * The isChamberReached flag links these paths: set while the handle is back, it is spent on
 * arriving home.
 */
namespace Verdane.Game.Pellam;

/// <summary>
/// A slide, charging handle or pump that a hand pulls along its track. Nothing joins it to the hand, which would drag the gun:
/// the hand's travel alone moves it.
/// </summary>
public class PLMCockingHandle : PLMGunPart
{
    private const float LockShare = 0.05f;
    private const float BoltPickUp = 0.9f;
    private const float HandTravelScale = 10;

    private Routine? closing;
    private float chamberDistance;
    private float ejectDistance;
    private float lockDistance;
    private float maxDistance;
    private bool isChamberReached;
    private bool isLockReached;
    private bool isLocked = true;
    /// <summary>
    /// Kept in the parent's space, so that moving the whole gun does not count as a pull;
    /// handPosition is in world space.
    /// </summary>
    private Vector3 handStart;
    private Vector3 handPosition;
    private Vector3 handStep;
    private Vector3 handAcceleration;
    private float pulledAtGrab;

    /// <summary>Raised when the handle has come home after a release.</summary>
    public WiredEvent Released { get; } = new();

    public WiredEvent EjectReached { get; } = new();

    /// <summary>Raised when the handle has come home after going back far enough to load a round.</summary>
    public WiredEvent ChamberRound { get; } = new();

    public float ForwardSpeed { get; set; } = 10;

    /// <summary>A tenth of the share of its travel that the hand passes on.</summary>
    public float Difficulty { get; set; } = 0.05f;

    /// <summary>Whether a mere touch lets a locked slide go.</summary>
    public bool ImmediateReleaseWhenOpen { get; set; } = true;

    /// <summary>Lets a charging handle lock back too.</summary>
    public bool LockBackOverride { get; set; }

    /// <summary>
    /// Reciprocating moves with each shot and locks back, NonReciprocating does neither by default,
    /// and Pump stays where the hand leaves it.
    /// </summary>
    public PLMCockingHandleType Type { get; set; }

    /// <summary>Whether a closed handle must be unlocked before it moves.</summary>
    public bool LocksForward { get; set; }

    /// <summary>Whether the hand's trigger unlocks it, and not a jerk.</summary>
    public bool TriggerUnlocks { get; set; }

    public float TriggerThreshold { get; set; } = 0.7f;

    public float AccelerationThreshold { get; set; } = 2;

    public PLMGrabbable? Grabbable { get; set; }

    public PLMGunBolt? Bolt { get; set; }

    public Vector3 EjectPosition { get; set; }

    /// <summary>
    /// The handle must go beyond this point for its return home to load a round.
    /// </summary>
    public Vector3 ChamberRoundPosition { get; set; }

    public List<PLMGunPart> AnimatedParts { get; set; } = [];

    /// <summary>Whether it is locked back on an empty gun.</summary>
    public bool EmptyOpen { get; private set; }

    public bool IsEjectReached { get; private set; }

    /// <summary>
    /// An exact comparison works because the code that brings the handle home ends by assigning
    /// ForwardPosition itself.
    /// </summary>
    public bool IsHome => Transform.LocalPosition == ForwardPosition;

    public Vector3 ForwardPositionWorld => InWorld(ForwardPosition);

    public Vector3 MaxPositionWorld => InWorld(BackwardPosition);

    public Vector3 BackDirectionWorld => (MaxPositionWorld - ForwardPositionWorld).Normalized;

    protected virtual bool LocksBack => Type == PLMCockingHandleType.Reciprocating || LockBackOverride;

    /// <summary>How far back it is, where 1 is all the way.</summary>
    private float Percent => Vector3.Distance(Transform.LocalPosition, ForwardPosition) / maxDistance;

    public override void Animate(float percent, CycleDirection direction)
    {
        if (Type == PLMCockingHandleType.Reciprocating)
            Move(percent);
    }

    public void Lock() => isLocked = true;

    public void Unlock() => isLocked = false;

    public void Close()
    {
        if (closing is not { IsRunning: true })
            closing = StartRoutine(ForwardRoutine());
    }

    /// <summary>Locks it back, if it is of a kind that does.</summary>
    public virtual void PushBack()
    {
        if (!LocksBack)
            return;
        Transform.LocalPosition = EjectPosition;
        // Setting isChamberReached makes the next run home raise ChamberRound, just as after a
        // full pull by hand.
        EmptyOpen = isChamberReached = true;
        Bolt?.Move(1);
    }

    protected override void OnCreate()
    {
        // Measured once, so moving these positions after creation leaves the thresholds as they
        // were.
        chamberDistance = Vector3.Distance(ChamberRoundPosition, ForwardPosition);
        maxDistance = Vector3.Distance(BackwardPosition, ForwardPosition);
        ejectDistance = Vector3.Distance(EjectPosition, ForwardPosition);
        lockDistance = maxDistance * LockShare;
        Grabbable ??= Get<PLMGrabbable>();
        if (Grabbable is null)
        {
            Log.Error($"{Object.Name} is missing it's grabbable component.", this);
            return;
        }

        Grabbable.HandGrabbed.Add(OnGrabbed);
        Grabbable.HandReleased.Add(OnReleased);
    }

    protected override void OnEnable() => Grabbable?.CanBeGrabbed = true;

    protected override void OnDisable()
    {
        // A handle that a pull has taken past the eject point stays where it is.
        if (!IsEjectReached)
            Transform.LocalPosition = ForwardPosition;
        Grabbable?.CanBeGrabbed = false;
    }

    protected override void OnFrame()
    {
        if (Grabbable is not { IsHandGrabbed: true })
            return;

        UpdateHandTracking();
        if (isLocked)
        {
            // Without LocksForward, CheckUnlock is true at once, so the lock that is set from the
            // start holds nothing up.
            if (CheckUnlock())
                Unlock();
            else if (LocksForward)
                return;
        }

        var start = Transform.Parent?.ToWorldPoint(handStart) ?? handStart;
        // The result is scaled by Difficulty below. At 0.05, a handle grabbed 0.02 back starts
        // with 0.4; a hand moving 0.04 further adds 0.4, and 0.8 puts the handle 0.04 back.
        var amount = pulledAtGrab + HandTravelScale * Vector3.Dot(handPosition - start, BackDirectionWorld);
        if (amount <= 0)
        {
            Transform.LocalPosition = ForwardPosition;

            // Or the next pull would end as soon as it begins.
            isLockReached = false;
            // Arriving home in the hand loads a round too, without waiting for a release.
            CheckChamberDistance(0);
            return;
        }

        Transform.Position = ForwardPositionWorld + BackDirectionWorld * (Difficulty * amount);
        var distance = Vector3.Distance(Transform.Position, ForwardPositionWorld);
        CheckEject(distance);
        CheckChamberDistance(distance);
        // This must come before the bolt and the parts move, as they read Percent from the clamped
        // position and so do not go past 1.
        ClampPullBack(distance);
        MoveBolt();
        AnimateParts();
        CheckLock(distance);
    }

    protected virtual void CheckLock(float distance)
    {
        if (!LocksForward)
            return;
        if (distance > lockDistance)
        {
            isLockReached = true;
        }
        else if (distance < lockDistance && isLockReached)
        {
            Close();
            isLockReached = false;
        }
    }

    protected virtual bool CheckUnlock() =>
        !LocksForward
        || (TriggerUnlocks
            ? Grabbable is { IsHandGrabbed: true } && Grabbable.HandGrabbers[0].Controller.Trigger > TriggerThreshold
            : handAcceleration.Length() > AccelerationThreshold);

    protected virtual void CheckEject(float distance)
    {
        // The flag lets the event through once per stroke; it is armed again only when the handle
        // comes back below the eject distance.
        if (distance > ejectDistance && !IsEjectReached)
        {
            IsEjectReached = true;
            EjectReached.Raise();
        }
        else if (distance < ejectDistance)
        {
            IsEjectReached = false;
        }
    }

    protected virtual void CheckChamberDistance(float distance)
    {
        if (distance > chamberDistance)
        {
            isChamberReached = true;
        }
        else if (distance == 0 && isChamberReached)
        {
            isChamberReached = false;
            ChamberRound.Raise();
        }
    }

    protected virtual void ClampPullBack(float distance)
    {
        if (distance > maxDistance)
            Transform.LocalPosition = BackwardPosition;
    }

    protected virtual void UpdateHandTracking()
    {
        if (Grabbable!.PrimaryGrabber is not PLMHandGrabber)
            return;
        var position = Grabbable.HandGrabbers[0].TrackedController.Position;
        var step = position - handPosition;
        // This is the change in travel per frame over the frame time, so a steady pull gives 0.
        // Steps of 0.01 and then 0.04 in frames of 0.01 give 3, above the default threshold of 2.
        handAcceleration = (step - handStep) / Time.Delta;
        (handPosition, handStep) = (position, step);
    }

    /// <summary>A bolt that is locked back is only picked up near the end of the track.</summary>
    protected virtual void MoveBolt()
    {
        if (Bolt is null || ejectDistance == 0)
            return;
        if (Percent > BoltPickUp)
            Bolt.IsPushedBack = false;
        if (!Bolt.IsPushedBack)
            Bolt.Move(Percent);
    }

    protected virtual void AnimateParts()
    {
        foreach (var part in AnimatedParts)
            part.Animate(Percent, CycleDirection.Backward);
    }

    protected virtual void OnGrabbed(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (ImmediateReleaseWhenOpen && EmptyOpen && LocksBack)
        {
            // Nothing here moves the slide; running it home is the work of OnReleased.
            Bolt?.IsPushedBack = false;
            grabbable.ForceRelease();
            return;
        }

        handPosition = hand.TrackedController.Position;
        handStep = handAcceleration = Vector3.Zero;
        handStart = Transform.Parent?.ToLocalPoint(handPosition) ?? handPosition;
        // Dividing by Difficulty undoes the scaling in OnFrame, so the handle does not jump when
        // it is grabbed part of the way back. Difficulty must not be 0.
        pulledAtGrab = Vector3.Distance(Transform.Position, ForwardPositionWorld) / Difficulty;
    }

    protected virtual void OnReleased(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        EmptyOpen = false;
        if (Type == PLMCockingHandleType.Pump)
            return;
        if (Object.IsActiveInHierarchy)
            Close();
        else
            SnapForward();
    }

    protected virtual IEnumerator<Wait> ForwardRoutine()
    {
        Grabbable?.CanBeGrabbed = false;
        // The loop stops when less than one step is left, and the exact position is set after it.
        // ForwardSpeed must be above 0 for it to end.
        while (Vector3.Distance(Transform.LocalPosition, ForwardPosition) >= ForwardSpeed * Time.Delta)
        {
            Transform.LocalPosition = Vector3.Approach(Transform.LocalPosition, ForwardPosition, ForwardSpeed * Time.Delta);
            AnimateParts();
            MoveBolt();
            yield return Wait.Frame;
        }

        Transform.LocalPosition = ForwardPosition;
        MoveBolt();
        AnimateParts();
        Grabbable?.CanBeGrabbed = true;
        // The flag is copied and the state cleared before any event is raised, so that a listener
        // that calls PushBack does not have its new state wiped.
        var loads = isChamberReached;
        isChamberReached = IsEjectReached = EmptyOpen = isLockReached = false;
        if (LocksForward)
            Lock();
        if (loads)
            ChamberRound.Raise();
        // Raised after ChamberRound, so listeners find the round already loaded.
        Released.Raise();
    }

    /// <summary>For a gun that was put away with a hand on it.</summary>
    private void SnapForward()
    {
        Transform.LocalPosition = ForwardPosition;
        // No event is raised here, so a stroke cut short in this way loads no round.
        isChamberReached = IsEjectReached = false;
    }

    private Vector3 InWorld(Vector3 position) => Transform.Parent?.ToWorldPoint(position) ?? position;
}
