namespace Verdane.Game.Pellam;

/// <summary>A held thing that collides with nothing until it is clear of what a teleport put it into.</summary>
internal sealed class GrabbableCollisionTracker
{
    // Physics must have moved the thing once before it shows where it really is.
    private const int StepsBeforeLooking = 2;

    private readonly float startTime = Time.Now;
    private readonly Collider[] colliders;
    private readonly Vector3 center;
    private readonly Vector3 halfSize;
    private int steps;

    public GrabbableCollisionTracker(PLMGrabbable grabbable, Body body)
    {
        Grabbable = grabbable;
        Body = body;
        colliders = [.. body.GetColliders()];
        var bounds = PLMUtilities.GetColliderBounds(colliders);
        (center, halfSize) = (body.Transform.ToLocalPoint(bounds.Center), bounds.HalfSize);
        body.DetectsCollisions = false;
    }

    public PLMGrabbable Grabbable { get; }

    public Body Body { get; }

    public bool Stuck { get; set; }

    public float Age => Time.Now - startTime;

    public bool IsClear(LayerMask obstacles, Collider[] buffer)
    {
        if (++steps <= StepsBeforeLooking)
            return false;

        var count = Probe.OverlapBox(
            Body.Transform.ToWorldPoint(center), halfSize, Quaternion.Identity, buffer, obstacles, triggers: false);
        for (var i = 0; i < count; i++)
        {
            if (Array.IndexOf(colliders, buffer[i]) >= 0)
                continue;

            foreach (var own in colliders)
            {
                if (own.Penetrates(buffer[i], out _, out _))
                    return false;
            }
        }

        return true;
    }
}
