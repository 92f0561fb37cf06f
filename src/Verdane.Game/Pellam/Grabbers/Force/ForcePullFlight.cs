namespace Verdane.Game.Pellam;

/// <summary>Draws a thing along behind an unseen anchor that goes straight to the hand, and turns it into the hand's pose.</summary>
internal sealed class ForcePullFlight(PLMForceGrabber grabber, PLMGrabbable grabbable)
{
    /// <summary>How far the anchor may lead, so that a thing that is stuck is not torn loose.</summary>
    private const float Leash = 0.3f;

    private readonly PLMHandGrabber hand = grabber.HandGrabber;
    private readonly PLMForcePullSettings settings = grabbable.ForcePullOverride ?? grabber.ForcePullSettings!;
    private readonly PLMPosableGrabPoint? posable = grabbable.GetGrabPoint(grabber.HandGrabber, GrabpointFilter.ForceGrab);
    private float turnSpeed;

    private Transform GrabPoint => posable.OrNull()?.Transform ?? grabbable.Transform;

    private Vector3 Target => grabber.JointAnchorWorldPosition;

    private float Distance => Vector3.Distance(Target, GrabPoint.Position);

    private bool IsInFlight => grabbable.Exists() && grabber.GrabbedTarget == grabbable;

    /// <summary>Whether the fingers will close by themselves.</summary>
    private bool IsPhysicsGrab => grabbable.GrabType switch
    {
        PLMGrabType.PhysicPoser => true,
        PLMGrabType.HandPoser => posable is null && grabbable.PhysicsPoserFallback,
        _ => false,
    };

    public IEnumerator<Wait> Fly()
    {
        var body = grabbable.Rigidbody!;
        var angularDrag = body.AngularDrag;
        hand.DisableHandCollision(grabbable);
        body.HasGravity = false;
        body.Drag = body.AngularDrag = 0;
        grabbable.IsBeingForcedGrabbed = true;
        var joint = Harness(body);

        // The first step waits, so that the grab is complete before anything can end it.
        yield return Wait.PhysicsStep;
        var stopDistance = IsPhysicsGrab ? settings.DynamicGrabThreshold : settings.DistanceThreshold;
        var (start, isCaught) = (Distance, false);
        for (var elapsed = 0f; IsInFlight && hand.Inputs.GetForceGrabActive(hand.HandSide); elapsed += Time.PhysicsStep)
        {
            var distance = Distance;
            if ((isCaught = TryCatch(distance)) || distance <= stopDistance)
                break;

            Lead(distance, start, elapsed);
            yield return Wait.PhysicsStep;
        }

        // A joint that is only destroyed would pull until the frame ends.
        joint.Enabled = false;
        joint.DestroyComponent();
        grabber.Land(grabbable);
        grabber.ResetAnimator();
        if (!grabbable.Exists())
            yield break;

        body.AngularDrag = angularDrag;
        if (!isCaught)
            End(body, stopDistance);
    }

    /// <summary>Ties the thing to the anchor, which starts out turned like the hand that will hold it.</summary>
    private SixAxisJoint Harness(Body body)
    {
        var rotation = posable.OrNull()?.GetPoseWorldRotation(hand.HandSide) ?? grabbable.Transform.Rotation;
        grabber.Anchor.Pose = new Pose(GrabPoint.Position, rotation);
        return grabber.Anchor.Object.Add(new SixAxisJoint
        {
            ConnectedBody = body,
            ConnectedAnchor = grabbable.Transform.ToLocalPoint(GrabPoint.Position),
            SlideDrives = new SpringDrive(settings.Spring, settings.Damper, settings.MaxForce),
            TurnDriveMode = TurnDriveMode.ShortestArc,
            ArcDrive = new SpringDrive(settings.SlerpSpring, settings.SlerpDamper, settings.SlerpMaxForce),
        });
    }

    private bool TryCatch(float distance)
    {
        var isNear = distance < settings.DynamicGrabThreshold && (IsPhysicsGrab || grabbable.GrabType == PLMGrabType.Offset);
        return (isNear || hand.IsValidGrabbable(grabbable)) && hand.TryAutoGrab(grabbable);
    }

    private void Lead(float distance, float start, float elapsed)
    {
        var position = Vector3.Approach(grabber.Anchor.Position, Target, settings.Speed * Time.PhysicsStep);
        position = GrabPoint.Position + (position - GrabPoint.Position).LimitedTo(Leash);

        var rotation = grabber.Anchor.Rotation;
        if (turnSpeed == 0 && posable.Exists() && ShouldTurn(distance, start, elapsed))
        {
            var span = settings.RotationStyle == ForceRotationStyle.RotateOverDistance
                ? MathF.Min(settings.RotateOverDistance, distance)
                : distance;
            turnSpeed = Quaternion.Angle(rotation, hand.CachedWorldRotation) * settings.Speed / span;
        }

        grabber.Anchor.MoveTo(new Pose(
            position, Quaternion.Approach(rotation, hand.CachedWorldRotation, turnSpeed * Time.PhysicsStep)));
    }

    private bool ShouldTurn(float distance, float start, float elapsed) => settings.RotationTrigger switch
    {
        ForcePullRotationTrigger.DistanceToHand => distance < settings.RotateTriggerDistance,
        ForcePullRotationTrigger.TimeSinceStart => elapsed > settings.RotateTriggerTime,
        _ => (start - distance) / start > settings.RotateTriggerPercent / 100,
    };

    /// <summary>What arrives goes to the hand. What does not drops, with little of its speed.</summary>
    private void End(Body body, float stopDistance)
    {
        body.Velocity = body.Velocity.LimitedTo(settings.MaxMissSpeed);
        body.AngularVelocity = body.AngularVelocity.LimitedTo(settings.MaxMissAngularSpeed);
        if (!IsInFlight || Distance >= stopDistance || !hand.TryAutoGrab(grabbable))
        {
            hand.EnableHandCollision(grabbable);
            if (IsInFlight)
                grabber.ForceRelease();
        }

        grabbable.IsBeingForcedGrabbed = false;
    }
}
