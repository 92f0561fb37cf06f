/*
 * A thing that a hand carries into reach is hovered, and letting go of it there leads, one fixed
 * update later, through Accept and TryGrab to OnGrabbed, which parents, scales and places it. With
 * GrabsFromHand the hover itself starts the taking. OnReleased undoes the changes from the values
 * saved on the way in, and may refill the socket. While a thing is hovered, its SocketHoverer
 * names the socket that has claimed it, which keeps sockets with overlapping reach from hovering
 * it together.
 */
namespace Verdane.Game.Pellam;

/// <summary>
/// Holds one thing in a set pose: a holster, a rack, the well of a magazine. It takes what a hand lets go of inside it, and gives it back
/// to the next hand that grabs it.
/// </summary>
public class PLMSocket : SocketTraits
{
    private readonly SocketedBody body;
    private SceneObject? previousParent;
    private Vector3 previousScale;
    /// <summary>
    /// Taken before the thing is scaled to fit, because UpdateScale divides by it.
    /// </summary>
    private Vector3 heldSize;
    /// <summary>
    /// Only the latest thing let go of; CanHover and CanGrabEx turn it away until the refusal
    /// routine clears this.
    /// </summary>
    private PLMGrabbable? refused;
    private Routine? refusal;
    private bool isQuitting;
    private bool isSilent;

    public PLMSocket() => body = new SocketedBody(this);

    /// <summary>This object's own.</summary>
    public PLMSocketFilter[] SocketFilters { get; private set; } = [];

    public SocketSpawnEvent SpawnedPrefab { get; } = new();

    /// <summary>Whether the local player may use it.</summary>
    public virtual bool CanInteract { get; set; } = true;

    public bool CanAddGrabbable => CanInteract && !IsShutByParent;

    public override bool IsGrabActivated => !IsGrabbing;

    public override bool IsHoldActive => IsGrabbing;

    public override bool IsSocket => true;

    public override bool AllowSwap => true;

    private bool IsShutByParent => ParentDisablesGrab && ParentGrabbable.Exists() && ParentGrabbable.IsSocketed;

    /// <summary>Whether a thing is of the right kind.</summary>
    public virtual bool IsValid(PLMGrabbable grabbable)
    {
        // IsFree also makes sure that there is a Socketable, which the filters below rely on.
        if (!AllowsStabbing(grabbable) || !SocketRules.IsFree(grabbable))
            return false;

        // Under OR the first filter that accepts settles the answer as true, and under AND the
        // first that refuses settles it as false.
        foreach (var filter in SocketFilters)
        {
            if (filter.IsValid(grabbable.Socketable!) == (FilterCondition == SocketCondition.OR))
                return FilterCondition == SocketCondition.OR;
        }

        // No filter has settled it, so a socket without filters accepts under AND and refuses
        // under OR.
        return FilterCondition == SocketCondition.AND;
    }

    /// <summary>
    /// The test for putting in holds for taking out as well, so a parent in a socket or CanInteract
    /// being off also locks the thing in.
    /// </summary>
    public virtual bool CanGrabbableBeRemoved(PLMHandGrabber hand) => CanRemoveGrabbable && CanAddGrabbable;

    public virtual bool TryGrab(PLMGrabbable grabbable, bool force, bool ignoreGrabSound)
    {
        // OnGrabbed reads this flag, so it silences only a grab that happens within this call. The
        // finally block clears it even when the grab throws, or later grabs would be silent too.
        isSilent = ignoreGrabSound;
        try
        {
            return TryGrab(grabbable, force);
        }
        finally
        {
            isSilent = false;
        }
    }

    public virtual float GetDistanceToGrabber(Vector3 point) => Vector3.Distance(point, (DistanceSource ?? Transform).Position);

    public virtual float GetSquareDistanceToGrabber(Vector3 point) =>
        Vector3.DistanceSquared(point, (DistanceSource ?? Transform).Position);

    /// <summary>A hand reaches for what is in the socket.</summary>
    public virtual void OnHandGrabberEntered()
    {
        foreach (var action in HandGrabActions)
            action.OrNull()?.OnHoverEnter(this, GrabbedTarget, isValid: true);
    }

    public virtual void OnHandGrabberExited()
    {
        foreach (var action in HandGrabActions)
            action.OrNull()?.OnHoverExit(this, GrabbedTarget, isValid: true);
    }

    /// <summary>
    /// A full socket may hover only with ReleasesOnHover, since OnHoverEnter then empties it. The
    /// primary grabber has to be a hand with IsMine whatever GrabbableMustBeHeld says; that setting
    /// only adds that nothing else holds the thing as well. With CheckHandOverlap, a hand without a
    /// SocketBag is refused. Filters are not asked here, so that a thing of the wrong kind can
    /// still be shown as such.
    /// </summary>
    public override bool CanHover(PLMGrabbable grabbable) =>
        SocketRules.IsFree(grabbable)
        && CanInteract
        && (!IsGrabbing || ReleasesOnHover)
        && (grabbable.SocketHoverer is not { } hoverer || hoverer == this)
        && (!GrabbableMustBeHeld || grabbable.GrabberCount == 1)
        && grabbable.PrimaryGrabber is PLMHandGrabber { IsMine: true } hand
        && grabbable != refused
        && (!CheckHandOverlap || hand.SocketBag is { } bag && bag.AllSockets.Contains(this))
        && base.CanHover(grabbable);

    /// <summary>
    /// A thing held elsewhere passes only if its holder allows swapping, as sockets do.
    /// </summary>
    public override bool CanGrab(PLMGrabbable grabbable) =>
        AllowsStabbing(grabbable)
        && (grabbable.PrimaryGrabber is not { } holder || holder == this || holder.AllowSwap)
        && CanGrabEx(grabbable);

    protected override void OnStart()
    {
        base.OnStart();
        if (HoldType == SocketHoldType.RemoveRigidbody)
            Rigidbody ??= GetInParents<Body>();
        SocketRules.AddMissingBag(this);
        FindParent();
        // Read once, so a filter added after the start has no say.
        SocketFilters = [.. Object.GetAll<PLMSocketFilter>()];
        if (HoverActions.Length == 0)
            HoverActions = [.. Object.GetAll<PLMSocketHoverAction>()];
        // Something may have been put in by the next update, in which case Refill does nothing.
        this.ExecuteNextUpdate(Refill);
    }

    protected override void OnQuit() => isQuitting = true;

    /// <summary>Takes what lies in it by itself only where no hand is needed.</summary>
    protected override void CheckGrab()
    {
        if (!GrabbableMustBeHeld)
            base.CheckGrab();
    }

    protected override void CheckHover()
    {
        base.CheckHover();
        // Tried only when the ordinary check has found nothing to hover.
        if (!IsHovering && AllowHovering)
            TakeOverHover();
    }

    protected override void OnBeforeHover(PLMGrabbable grabbable)
    {
        base.OnBeforeHover(grabbable);
        grabbable.SocketHoverer = this;
    }

    protected override void OnAfterHover(PLMGrabbable grabbable)
    {
        base.OnAfterHover(grabbable);
        // A claim made by another socket has to stand, so only this socket's own is cleared.
        if (grabbable.SocketHoverer == this)
            grabbable.SocketHoverer = null;
    }

    protected override void OnHoverEnter(PLMGrabbable grabbable)
    {
        // The old thing has to be out before the new one can go in.
        if (ReleasesOnHover && IsGrabbing)
            ForceRelease();

        // This way needs no release by the player, so it neither listens for one nor runs the
        // hover actions.
        if (GrabsFromHand)
        {
            TakeFromHand(grabbable);
            return;
        }

        grabbable.Released.Add(OnHoveredReleased);
        base.OnHoverEnter(grabbable);
        foreach (var action in HoverActions)
            action.OrNull()?.OnHoverEnter(this, grabbable, IsValid(grabbable));
    }

    protected override void OnHoverExit(PLMGrabbable grabbable)
    {
        // If this listener stayed, letting go of the thing somewhere else later would still bring
        // it into this socket.
        grabbable.Released.Remove(OnHoveredReleased);
        base.OnHoverExit(grabbable);
        foreach (var action in HoverActions)
            action.OrNull()?.OnHoverExit(this, grabbable, IsValid(grabbable));
    }

    protected override void OnGrabbed(PLMGrabArgs args)
    {
        base.OnGrabbed(args);
        var grabbable = args.Grabbable;
        // Parent, scale and size are saved first, because the steps below overwrite them and
        // OnReleased needs the first two.
        previousParent = grabbable.Object.Parent;
        previousScale = grabbable.Transform.LocalScale;
        heldSize = Measure(grabbable);
        grabbable.Object.SetParent(Object);
        OnGrabbableParented(grabbable);
        HandleRigidBodyGrab(grabbable);
        if (!isSilent)
            PlaySocketedSFX(grabbable.Socketable);
        if (args.RaiseEvents)
            Grabbed.Raise(this, grabbable);
    }

    protected override void OnReleased(PLMGrabbable grabbable)
    {
        // Once the game is closing, nothing may be moved back or spawned.
        if (isQuitting)
            return;

        base.OnReleased(grabbable);
        Released.Raise(this, grabbable);
        // Listeners have been told even of a thing that is being destroyed, but the steps below
        // need one that still exists.
        if (grabbable.BeingDestroyed || !grabbable.Exists())
            return;

        body.GiveBack(grabbable);
        grabbable.Object.SetParent(previousParent.OrNull());
        if (ScaleGrabbable)
            grabbable.Transform.LocalScale = previousScale;
        PlayUnsocketedSFX(grabbable.Socketable);
        Refill();
        if (GrabTimeout > 0)
            Refuse(grabbable);
    }

    protected virtual Vector3 GetPositionOffset(PLMGrabbable grabbable) =>
        grabbable.Socketable?.SocketOrientation?.LocalPosition ?? Vector3.Zero;

    protected virtual Quaternion GetRotationOffset(PLMGrabbable grabbable) =>
        grabbable.Socketable?.SocketOrientation?.LocalRotation ?? Quaternion.Identity;

    /// <summary>Where the thing goes within the socket, so that its orientation point comes to lie on it.</summary>
    protected virtual Vector3 GetTargetPosition(PLMGrabbable grabbable) =>
        GetRotationOffset(grabbable).Inverted * (-GetPositionOffset(grabbable) * grabbable.Transform.LocalScale);

    /// <summary>
    /// The inverse cancels the turn of the orientation point, which so ends up aligned with the
    /// socket.
    /// </summary>
    protected virtual Quaternion GetTargetRotation(PLMGrabbable grabbable) => GetRotationOffset(grabbable).Inverted;

    protected virtual void OnGrabbableParented(PLMGrabbable grabbable)
    {
        // The scale comes first, because GetTargetPosition multiplies the offset by it.
        UpdateScale(grabbable);
        PositionGrabbable(grabbable);
        RotateGrabbable(grabbable);
    }

    /// <summary>
    /// With an orientation point at (0, 0, 0.1), no rotation and a scale of 2, the thing goes to
    /// (0, 0, -0.2), and the point itself lands on the socket's origin.
    /// </summary>
    protected virtual void PositionGrabbable(PLMGrabbable grabbable) => grabbable.Transform.LocalPosition = GetTargetPosition(grabbable);

    protected virtual void RotateGrabbable(PLMGrabbable grabbable) => grabbable.Transform.LocalRotation = GetTargetRotation(grabbable);

    protected virtual void HandleRigidBodyGrab(PLMGrabbable grabbable) => body.Take(grabbable);

    protected virtual void PlaySocketedSFX(PLMSocketable? socketable) =>
        PlaySFX(AudioGrabbedOverride ?? socketable?.SocketedClip ?? AudioGrabbedFallback);

    protected virtual void PlayUnsocketedSFX(PLMSocketable? socketable) =>
        PlaySFX(AudioReleasedOverride ?? socketable?.UnsocketedClip ?? AudioReleasedFallback);

    protected virtual void PlaySFX(SoundClip? clip) => SFXPlayer.Current?.PlaySFX(clip, Transform.Position);

    protected virtual void UpdateScale(PLMGrabbable grabbable)
    {
        // A thing without a measurable size keeps its scale, which also avoids a division by zero.
        var longest = MathF.Max(heldSize.X, MathF.Max(heldSize.Y, heldSize.Z));
        if (!ScaleGrabbable || longest <= 0 || grabbable.Socketable is not { } socketable)
            return;
        // With a Size of 0.2 and a longest side of 0.5, the factor is 0.4, before SocketScale and
        // CounterScale are applied.
        grabbable.Transform.LocalScale = socketable.CounterScale * (Size / longest * socketable.SocketScale);
    }

    /// <summary>Upright, since the box round a slanted thing says little about its length.</summary>
    private static Vector3 Measure(PLMGrabbable grabbable)
    {
        var rotation = grabbable.Transform.Rotation;
        // Turned only for the measurement and turned back before returning. A ScaleOverride box
        // takes precedence over the bounds of the model.
        grabbable.Transform.Rotation = Quaternion.Identity;
        var size = grabbable.Socketable?.ScaleOverride is { } box ? box.Bounds.Size : grabbable.ModelBounds.Size;
        grabbable.Transform.Rotation = rotation;
        return size;
    }

    /// <summary>
    /// IsStabbed rules a thing out whatever the settings, IsStabbing only while
    /// CanGrabStabbingGrabbable is off.
    /// </summary>
    private bool AllowsStabbing(PLMGrabbable grabbable) => !grabbable.IsStabbed && (CanGrabStabbingGrabbable || !grabbable.IsStabbing);

    /// <summary>
    /// Leaves out the question of who holds the thing, because TakeFromHand asks while the hand
    /// still has it.
    /// </summary>
    private bool CanGrabEx(PLMGrabbable grabbable) =>
        SocketRules.IsFree(grabbable)
        && (!LinkedGrabbable.Exists() || grabbable == LinkedGrabbable)
        && !grabbable.IsBeingForcedGrabbed
        && IsValid(grabbable)
        && grabbable != refused
        && base.CanGrab(grabbable);

    private void FindParent()
    {
        if (!ParentDisablesGrab || ParentGrabbable.Exists())
            return;

        ParentGrabbable = GetInParents<PLMGrabbable>();
        if (ParentGrabbable is not null)
            return;
        Log.Warning($"{Object.Name}'s socket has ParentDisablesGrab without a ParentGrabbable", this);
        ParentDisablesGrab = false;
    }

    private void Refill()
    {
        // Without the second check, a copy would be made for a socket that is already full.
        if (AutoSpawnPrefab is null || IsGrabbing)
            return;

        var copy = AutoSpawnPrefab.Instantiate(Transform.Position, Transform.Rotation);
        if (copy.Get<PLMGrabbable>() is not { } grabbable)
        {
            Log.Error($"Socket {Object.Name} has a AutoSpawnPrefab without an PLMGrabbable component", this);
            return;
        }

        TryGrab(grabbable, force: true, ignoreGrabSound: true);
        SpawnedPrefab.Raise(this, copy);
    }

    /// <summary>Hovers what another socket hovers without a use for it.</summary>
    private void TakeOverHover()
    {
        foreach (var bag in GrabBags)
        {
            foreach (var candidate in bag.ValidGrabbables)
            {
                // Only a thing claimed by another socket that has no use for it, and that is valid
                // here, is worth taking over.
                if (candidate.SocketHoverer is not { } other || other == this || other.IsValid(candidate) || !IsValid(candidate))
                    continue;
                // CanHover refuses what another socket has claimed, so that hover must end before
                // this socket looks again.
                other.UnhoverGrabbable(other, candidate);
                base.CheckHover();
                return;
            }
        }
    }

    private void TakeFromHand(PLMGrabbable grabbable)
    {
        // IsHeldByOneHand makes sure that there is a primary grabber to release below.
        if (!CanAddGrabbable || !SocketRules.IsHeldByOneHand(grabbable) || !CanGrabEx(grabbable))
            return;
        grabbable.PrimaryGrabber!.ForceRelease();
        // The hand lets go in this update and the socket takes the thing in the next, so the two
        // do not overlap.
        this.ExecuteNextUpdate(() => Accept(grabbable, force: true));
    }

    private void OnHoveredReleased(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        // The hover ends before the grab is even scheduled, so the claim and the hover display do
        // not last into it.
        UnhoverGrabbable(grabber, grabbable);
        this.ExecuteNextFixedUpdate(() => Accept(grabbable, force: false));
    }

    private void Accept(PLMGrabbable grabbable, bool force)
    {
        // Both callers put this off to a later step, in which the thing may be gone or the socket
        // shut, so both are checked again.
        if (grabbable.Exists() && CanAddGrabbable)
            TryGrab(grabbable, force, ignoreGrabSound: false);
    }

    private void Refuse(PLMGrabbable grabbable)
    {
        // An earlier timer would end the new refusal too soon. With a GrabTimeout of 2, one thing
        // let go of at 0 s and another at 1 s, the old timer would clear the second at 2 s instead
        // of 3 s.
        refusal?.Stop();
        refused = grabbable;
        refusal = this.ExecuteAfterSeconds(() => refused = null, GrabTimeout);
    }
}
