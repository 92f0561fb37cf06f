namespace Verdane.Game.Pellam;

/// <summary>One hand during a teleport, and what it takes along.</summary>
internal sealed class CarriedHand(PLMHandGrabber grabber, PLMJointHand joint)
{
    private readonly Collider[] colliders = [.. joint.RigidBody.GetColliders()];

    public PLMHandGrabber Grabber => grabber;

    public PLMJointHand Joint => joint;

    public Body Body => joint.RigidBody;

    /// <summary>What it holds, or the whole of which that is a part. Only the first hand carries what both hold.</summary>
    public PLMGrabbable? Held { get; set; }

    public List<GrabbableCollisionTracker> Trackers { get; } = [];

    public Bounds Bounds => PLMUtilities.GetColliderBounds(colliders);

    public void Freeze()
    {
        grabber.CanRelease = false;
        joint.Disable();
        Body.DetectsCollisions = false;
        Body.Velocity = Body.AngularVelocity = Vector3.Zero;
    }

    public void Move(Vector3 way)
    {
        Body.Position += way;
        if (Held?.Rigidbody is { } load)
            load.Position += way;
    }
}
