namespace Verdane.Game.Pellam;

/// <summary>Something that hovers over and holds a <see cref="PLMGrabbable"/>: a hand, a socket, or a grabber that reaches far.</summary>
public abstract class PLMGrabberBase : Component
{
    private PLMGrabbable? hoverTarget;
    private PLMGrabbable? grabbedTarget;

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

    public bool AllowHovering { get; set; }

    public virtual bool AllowGrabbing { get; set; }

    public bool IsGrabbing => grabbedTarget is not null;

    public bool IsHovering => hoverTarget is not null;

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

    public Vector3 Velocity { get; set; }

    public virtual bool IsMine { get; set; } = true;

    /// <summary>Whether the grabber acts by itself. Other players' grabbers only do what they are told.</summary>
    public virtual bool PerformUpdate { get; set; } = true;

    /// <summary>Whether what is held is still on its way into the grabber.</summary>
    public bool PullingGrabbable { get; protected set; }

    public PLMGrabbable? HoverTarget { get => hoverTarget; protected set => hoverTarget = value; }

    public PLMGrabbable? GrabbedTarget { get => grabbedTarget; protected set => grabbedTarget = value; }

    public virtual bool TryGrab(PLMGrabbable grabbable, bool force = false) => false;

    public virtual void ForceRelease()
    {
    }

    /// <summary>Lets go because another hand takes over.</summary>
    public virtual void HandSwapRelease()
    {
    }

    public virtual bool CanGrab(PLMGrabbable grabbable) => AllowGrabbing && !IsGrabbing;

    public virtual bool CanHover(PLMGrabbable grabbable) => AllowHovering;

    public virtual bool IsGrabberAllowedInGrabbable(PLMGrabbable grabbable) => true;

    public virtual bool IsValidGrabbable(PLMGrabbable grabbable) => false;

    public virtual PLMGrabbable? GetClosestGrabbable() => null;

    public virtual PLMGrabbable? GetClosestGrabbable(Predicate<PLMGrabbable> predicate) => null;

    public void UnhoverGrabbable(PLMGrabberBase grabber, PLMGrabbable? grabbable)
    {
    }

    /// <summary>Whether nothing stands between a point and some part of a thing.</summary>
    public bool CheckForLineOfSight(
        Vector3 rayOrigin, PLMGrabbable grabbable, LayerMask layerMask, float rayMaxDistance = 0.75f, bool useClosestPoint = true) => true;

    /// <summary>The first candidate that may be hovered over.</summary>
    public virtual PLMGrabbable? ClosestValidHover() => null;

    protected virtual void CheckRelease()
    {
    }

    protected virtual void CheckGrab()
    {
    }

    /// <summary>Has whoever holds a thing let go, where this grabber may take over.</summary>
    protected virtual void CheckForceRelease(PLMGrabbable grabbable)
    {
    }

    protected virtual void CheckHover()
    {
    }

    protected virtual void CheckUnHover()
    {
    }

    /// <summary>The last chance to call a grab off before anything has changed.</summary>
    protected virtual void OnBeforeGrabbed(PLMGrabArgs args)
    {
    }

    protected virtual void OnGrabbed(PLMGrabArgs args)
    {
    }

    protected virtual void OnAfterGrabbed(PLMGrabbable grabbable)
    {
    }

    protected virtual void OnReleased(PLMGrabbable grabbable)
    {
    }

    protected virtual void OnBeforeHover(PLMGrabbable grabbable)
    {
    }

    protected virtual void OnAfterHover(PLMGrabbable grabbable)
    {
    }

    protected virtual void OnHoverEnter(PLMGrabbable grabbable)
    {
    }

    protected virtual void OnHoverExit(PLMGrabbable grabbable)
    {
    }
}
