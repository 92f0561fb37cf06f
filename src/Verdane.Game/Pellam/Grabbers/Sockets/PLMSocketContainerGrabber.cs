/*
 * Things reach the container in two ways. With GrabbleMustBeHeld, a hovered thing is watched in
 * the hand and handed over one update after its release. Without it, this grabber may grab a loose
 * thing itself, and OnGrabbed passes it on at once. Both ways first go through IsWanted, which
 * asks for a socket that would accept the thing.
 */
namespace Verdane.Game.Pellam;

/// <summary>Puts what is let go of inside it into the first free socket of a container.</summary>
public class PLMSocketContainerGrabber : PLMGrabberBase
{
    public PLMSocketContainer? SocketContainer { get; set; }

    public bool GrabbleMustBeHeld { get; set; } = true;

    public override bool IsGrabActivated => !GrabbleMustBeHeld && SocketContainer.Exists() && SocketContainer.HasAvailableSocket();

    public override bool AllowSwap => true;

    public override bool CanHover(PLMGrabbable grabbable) =>
        SocketRules.IsHeldByOneHand(grabbable) && IsWanted(grabbable) && base.CanHover(grabbable);

    public override bool CanGrab(PLMGrabbable grabbable) => !grabbable.IsBeingHeld && IsWanted(grabbable) && base.CanGrab(grabbable);

    protected override void OnStart()
    {
        base.OnStart();
        SocketRules.AddMissingBag(this);
    }

    protected override void OnHoverEnter(PLMGrabbable grabbable)
    {
        base.OnHoverEnter(grabbable);
        if (GrabbleMustBeHeld)
            grabbable.Released.Add(OnHoveredReleased);
    }

    protected override void OnHoverExit(PLMGrabbable grabbable)
    {
        base.OnHoverExit(grabbable);
        grabbable.Released.Remove(OnHoveredReleased);
    }

    /// <summary>Only ever hands on what it takes, so nothing is told of a grab.</summary>
    protected override void OnGrabbed(PLMGrabArgs args)
    {
        // Relies on IsWanted having found a container. If no socket takes the thing after all, it
        // is dropped rather than kept here.
        if (!SocketContainer!.TryAddGrabbable(args.Grabbable))
            ForceRelease();
    }

    /// <summary>
    /// The container has to be checked first, since the last condition uses it.
    /// </summary>
    private bool IsWanted(PLMGrabbable grabbable) =>
        SocketContainer.Exists()
        && !grabbable.IsBeingForcedGrabbed
        && !grabbable.IsStabbing
        && !grabbable.IsStabbed
        && SocketContainer.HasAvailableSocket(grabbable);

    private void OnHoveredReleased(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        UnhoverGrabbable(grabber, grabbable);
        this.ExecuteNextUpdate(() =>
        {
            // A hand may have caught the thing again since its release, or it may be gone, so both
            // are checked anew.
            if (grabbable.Exists() && !grabbable.IsBeingHeld)
                SocketContainer.OrNull()?.TryAddGrabbable(grabbable);
        });
    }
}
