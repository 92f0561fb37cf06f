namespace Verdane.Game.Pellam;

/// <summary>Has a hand pass through what it holds, and touch it again only once the two are clear of each other.</summary>
internal sealed class HandCollisions(PLMHandGrabber hand)
{
    private readonly Dictionary<PLMGrabbable, Routine> waiting = [];
    private Collider[] invisibleHand = [];
    private SphereCollider? sizer;

    public void Setup()
    {
        sizer = hand.OverlapSizer?.Object.Get<SphereCollider>();
        if (hand.InvisibleHand is not { } standIn)
            return;

        invisibleHand = [.. standIn.Object.GetAllInChildren<Collider>(includeInactive: true).Where(static collider => !collider.IsTrigger)];
        hand.HandPhysics.IgnoreCollision(invisibleHand, ignore: true);
    }

    public void Disable(PLMGrabbable grabbable)
    {
        // A wait left from an earlier release would otherwise turn contact back on while the thing
        // is held.
        if (waiting.Remove(grabbable, out var routine))
            routine.Stop();
        if (grabbable.EnableInvisibleHand)
            hand.InvisibleHand?.Object.SetActive(true);
        Ignore(grabbable, ignore: true);
    }

    public void Enable(PLMGrabbable grabbable) => Ignore(grabbable, ignore: false);

    public void EnableWhenClear(PLMGrabbable grabbable)
    {
        hand.InvisibleHand?.Object.SetActive(false);
        // With no sphere to measure by, or a hand that is not live, contact returns without a
        // wait.
        if (sizer is null || !hand.IsLive)
            Enable(grabbable);
        else
            waiting[grabbable] = hand.StartRoutine(WaitUntilClear(grabbable));
    }

    private IEnumerator<Wait> WaitUntilClear(PLMGrabbable grabbable)
    {
        var elapsed = 0f;
        do
        {
            yield return Wait.PhysicsStep;
            // With a timeout of 0.05 and steps of 0.02, an overlapping thing is given up on after
            // the third step, at 0.06. RequireOverlapClearance lifts that limit.
            elapsed += Time.PhysicsStep;
        }
        while (grabbable.Exists() && (grabbable.RequireOverlapClearance || elapsed <= grabbable.OverlapTimeout) && Overlaps(grabbable));

        waiting.Remove(grabbable);
        if (grabbable.Exists())
            Enable(grabbable);
    }

    private bool Overlaps(PLMGrabbable grabbable)
    {
        var center = sizer!.Transform.ToWorldPoint(sizer.Center);
        // Only the X scale counts, so a radius of 0.1 at scale 2 reaches 0.2.
        var radius = sizer.Radius * sizer.Transform.WorldScale.X;
        return IsWithin(grabbable.Colliders) || IsWithin(grabbable.AdditionalIgnoreColliders);

        bool IsWithin(Collider[] colliders)
        {
            foreach (var collider in colliders)
            {
                if (collider is { IsLive: true } && Vector3.Distance(collider.ClosestPoint(center), center) < radius)
                    return true;
            }

            return false;
        }
    }

    private void Ignore(PLMGrabbable grabbable, bool ignore)
    {
        foreach (var colliders in (ReadOnlySpan<Collider[]>)[grabbable.Colliders, grabbable.AdditionalIgnoreColliders])
        {
            hand.HandPhysics.IgnoreCollision(colliders, ignore);
            invisibleHand.IgnoreCollision(colliders, ignore);
        }
    }
}
