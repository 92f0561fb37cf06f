/*
 * Narrows the trigger bag to things in clear view of RayCastOrigin.
 */
namespace Verdane.Game.Pellam;

/// <summary>Holds only what can be seen from the hand.</summary>
public class PLMForceGrabberBag : PLMTriggerGrabbableBag
{
    [Wired] public Transform RayCastOrigin { get; set; }

    public LayerMask LayerMask { get; set; }

    public bool UseClosestPoint { get; set; } = true;

    /// <summary>
    /// The base check runs first and spares rejected things the sight test. Grabber must be set by
    /// then, as PLMGrabberBase.OnStart does for its bags.
    /// </summary>
    protected override bool IsValid(PLMGrabbable grabbable) =>
        base.IsValid(grabbable)
        && Grabber!.CheckForLineOfSight(RayCastOrigin.Position, grabbable, LayerMask, MaxDistanceAllowed, UseClosestPoint);
}
