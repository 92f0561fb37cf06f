namespace Verdane.Game.Pellam;

/// <summary>Tells whether a hand could reach a thing without going through another.</summary>
internal readonly record struct LineOfSight(Vector3 Origin, PLMGrabbable Grabbable, LayerMask Mask, float Distance, bool ToClosestPoint)
{
    private const float Thickness = 0.005f;

    public bool IsClear() => IsClearToAny(Grabbable.Colliders, areTriggers: false) || IsClearToAny(Grabbable.Triggers, areTriggers: true);

    private bool IsClearToAny(Collider[] colliders, bool areTriggers)
    {
        foreach (var collider in colliders)
        {
            if (collider.Exists() && IsClearTo(collider, areTriggers))
                return true;
        }

        return false;
    }

    private bool IsClearTo(Collider collider, bool isTrigger)
    {
        var bounds = collider.Bounds;
        var target = bounds.Center;
        if (ToClosestPoint && !(Grabbable.HasConcaveColliders && GrabbableColliders.IsConcave(collider)))
        {
            target = collider.ClosestPoint(Origin);

            // The cast would miss what it begins in.
            if (Vector3.Distance(target, Origin) <= Thickness && bounds.Grown(Thickness).Contains(Origin))
            {
                if (PLMSettings.Instance.VerboseGrabbableEvents)
                    Log.Info("Line of sight origin inside collider.", Grabbable);
                return true;
            }
        }

        // A hand that is pressed against a shelf may see only the upper part of what stands on it.
        return Sees(target, collider, isTrigger) || (ToClosestPoint && Sees(bounds.Center, collider, isTrigger));
    }

    private bool Sees(Vector3 point, Collider collider, bool isTrigger) =>
        Probe.CastSphere(Origin, Thickness, point - Origin, out var hit, Distance, Mask, isTrigger) && hit.Collider == collider;
}
