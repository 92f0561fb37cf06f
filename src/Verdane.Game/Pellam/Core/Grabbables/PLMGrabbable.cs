/*
 * Keeps the record of who holds one object, by which joint and in which socket, and of what its
 * body gets back once nothing holds it. A grab runs through OnBeforeGrabbed, which saves the free
 * body and enters the grabber in the lists, and then through OnGrabbed, which settles the socket
 * and raises the events. OnReleased takes the grabber out again, while OnGrabCanceled does so for
 * a grab that came to nothing. Both restore the body only when the last holder is gone. Hands also
 * feed a velocity history for throws, and a part that needs another thing held listens for the
 * release of that thing.
 */
namespace Verdane.Game.Pellam;

/// <summary>Something that hands and sockets can hold. It never takes hold by itself: grabbers tell it what they do.</summary>
public class PLMGrabbable : GrabbableTraits
{
    private readonly GrabbableColliders colliders = new();
    private readonly VelocityHistory history = new();
    /// <summary>
    /// One joint for each grabber. The entry also tells whether a joint that broke is still the one
    /// in use, which AddJoint checks before it makes the grabber let go.
    /// </summary>
    private readonly Dictionary<PLMGrabberBase, SixAxisJoint> joints = [];
    private readonly FreeBodyState freeState;

    /// <summary>
    /// Made here because a field initializer cannot refer to the object itself.
    /// </summary>
    public PLMGrabbable() => freeState = new FreeBodyState(this);

    public VRGrabberEvent Activated { get; } = new();

    public VRGrabberEvent Deactivated { get; } = new();

    public VRGrabberEvent Grabbed { get; } = new();

    public VRGrabberEvent Released { get; } = new();

    public VRGrabberEvent HoverEnter { get; } = new();

    public VRGrabberEvent HoverExit { get; } = new();

    public VRGrabbableEvent Collided { get; } = new();

    public VRGrabbableEvent Destroyed { get; } = new();

    public VRHandGrabberEvent HandGrabbed { get; } = new();

    public VRHandGrabberEvent HandReleased { get; } = new();

    /// <summary>The last hand has let go, and not because another took over.</summary>
    public VRHandGrabberEvent HandFullReleased { get; } = new();

    public VRSocketEvent Socketed { get; } = new();

    public VRSocketEvent UnSocketed { get; } = new();

    public virtual bool IsMine { get; set; } = true;

    public bool CanBeGrabbed { get; set; } = true;

    /// <summary>
    /// Follows Socket, which OnGrabbed and OnReleased set. Between OnBeforeGrabbed and OnGrabbed a
    /// socket is therefore already among the Grabbers while this is still false.
    /// </summary>
    public bool IsSocketed => Socket is not null;

    public bool IsBeingForcedGrabbed { get; set; }

    /// <summary>Whether it stays in its place when the hand on it goes away, as a door, a lever or a ledge does.</summary>
    public bool IsFixture => Stationary || IsClimbable || Rigidbody.OrNull() is null or { IsKinematic: true }
        || Object.Get<HingeJoint>() is { Enabled: true } || (Object.Get<SixAxisJoint>() is { } joint && HangsInPlace(joint));

    public bool IsClimbable { get; private set; }

    public bool IsStabbing { get; set; }

    public bool IsStabbed => Stabbable.OrNull() is { IsStabbed: true };

    public bool BeingDestroyed { get; private set; }

    public bool IsSetuped { get; private set; }

    /// <summary>The object's own, unless content names another.</summary>
    public Body? Rigidbody { get; set; }

    public Collider[] Colliders => colliders.Solids;

    public Collider[] Triggers => colliders.Triggers;

    public Collider[] AdditionalIgnoreColliders => colliders.Extra;

    public bool HasConcaveColliders => colliders.AreConcave;

    public bool FilterGrabColliders => GrabColliders.Length > 0;

    /// <summary>
    /// Filled by LoadGrabPoints with those GrabPoints that exist, are active and carry a
    /// PLMPosableGrabPoint at that moment, so it can be shorter than GrabPoints. One that becomes
    /// active later is missing until the points are loaded again.
    /// </summary>
    public List<PLMPosableGrabPoint> GrabPointsMeta { get; } = [];

    /// <summary>The grab points that hands are on.</summary>
    public HashSet<Transform> HeldGrabPoints { get; } = [];

    /// <summary>Whatever holds this, in the order in which it took hold.</summary>
    public List<PLMGrabberBase> Grabbers { get; } = [];

    /// <summary>
    /// The hands among the Grabbers, kept in step by AddGrabber and RemoveGrabber. The velocity
    /// history and the hand settings go by this list, so a socket does not affect them.
    /// </summary>
    public List<PLMHandGrabber> HandGrabbers { get; } = [];

    public PLMGrabberBase? PrimaryGrabber { get; private set; }

    public PLMHandGrabber? LeftHandGrabber { get; private set; }

    public PLMHandGrabber? RightHandGrabber { get; private set; }

    public bool IsLeftHandGrabbed => LeftHandGrabber is not null;

    public bool IsRightHandGrabbed => RightHandGrabber is not null;

    public bool IsHandGrabbed => HandGrabbers.Count > 0;

    public int GrabberCount => Grabbers.Count;

    /// <summary>A socket counts too.</summary>
    public bool IsBeingHeld => Grabbers.Count > 0;

    public bool IsJointGrab => TrackingType != PLMGrabTracking.None;

    public PLMSocketable? Socketable { get; private set; }

    public PLMSocket? Socket { get; private set; }

    /// <summary>Where this returns whenever it is let go.</summary>
    public PLMSocket? LinkedSocket { get; set; }

    /// <summary>The socket that is about to take this.</summary>
    public PLMSocket? SocketHoverer { get; set; }

    public PLMRequireOtherGrabbable? RequiredGrabbableComponent { get; private set; }

    /// <summary>What must be held for this to be held.</summary>
    public PLMGrabbable? RequiredGrabbable => RequiredGrabbableComponent?.Grabbable.OrNull();

    public bool RequiresGrabbable => RequiredGrabbable is not null;

    /// <summary>
    /// The component cannot be null behind the first test, because RequiredGrabbable is read
    /// through it.
    /// </summary>
    public bool DropOnRequiredReleased => RequiresGrabbable && RequiredGrabbableComponent!.DropIfReleased;

    /// <summary>Whether the hand goes over to it when it is let go.</summary>
    public bool GrabRequiredIfReleased => RequiredGrabbableComponent is { GrabRequiredIfReleased: true };

    public List<PLMStabber> Stabbers { get; } = [];

    public PLMStabbable? Stabbable { get; set; }

    /// <summary>Around all that is drawn of this.</summary>
    public Bounds ModelBounds => Object.GetRendererBounds();

    /// <summary>Whether the body had gravity before it was taken.</summary>
    public bool WasGravity => freeState.WasGravity;

    public bool WasKinematic => freeState.WasKinematic;

    /// <summary>
    /// Lets a single hand have TwoHandJointSettings. A change reaches the holding hands at once,
    /// and has no effect while TwoHandJointSettings is null.
    /// </summary>
    public bool ForceTwoHandSettings
    {
        get;
        set
        {
            field = value;
            UpdateHandSettings();
        }
    }

    public void ForceRelease()
    {
        // Goes through a copy, because a grabber that lets go is taken out of Grabbers, and a list
        // that changes during a foreach throws.
        foreach (var grabber in Grabbers.ToArray())
            grabber.ForceRelease();
    }

    /// <inheritdoc cref="VelocityHistory.GetAverageVelocity"/>
    public Vector3 GetAverageVelocity(int frames, int start, bool takePeak = false, int nPeak = 3) =>
        history.GetAverageVelocity(frames, start, takePeak, nPeak);

    public Vector3 GetAverageAngularVelocity(int frames, int start) => history.GetAverageAngularVelocity(frames, start);

    /// <summary>Whether a hand of another player holds this, and nothing but hands took hold before it.</summary>
    public bool AnyGrabberNotMine()
    {
        foreach (var grabber in Grabbers)
        {
            // The order of the holders decides: a socket followed by another player's hand gives
            // false, the same two the other way round give true.
            if (!grabber.IsHandGrabber)
                return false;
            if (!grabber.IsMine)
                return true;
        }

        return false;
    }

    public void IgnoreCollision(PLMGrabbable other, bool ignore) => Colliders.IgnoreCollision(other.Colliders, ignore);

    public bool IsIgnoreCollider(Collider collider) => colliders.IsIgnored(collider);

    /// <summary>
    /// All conditions must hold together. The last three bind only in their own case: the force
    /// grab flag for ForceGrab, an occupied point only if it is OneHandOnly, and SocketGrabPoints
    /// only for Socket and only if content has listed any.
    /// </summary>
    public virtual bool GrabPointValid(PLMHandGrabber hand, PLMPosableGrabPoint grabPoint, GrabpointFilter filter) =>
        grabPoint.IsLive && grabPoint.PoserIndex == hand.PoserIndex
        && (hand.HandSide == PLMHandSide.Left ? grabPoint.LeftHand : grabPoint.RightHand)
        && GrabPointChoice.AngleTo(hand, grabPoint) <= grabPoint.AllowedAngleDifference
        && (filter != GrabpointFilter.ForceGrab || grabPoint.IsForceGrabbable)
        && !(grabPoint.OneHandOnly && HeldGrabPoints.Contains(grabPoint.Transform))
        && (filter != GrabpointFilter.Socket || SocketGrabPoints.Length == 0 || SocketGrabPoints.Contains(grabPoint));

    /// <summary>The one nearest to a hand of those that suit it.</summary>
    public PLMPosableGrabPoint? GetGrabPoint(PLMHandGrabber hand, GrabpointFilter filter) => GrabPointChoice.Nearest(this, hand, filter);

    public Transform? GetGrabPointTransform(PLMHandGrabber hand, GrabpointFilter filter) => GetGrabPoint(hand, filter)?.Transform;

    /// <summary>From a point to the nearest grab point, or to the object if it has none.</summary>
    public virtual float GetDistanceToGrabber(Vector3 point) => MathF.Sqrt(GetSquareDistanceToGrabber(point));

    /// <summary>
    /// Spares the square root where distances are only compared. It goes by GrabPoints rather than
    /// GrabPointsMeta, so points without a pose count too.
    /// </summary>
    public virtual float GetSquareDistanceToGrabber(Vector3 point)
    {
        if (GrabPoints.Count == 0)
            return Vector3.DistanceSquared(point, Transform.Position);

        // Starts at infinity so that the first point always replaces it. Points 2 and 0.5 away
        // give squares of 4 and 0.25, so the result is 0.25, and GetDistanceToGrabber turns that
        // into 0.5.
        var least = float.PositiveInfinity;
        foreach (var grabPoint in GrabPoints)
            least = MathF.Min(least, Vector3.DistanceSquared(point, grabPoint.Position));
        return least;
    }

    public void DisableCollision() => colliders.SetEnabled(false);

    public void EnableCollision() => colliders.SetEnabled(true);

    public void SetAllToTrigger() => colliders.SetTriggers(true);

    public void ResetToNonTrigger() => colliders.SetTriggers(false);

    /// <summary>Takes note of the joint by which a grabber holds this. If it breaks, the grabber lets go.</summary>
    public void AddJoint(SixAxisJoint joint, PLMGrabberBase grabber)
    {
        joints[grabber] = joint;
        // The release waits for the next fixed update. By then the grabber may have let go or have
        // another joint, and the comparison keeps the old joint's break from ending the new hold.
        joint.Broke += _ => this.ExecuteNextFixedUpdate(() =>
        {
            if (joints.GetValueOrDefault(grabber) == joint)
                grabber.ForceRelease();
        });
    }

    /// <summary>Takes away the joint by which a grabber holds this.</summary>
    public void RemoveJoint(PLMGrabberBase grabber)
    {
        // One that lived on to the end of the frame would pull at what is already thrown.
        if (joints.Remove(grabber, out var joint) && joint.Exists())
            joint.DestroyComponentNow();
    }

    /// <summary>A holding hand uses this.</summary>
    protected internal virtual void OnActivate(PLMGrabberBase grabber) => Activated.Raise(grabber, this);

    protected internal virtual void OnDeactivate(PLMGrabberBase grabber) => Deactivated.Raise(grabber, this);

    protected internal virtual void OnBeforeGrabbed(PLMGrabberBase grabber)
    {
        LogWhenVerbose(nameof(OnBeforeGrabbed));
        // Only the first holder saves, and before AddGrabber, which makes IsBeingHeld true. A
        // second hand would otherwise save the body as the first one's grab had left it, and the
        // release would restore that.
        if (!IsBeingHeld)
            freeState.Save();
        AddGrabber(grabber);
    }

    /// <summary>
    /// Undoes OnBeforeGrabbed without what belongs to a finished hold: Socket stays as it is, and
    /// nothing is sent back to the linked socket. If another grabber still holds this, the body
    /// keeps its held state.
    /// </summary>
    protected internal virtual void OnGrabCanceled(PLMGrabberBase grabber)
    {
        LogWhenVerbose(nameof(OnGrabCanceled));
        RemoveGrabber(grabber);
        RemoveJoint(grabber);
        if (!IsBeingHeld)
            ResetRigidBody();
    }

    protected internal virtual void OnGrabbed(PLMGrabberBase grabber)
    {
        LogWhenVerbose(nameof(OnGrabbed));
        // Looked up among all holders, not taken from the new one, so a hand that grabs a socketed
        // thing does not clear it. It comes before the events so that their listeners see the new
        // value.
        Socket = Grabbers.OfType<PLMSocket>().FirstOrDefault();
        Grabbed.Raise(grabber, this);
        if (grabber is PLMHandGrabber hand)
            HandGrabbed.Raise(hand, this);
        else if (grabber is PLMSocket socket)
            Socketed.Raise(socket, this);

        // Listens only if the required thing is held at this moment.
        if (DropOnRequiredReleased && RequiredGrabbable is { IsBeingHeld: true } required)
        {
            // Removed first so that a second grabber on this part does not add the same listener
            // twice.
            required.Released.Remove(OnRequiredGrabbableReleased);
            required.Released.Add(OnRequiredGrabbableReleased);
        }
    }

    protected internal virtual void OnReleased(PLMGrabberBase grabber)
    {
        LogWhenVerbose(nameof(OnReleased));
        RequiredGrabbable?.Released.Remove(OnRequiredGrabbableReleased);
        RemoveGrabber(grabber);
        IsBeingForcedGrabbed = false;
        RemoveJoint(grabber);
        // Must follow RemoveGrabber, or a socket that has just let go would be found again.
        Socket = Grabbers.OfType<PLMSocket>().FirstOrDefault();
        // The rest is for the last holder. When a hand leaves while a socket already holds this,
        // the body stays as it is.
        if (IsBeingHeld || !IsLive)
            return;

        ResetRigidBody();
        freeState.CalmDownLater();
        // Waiting until the next update leaves time for another grabber to take hold, in which
        // case ReturnToLinkedSocket does nothing.
        if (LinkedSocket.Exists())
            this.ExecuteNextUpdate(ReturnToLinkedSocket);
    }

    protected internal virtual void OnHoverEnter(PLMGrabberBase grabber)
    {
    }

    protected internal virtual void OnHoverExit(PLMGrabberBase grabber)
    {
    }

    protected override void OnCreate()
    {
        Rigidbody ??= Get<Body>();
        FindColliders();
        // Points set by content win over those found. This has to come before LoadGrabPoints,
        // which reads the list.
        if (GrabPoints.Count == 0)
            GrabPoints.AddRange(GrabPointChoice.FindBelow(Object));
        LoadGrabPoints();

        Socketable = Get<PLMSocketable>();
        if (Socketable is { SocketOrientation: null })
            Socketable.SocketOrientation = Object.Child("SocketOrientation").Transform;
        if (AutoApplyLayer && PLMSettings.Instance.AutoApplyGrabbableLayer)
            Object.SetLayerRecursive(PLMLayers.Grabbable);

        RequiredGrabbableComponent = Get<PLMRequireOtherGrabbable>();
        IsClimbable = Get<PLMClimbable>() is not null;
        Object.GetAll(Stabbers);
        Stabbable ??= GetInChildren<PLMStabbable>();
        // Without a body there is nothing a joint could draw to the hand, so the hand has to go to
        // the thing. It relies on the lookup of Rigidbody above, and never clears what content has
        // set.
        Stationary |= IsJointGrab && Rigidbody is null;
    }

    protected override void OnStart()
    {
        if (StartingSocket.OrNull() is { } socket)
        {
            // Both ends are set together, so that the thing knows its socket and the socket knows
            // its thing.
            if (LinkStartingSocket)
                (LinkedSocket, socket.LinkedGrabbable) = (socket, this);
            // Runs after this method has ended, when IsSetuped is already true.
            this.ExecuteNextUpdate(() => socket.TryGrab(this, force: false, ignoreGrabSound: true));
        }

        IsSetuped = true;
    }

    protected override void OnPhysicsStep()
    {
        // Samples are taken only while a hand holds this, and they stay after the release until a
        // first hand takes hold again, so a throw can still be read from them. Without a body the
        // velocity counts as zero, but the turning is still tracked.
        if (IsHandGrabbed)
            history.Track(Rigidbody.OrNull()?.Velocity ?? Vector3.Zero, Transform.Rotation);
    }

    protected override void OnContactEnter(in Contact contact) => Collided.Raise(this);

    protected override void OnDestroy()
    {
        // Nothing is announced when the whole scene goes away, only when this is destroyed in a
        // loaded one.
        if (Object.Scene is not { IsLoaded: true })
            return;

        BeingDestroyed = true;
        Destroyed.Raise(this);
        // Cleared after the event, so that its listeners can still see who held this.
        Grabbers.Clear();
    }

    protected virtual void LoadGrabPoints()
    {
        GrabPointsMeta.Clear();
        foreach (var grabPoint in GrabPoints)
        {
            if (grabPoint.Exists() && grabPoint.Object.IsActiveInHierarchy && grabPoint.Object.Get<PLMPosableGrabPoint>() is { } posable)
                GrabPointsMeta.Add(posable);
        }

        // Needs the finished list from the loop above. Each point is given all points of its
        // group, itself included: with groups 1, 1 and 2, the first two each get both, and the
        // third gets only itself.
        foreach (var point in GrabPointsMeta)
        {
            foreach (var other in GrabPointsMeta)
            {
                if (other.Group == point.Group)
                    point.AddGroupedGrabPoint(other);
            }
        }
    }

    protected virtual void FindColliders()
    {
        var found = new List<Collider>();
        foreach (var root in CollisionParents)
            root.OrNull()?.Object.GetAllInChildren(found);
        // Tests whether roots were named, not whether anything was found. If roots are listed but
        // gone, there is no fallback to the object's own colliders.
        if (CollisionParents.Count == 0)
            GrabbableColliders.Collect(Object, this, found);
        colliders.Set(found, ExtraIgnoreCollisionParents);
    }

    /// <summary>
    /// Called when the hand has left Grabbers but is still in HandGrabbers and in its left or right
    /// property.
    /// </summary>
    protected virtual void OnBeforeHandGrabberRemoved(PLMHandGrabber hand)
    {
    }

    /// <summary>
    /// An override should call this one, or the left or right property keeps a hand that is gone
    /// and the remaining hand keeps its two-hand settings.
    /// </summary>
    protected virtual void OnAfterHandGrabberRemoved(PLMHandGrabber hand)
    {
        if (hand.HandSide == PLMHandSide.Left)
            LeftHandGrabber = null;
        else
            RightHandGrabber = null;

        hand.OverrideHandSettings(null);
        hand.UpdateGrabbableCOM(this);
        UpdateHandSettings();
    }

    protected virtual void OnAfterHandGrabberAdded(PLMHandGrabber hand)
    {
        if (hand.HandSide == PLMHandSide.Left)
            LeftHandGrabber = hand;
        else
            RightHandGrabber = hand;

        UpdateHandSettings();
    }

    /// <summary>Has the holding hands follow their controllers as firmly as suits what they hold.</summary>
    protected virtual void UpdateHandSettings()
    {
        // With two-hand settings and two hands, both get them. When one leaves, the count falls to
        // 1 and the other gets OneHandJointSettings, unless ForceTwoHandSettings is on.
        if (TwoHandJointSettings is { } settings && (HandGrabbers.Count > 1 || ForceTwoHandSettings))
        {
            foreach (var hand in HandGrabbers)
                hand.OverrideHandSettings(settings);
        }
        else if (HandGrabbers is [var first, ..])
        {
            first.OverrideHandSettings(OneHandJointSettings);
        }
    }

    /// <summary>Gives the body back what it had before anything held it.</summary>
    protected virtual void ResetRigidBody() => freeState.Restore();

    private void AddGrabber(PLMGrabberBase grabber)
    {
        // A grabber that is already entered changes nothing, so it cannot stand in the lists
        // twice.
        if (Grabbers.Contains(grabber))
            return;

        // Asked before the grabber is added, while IsBeingHeld still speaks of the others.
        if (!IsBeingHeld)
            PrimaryGrabber = grabber;
        Grabbers.Add(grabber);
        LogWhenVerbose(nameof(AddGrabber), $" [{GrabberCount}]");
        if (grabber is not PLMHandGrabber hand)
            return;

        // The first hand starts afresh, or samples of an earlier hold would count towards the next
        // throw. The present rotation is the base for the first angular velocity.
        if (!IsHandGrabbed)
            history.Restart(Transform.Rotation);
        // Added before the call below, because UpdateHandSettings counts the hands in this list.
        HandGrabbers.Add(hand);
        OnAfterHandGrabberAdded(hand);
    }

    private void RemoveGrabber(PLMGrabberBase grabber)
    {
        // A grabber that is not in the list skips the hand steps, so removing it twice does no
        // harm.
        if (Grabbers.Remove(grabber) && grabber is PLMHandGrabber hand)
        {
            OnBeforeHandGrabberRemoved(hand);
            HandGrabbers.Remove(hand);
            OnAfterHandGrabberRemoved(hand);
        }

        // A sole remaining holder becomes the primary one, and with none left this is null, which
        // ReturnToLinkedSocket takes as free.
        if (Grabbers.Count < 2)
            PrimaryGrabber = Grabbers.FirstOrDefault();
        LogWhenVerbose(nameof(RemoveGrabber), $" [{GrabberCount}]");
    }

    /// <summary>Whether the joint hangs its body on the world, as a door's does, or on such a door, as its handle's does.</summary>
    private static bool HangsInPlace(SixAxisJoint joint) =>
        joint.ConnectedBody is not { } body || body.Object.Get<SixAxisJoint>() is { ConnectedBody: null };

    private void ReturnToLinkedSocket()
    {
        if (PrimaryGrabber is null)
            LinkedSocket.OrNull()?.TryGrab(this, force: true, ignoreGrabSound: false);
    }

    private void OnRequiredGrabbableReleased(PLMGrabberBase grabber, PLMGrabbable required)
    {
        // Listens for one release only; the next OnGrabbed adds it again.
        required.Released.Remove(OnRequiredGrabbableReleased);
        if (!IsBeingHeld)
            return;

        // Remembered before ForceRelease, because letting go changes PrimaryGrabber, and this
        // holder is the one that may take the whole afterwards.
        var holder = PrimaryGrabber;
        ForceRelease();
        if (GrabRequiredIfReleased)
            holder?.TryGrab(required);
    }

    private void LogWhenVerbose(string step, string more = "")
    {
        if (PLMSettings.Instance.VerboseGrabbableEvents)
            Log.Info($"{Object.Name}:{step}{more}", this);
    }
}
