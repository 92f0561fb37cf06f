/*
 * Keeps a bag's contents in step with its triggers. Entering and leaving colliders are traced to
 * their grabbable and recorded per grabbable in one shared store, which decides when the base bag
 * is told to drop it. The same store then supplies the colliders for measuring distance.
 */
namespace Verdane.Game.Pellam;

/// <summary>Holds what touches its triggers.</summary>
public class PLMTriggerGrabbableBag : PLMGrabbableBag
{
    private const float UsualReach = 1.5f;

    private readonly TouchedColliders<PLMGrabbable> touched = new();

    /// <summary>Whether distances go by the colliders inside, rather than by grab points.</summary>
    public bool UseColliderDistance { get; set; } = true;

    protected override void OnStart()
    {
        base.OnStart();
        // Near zero counts as unset: 0.0005 becomes 1.5, while 0.2 stays.
        if (MathF.Abs(MaxDistanceAllowed) < 0.001f)
            MaxDistanceAllowed = UsualReach;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (FindGrabbable(other) is not { } grabbable || (grabbable.FilterGrabColliders && !grabbable.GrabColliders.Contains(other)))
            return;

        touched.Add(grabbable, other);
        AddGrabbable(grabbable);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // With two colliders inside, the first exit leaves one and the grabbable stays; the second
        // removes it.
        if (FindGrabbable(other) is { } grabbable && touched.Remove(grabbable, other))
            RemoveGrabbable(grabbable);
    }

    protected override float DistanceToGrabbable(PLMGrabbable grabbable)
    {
        // Without a touch record there is nothing to measure, so the base distance applies.
        if (!UseColliderDistance || !grabbable.UseColliderClosestPoint || touched.Of(grabbable) is not { } colliders)
            return base.DistanceToGrabbable(grabbable);

        var (origin, least) = (Origin, float.MaxValue);
        foreach (var collider in colliders)
            least = MathF.Min(least, DistanceTo(collider, origin));
        return least;
    }

    protected override void Forget(PLMGrabbable grabbable)
    {
        base.Forget(grabbable);
        touched.Forget(grabbable);
    }

    private static float DistanceTo(Collider collider, Vector3 origin)
    {
        if (!collider.Exists())
            return float.MaxValue;
        if (!GrabbableColliders.IsConcave(collider))
            return Vector3.Distance(origin, collider.ClosestPoint(origin));

        // What is hollow has no nearest point, so look for its wall.
        var toCenter = collider.Bounds.Center - origin;
        // The ray stops at the centre of the bounds; a miss gives the largest float, so any other
        // collider's distance wins.
        return collider.CastRay(new Ray(origin, toCenter), out var hit, toCenter.Length()) ? hit.Distance : float.MaxValue;
    }

    private static PLMGrabbable? FindGrabbable(Collider collider)
    {
        if (collider.Get<PLMGrabbable>() is { } own)
            return own;
        // A child marker ends the search even if its parent is null; the fallbacks below are then
        // not tried.
        if (collider.Get<PLMGrabbableChild>() is { } child)
            return child.ParentGrabbable;

        var settings = PLMSettings.Instance;
        return (settings.UseAttachedRigidBody ? collider.Body?.Get<PLMGrabbable>() : null)
            ?? (settings.ComponentInParentFallback ? collider.GetInParents<PLMGrabbable>() : null);
    }
}
