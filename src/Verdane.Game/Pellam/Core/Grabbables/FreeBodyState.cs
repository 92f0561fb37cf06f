/*
 * Save notes the body's settings, Restore writes them back with continuous collision on, and
 * CalmDownLater puts the noted collision setting back after ten seconds. Save has to come before
 * Restore, and before a hold changes the body, or the wrong values are written back.
 */
namespace Verdane.Game.Pellam;

/// <summary>How a thing's body behaves while nothing holds it, for when it is let go again.</summary>
internal sealed class FreeBodyState(PLMGrabbable grabbable)
{
    // What has just been thrown is fast, and must not pass through a wall.
    private const float WatchfulSeconds = 10;

    private DelayedCall? calmDown;
    private float drag;
    private float angularDrag;
    private float mass;
    private ChosenWeight weight;
    private bool wasContinuous;
    private bool wasInterpolated;

    public bool WasGravity { get; private set; }

    public bool WasKinematic { get; private set; }

    public void Save()
    {
        if (grabbable.Rigidbody.OrNull() is not { } body)
            return;

        (drag, angularDrag, mass, weight) = (body.Drag, body.AngularDrag, body.Mass, body.ChosenWeight);
        (WasGravity, WasKinematic, wasInterpolated) = (body.HasGravity, body.IsKinematic, body.IsInterpolated);
        // While the call is pending, the body is continuous only because Restore made it so.
        // Noting that as its own setting would leave it continuous for good.
        if (calmDown is not { IsPending: true })
            wasContinuous = body.IsContinuous;
    }

    public void Restore()
    {
        if (grabbable.Rigidbody.OrNull() is not { } body)
            return;

        body.IsContinuous = true;
        (body.Drag, body.AngularDrag, body.Mass) = (drag, angularDrag, mass);
        (body.HasGravity, body.IsKinematic, body.IsInterpolated) = (WasGravity, WasKinematic, wasInterpolated);
        // Without the option only the centre of mass goes back, and the rest of the weight stays
        // as the body has it now.
        body.ChosenWeight = grabbable.RestoreInertiaTensorValuesAfterRelease
            ? weight
            : body.ChosenWeight with { CenterOfMass = weight.CenterOfMass };
    }

    public void CalmDownLater()
    {
        // Every release starts the ten seconds afresh, so the call from an earlier throw cannot
        // cut them short.
        calmDown?.Cancel();
        calmDown = grabbable.CallAfter(WatchfulSeconds, CalmDown);
    }

    private void CalmDown()
    {
        if (!grabbable.IsBeingHeld)
            grabbable.Rigidbody.OrNull()?.IsContinuous = wasContinuous;
    }
}
