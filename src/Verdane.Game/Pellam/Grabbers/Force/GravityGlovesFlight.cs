namespace Verdane.Game.Pellam;

/// <summary>Throws a thing in an arc that ends at the hand, and aims anew at every physics step.</summary>
internal sealed class GravityGlovesFlight(PLMForceGrabber grabber, PLMGrabbable grabbable)
{
    /// <summary>The share of the flight in which a thing may still brush against what it lay on.</summary>
    private const float EarlyShare = 0.3f;

    private const float ArrivalDistance = 0.1f;

    private readonly PLMHandGrabber hand = grabber.HandGrabber;
    private readonly PLMPosableGrabPoint? posable = grabbable.GetGrabPoint(grabber.HandGrabber, GrabpointFilter.ForceGrab);

    private Transform GrabPoint => posable.OrNull()?.Transform ?? grabbable.Transform;

    private Vector3 Target => grabber.JointAnchorWorldPosition;

    private bool IsInFlight => grabbable.Exists() && grabber.GrabbedTarget == grabbable;

    public IEnumerator<Wait> Fly()
    {
        var body = grabbable.Rigidbody!;
        hand.DisableHandCollision(grabbable);
        grabbable.IsBeingForcedGrabbed = true;
        body.HasGravity = false;
        body.Drag = 0;
        Aim(body, share: 0, elapsed: 0);

        // The first step waits, so that the grab is complete before anything can end it.
        yield return Wait.PhysicsStep;
        var isCaught = false;
        for (var elapsed = 0f; IsInFlight && elapsed <= grabber.ForceTime; elapsed += Time.PhysicsStep)
        {
            var share = elapsed / grabber.ForceTime;
            if (share < EarlyShare)
            {
                grabber.HasCollided = false;
            }
            else if (grabber.HasCollided)
            {
                body.Velocity = body.Velocity.LimitedTo(grabber.MaximumVelocityPostCollision);
                break;
            }

            Aim(body, share, elapsed);
            if (isCaught = grabber.AutoGrab && TryCatch())
                break;
            if ((Target - GrabPoint.Position).Flat.Length() < ArrivalDistance)
                break;

            Turn(body, share, grabber.ForceTime - elapsed);
            yield return Wait.PhysicsStep;
        }

        End(isCaught);
    }

    /// <summary>Solves the arc for the time that is left. Straight above or below the hand there is none, and the thing flies on.</summary>
    private void Aim(Body body, float share, float elapsed)
    {
        var peak = Target.Y + grabber.YOffset * (1 - share);
        if (elapsed < grabber.ForceTime && Ballistics.SolveArcLateral(
            useSpeed: false, GrabPoint.Position, grabber.ForceTime - elapsed, Target, peak, out var velocity, out var gravity))
        {
            body.Velocity = velocity + Vector3.Down * (gravity * Time.PhysicsStep);
        }
    }

    /// <summary>Brings the thing into the hand's pose by the time it arrives.</summary>
    private void Turn(Body body, float share, float timeLeft)
    {
        body.AngularVelocity = Vector3.Zero;
        if (!posable.Exists() || share <= EarlyShare || timeLeft <= 0.01f)
            return;

        var (axis, degrees) = (hand.CachedWorldRotation * posable.GetPoseWorldRotation(hand.HandSide).Inverted).AxisAngle;
        var turn = Scalar.AngleBetween(0, degrees);
        if (MathF.Abs(turn) > 1)
            body.AngularVelocity = axis * (turn * Scalar.ToRadians / timeLeft);
    }

    private bool TryCatch() =>
        (hand.IsValidGrabbable(grabbable) || Vector3.Distance(Target, GrabPoint.Position) < grabber.AutoGrabDistance)
        && hand.TryAutoGrab(grabbable);

    private void End(bool isCaught)
    {
        grabber.Land(grabbable);
        grabber.ResetAnimator();
        if (!grabbable.Exists() || isCaught)
            return;

        hand.EnableHandCollision(grabbable);
        grabbable.IsBeingForcedGrabbed = false;
        if (grabber.GrabbedTarget == grabbable)
            grabber.ForceRelease();
        if (grabber is { AutoGrab: true, AdditionalAutoGrabTime: > 0 } && !grabbable.IsBeingHeld)
            grabber.CatchLate(CatchLate());
    }

    private IEnumerator<Wait> CatchLate()
    {
        for (var elapsed = 0f; elapsed < grabber.AdditionalAutoGrabTime; elapsed += Time.PhysicsStep)
        {
            if (!grabbable.Exists() || grabbable.IsBeingHeld || grabbable.Rigidbody.OrNull() is not { } body)
                yield break;
            if (body.Velocity.Length() > grabber.MaximumVelocityAutoGrab)
                body.Velocity *= 0.9f;
            if (Vector3.Distance(Target, GrabPoint.Position) < grabber.AutoGrabDistance && hand.TryAutoGrab(grabbable))
                yield break;
            yield return Wait.PhysicsStep;
        }
    }
}
