namespace Verdane.Game.Pellam;

/// <summary>Tells whether a hand could reach a thing without going through another.</summary>
internal static class LineOfSight
{
    private const float Thickness = 0.005f;

    public static bool Reaches(Vector3 origin, PLMGrabbable grabbable, LayerMask mask, float distance, bool toClosestPoint) =>
        ReachesAny(origin, grabbable, grabbable.Colliders, mask, distance, toClosestPoint, triggers: false)
        || ReachesAny(origin, grabbable, grabbable.Triggers, mask, distance, toClosestPoint, triggers: true);

    private static bool ReachesAny(
        Vector3 origin, PLMGrabbable grabbable, Collider[] colliders, LayerMask mask, float distance, bool toClosestPoint, bool triggers)
    {
        foreach (var collider in colliders)
        {
            if (!collider.Exists())
                continue;

            var bounds = collider.Bounds;
            var target = bounds.Center;
            if (toClosestPoint && !(grabbable.HasConcaveColliders && GrabbableColliders.IsConcave(collider)))
            {
                target = collider.ClosestPoint(origin);

                // The cast would miss what it begins in.
                if (Vector3.Distance(target, origin) <= Thickness && bounds.Grown(Thickness).Contains(origin))
                {
                    if (PLMSettings.Instance.VerboseGrabbableEvents)
                        Log.Info("Line of sight origin inside collider.", grabbable);
                    return true;
                }
            }

            // A hand that is pressed against a shelf may see only the upper part of what stands on it.
            if (Sees(target) || (toClosestPoint && Sees(bounds.Center)))
                return true;

            bool Sees(Vector3 point) =>
                Probe.CastSphere(origin, Thickness, point - origin, out var hit, distance, mask, triggers) && hit.Collider == collider;
        }

        return false;
    }
}
