namespace Verdane.Game.Pellam;

/// <summary>Something that hovers over and holds a <see cref="PLMGrabbable"/>: a hand, a socket, or a grabber that reaches far.</summary>
public abstract class PLMGrabberBase : Component
{
    public VRGrabberEvent BeforeGrabbed { get; } = new();

    public VRGrabberEvent Grabbed { get; } = new();

    public VRGrabberEvent Released { get; } = new();

    public VRGrabberEvent BeforeHoverEnter { get; } = new();

    public VRGrabberEvent HoverEnter { get; } = new();

    public VRGrabberEvent HoverExit { get; } = new();

    /// <summary>Where candidates come from, the first bag first.</summary>
    public List<PLMGrabbableBag> GrabBags { get; } = [];

    /// <summary>Joins <see cref="GrabBags"/> at the start.</summary>
    public PLMGrabbableBag? GrabBag { get; init; }

    public virtual Quaternion ControllerRotation { get; set; } = Quaternion.Identity;

    public bool AllowHovering { get; set; } = true;

    public virtual bool AllowGrabbing { get; set; } = true;

    public bool IsGrabbing => GrabbedTarget.Exists();

    public bool IsHovering => HoverTarget.Exists();

    /// <summary>Whether the grabber is to take what it can in this frame.</summary>
    public virtual bool IsGrabActivated { get; set; }

    /// <summary>Whether the grabber keeps what it holds.</summary>
    public virtual bool IsHoldActive { get; set; }

    public virtual bool IsHandGrabber => false;

    public virtual bool IsSocket => false;

    /// <summary>Whether any other grabber may take what this one holds.</summary>
    public virtual bool AllowSwap => false;

    public Body? Rigidbody { get; protected set; }

    /// <summary>Where what is held is attached.</summary>
    public virtual Transform? GrabPoint { get; set; }

    public virtual Vector3 JointAnchorWorldPosition => Transform.Position;

    public virtual bool IsMine { get; set; } = true;

    /// <summary>Whether the grabber acts by itself. Other players' grabbers only do what they are told.</summary>
    public virtual bool PerformUpdate { get; set; } = true;

    /// <summary>Whether what is held is still on its way into the grabber.</summary>
    public bool PullingGrabbable { get; internal set; }

    public PLMGrabbable? HoverTarget { get; protected set; }

    public PLMGrabbable? GrabbedTarget { get; protected set; }

    public virtual bool TryGrab(PLMGrabbable grabbable, bool force = false)
    {
        if (!force && !CanGrab(grabbable))
            return false;

        CheckForceRelease(grabbable);
        GrabGrabbable(grabbable);
        return true;
    }

    public virtual void ForceRelease()
    {
        if (IsGrabbing)
            ReleaseGrabbable(GrabbedTarget!);
    }

    /// <summary>Lets go because another hand takes over.</summary>
    public virtual void HandSwapRelease()
    {
        if (IsGrabbing)
            ReleaseGrabbable(GrabbedTarget!, isHandSwap: true);
    }

    public virtual bool CanGrab(PLMGrabbable grabbable) => AllowGrabbing && !IsGrabbing;

    public virtual bool CanHover(PLMGrabbable grabbable) => AllowHovering;

    public virtual bool IsGrabberAllowedInGrabbable(PLMGrabbable grabbable) => true;

    public virtual bool IsValidGrabbable(PLMGrabbable grabbable)
    {
        foreach (var bag in GrabBags)
        {
            if (bag.ValidGrabbables.Contains(grabbable))
                return true;
        }

        return false;
    }

    public virtual PLMGrabbable? GetClosestGrabbable() => GetClosestGrabbable(static _ => true);

    public virtual PLMGrabbable? GetClosestGrabbable(Predicate<PLMGrabbable> predicate)
    {
        foreach (var bag in GrabBags)
        {
            if (bag.ClosestGrabbable.OrNull() is { } closest && predicate(closest))
                return closest;
        }

        return null;
    }

    /// <summary>Ends a grabber's hover, this one's own or another's.</summary>
    public void UnhoverGrabbable(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        try
        {
            if (grabbable.Exists())
            {
                grabbable.OnHoverExit(grabber);
                grabbable.HoverExit.Raise(grabber, grabbable);
            }

            if (!grabber.IsHovering)
                return;
            grabber.OnHoverExit(grabbable);
            grabber.HoverExit.Raise(grabber, grabbable);
        }
        finally
        {
            // A listener that fails must not leave the grabber hovering for ever.
            grabber.HoverTarget = null;
            OnAfterHover(grabbable);
        }
    }

    /// <summary>Whether nothing stands between a point and some part of a thing.</summary>
    public bool CheckForLineOfSight(
        Vector3 rayOrigin, PLMGrabbable grabbable, LayerMask layerMask, float rayMaxDistance = 0.75f, bool useClosestPoint = true) =>
        new LineOfSight(rayOrigin, grabbable, layerMask, rayMaxDistance, useClosestPoint).IsClear();

    /// <summary>The first candidate that may be hovered over.</summary>
    public virtual PLMGrabbable? ClosestValidHover()
    {
        foreach (var bag in GrabBags)
        {
            foreach (var candidate in bag.ValidGrabbables)
            {
                if (candidate.Exists() && CanHover(candidate))
                    return candidate;
            }
        }

        return null;
    }

    protected override void OnCreate() => Rigidbody ??= Get<Body>();

    protected override void OnStart()
    {
        PLMManager.Current?.RegisterGrabber(this);
        if (GrabBag is not null && !GrabBags.Contains(GrabBag))
            GrabBags.Add(GrabBag);
        foreach (var bag in GrabBags)
            bag.Grabber = this;
    }

    protected override void OnFrame()
    {
        if (!PerformUpdate)
            return;

        CheckUnHover();
        CheckRelease();
        CheckHover();
        CheckGrab();
    }

    protected override void OnDestroy()
    {
        // What a player who leaves held would stay taken for ever.
        if (Object.Scene is { IsLoaded: true })
            ForceRelease();

        // Things from a pool outlive the map, which they would keep in memory.
        HoverTarget?.Destroyed.Remove(OnHoveredDestroyed);
        GrabbedTarget?.Destroyed.Remove(OnGrabbedDestroyed);
        PLMManager.Current?.UnregisterGrabber(this);
    }

    protected virtual void CheckUnHover()
    {
        if (IsHovering && ClosestValidHover() != HoverTarget)
            UnhoverGrabbable(this, HoverTarget!);
    }

    protected virtual void CheckRelease()
    {
        if (IsGrabbing && !IsHoldActive)
            ReleaseGrabbable(GrabbedTarget!);
    }

    protected virtual void CheckHover()
    {
        if (!IsHovering && AllowHovering && ClosestValidHover() is { } closest)
            HoverGrabbable(closest);
    }

    protected virtual void CheckGrab()
    {
        if (!IsGrabActivated || !AllowGrabbing)
            return;

        foreach (var bag in GrabBags)
        {
            foreach (var candidate in bag.ValidGrabbables)
            {
                if (IsGrabbing || (candidate.Exists() && TryGrab(candidate)))
                    return;
            }
        }
    }

    /// <summary>Has whoever holds a thing let go, where this grabber may take over.</summary>
    protected virtual void CheckForceRelease(PLMGrabbable grabbable)
    {
        if (grabbable.PrimaryGrabber is not { } holder || holder == this)
            return;

        if (grabbable.IsBeingForcedGrabbed || holder.AllowSwap)
            holder.ForceRelease();
        else if (grabbable.HoldType == PLMHoldType.AllowSwap && holder.IsHandGrabber && IsHandGrabber)
            holder.HandSwapRelease();
    }

    protected void HoverGrabbable(PLMGrabbable grabbable)
    {
        if (IsHovering || !IsGrabberAllowedInGrabbable(grabbable))
            return;

        OnBeforeHover(grabbable);
        BeforeHoverEnter.Raise(this, grabbable);
        HoverTarget = grabbable;
        grabbable.OnHoverEnter(this);
        OnHoverEnter(grabbable);
        grabbable.HoverEnter.Raise(this, grabbable);
        HoverEnter.Raise(this, grabbable);
    }

    protected void GrabGrabbable(PLMGrabbable grabbable, bool raiseEvents = true)
    {
        if (raiseEvents)
            BeforeGrabbed.Raise(this, grabbable);
        grabbable.OnBeforeGrabbed(this);

        var args = new PLMGrabArgs(grabbable, raiseEvents);
        OnBeforeGrabbed(args);
        if (!args.Cancel)
        {
            GrabbedTarget = grabbable;
            OnGrabbed(args);
        }

        if (args.Cancel)
        {
            grabbable.Destroyed.Remove(OnGrabbedDestroyed);
            GrabbedTarget = null;
            grabbable.OnGrabCanceled(this);
            return;
        }

        grabbable.OnGrabbed(this);
        OnAfterGrabbed(grabbable);
    }

    protected void ReleaseGrabbable(PLMGrabbable grabbable, bool raiseEvents = true, bool isHandSwap = false)
    {
        OnReleased(grabbable);
        grabbable.OnReleased(this);
        if (!raiseEvents)
            return;

        grabbable.Released.Raise(this, grabbable);
        if (this is PLMHandGrabber hand)
        {
            grabbable.HandReleased.Raise(hand, grabbable);
            if (!grabbable.IsHandGrabbed && !isHandSwap)
                grabbable.HandFullReleased.Raise(hand, grabbable);
        }
        else if (this is PLMSocket socket)
        {
            grabbable.UnSocketed.Raise(socket, grabbable);
        }
    }

    /// <summary>The last chance to call a grab off before anything has changed.</summary>
    protected virtual void OnBeforeGrabbed(PLMGrabArgs args)
    {
    }

    /// <summary>Takes hold. Whoever derives from this also raises <see cref="Grabbed"/>.</summary>
    protected virtual void OnGrabbed(PLMGrabArgs args) => args.Grabbable.Destroyed.Add(OnGrabbedDestroyed);

    protected virtual void OnAfterGrabbed(PLMGrabbable grabbable)
    {
    }

    /// <summary>Lets go. Whoever derives from this also raises <see cref="Released"/>.</summary>
    protected virtual void OnReleased(PLMGrabbable grabbable)
    {
        GrabbedTarget = null;
        grabbable.Destroyed.Remove(OnGrabbedDestroyed);
    }

    protected virtual void OnBeforeHover(PLMGrabbable grabbable)
    {
    }

    protected virtual void OnAfterHover(PLMGrabbable grabbable)
    {
    }

    protected virtual void OnHoverEnter(PLMGrabbable grabbable) => grabbable.Destroyed.Add(OnHoveredDestroyed);

    protected virtual void OnHoverExit(PLMGrabbable grabbable) => grabbable.Destroyed.Remove(OnHoveredDestroyed);

    private void OnGrabbedDestroyed(PLMGrabbable grabbable)
    {
        if (GrabbedTarget == grabbable)
            OnReleased(grabbable);
    }

    private void OnHoveredDestroyed(PLMGrabbable grabbable)
    {
        if (HoverTarget != grabbable)
            return;

        HoverTarget = null;
        OnHoverExit(grabbable);
        HoverExit.Raise(this, grabbable);
    }
}
