namespace Verdane.Game.Pellam;

/// <summary>One hand during a teleport, and what it takes along.</summary>
internal sealed class CarriedHand(PLMHandGrabber grabber, PLMJointHand joint)
{
    private readonly Collider[] colliders = [.. joint.RigidBody.GetColliders()];
    private Vector3 fromFeet;
    private Vector3 loadFromFeet;

    public PLMHandGrabber Grabber => grabber;

    public PLMJointHand Joint => joint;

    public Body Body => joint.RigidBody;

    /// <summary>What it holds, or the whole of which that is a part. Only the first hand carries what both hold.</summary>
    public PLMGrabbable? Held { get; set; }

    public List<GrabbableCollisionTracker> Trackers { get; } = [];

    public Bounds Bounds => PLMUtilities.GetColliderBounds(colliders);

    /// <param name="feet">Where the player stands.</param>
    public void Freeze(Vector3 feet)
    {
        grabber.CanRelease = false;
        joint.Disable();
        Body.DetectsCollisions = false;
        Body.Velocity = Body.AngularVelocity = Vector3.Zero;
        fromFeet = Body.Position - feet;
        loadFromFeet = (Held?.Rigidbody?.Position ?? feet) - feet;
    }

    /// <summary>Some of this hangs on the player and has come along already, so it is not moved on but put where it belongs.</summary>
    public void Follow(Vector3 feet)
    {
        Body.Position = feet + fromFeet;
        Held?.Rigidbody?.Position = feet + loadFromFeet;
    }
}
