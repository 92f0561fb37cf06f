namespace Verdane.Game.Pellam;

/// <summary>One hand during a teleport, and what it takes along.</summary>
internal sealed class CarriedHand(PLMHandGrabber grabber, PLMJointHand joint)
{
    private readonly Collider[] colliders = [.. joint.RigidBody.GetColliders()];
    private Pose onPlayer;
    private Pose loadOnPlayer;

    public PLMHandGrabber Grabber => grabber;

    public PLMJointHand Joint => joint;

    public Body Body => joint.RigidBody;

    /// <summary>
    /// What it holds, or the whole of which that is a part, until no hand has hold of it. Only the first hand carries what both hold.
    /// </summary>
    public PLMGrabbable? Held { get => field is { IsHandGrabbed: true } ? field : null; set; }

    public List<GrabbableCollisionTracker> Trackers { get; } = [];

    public Bounds Bounds => PLMUtilities.GetColliderBounds(colliders);

    /// <param name="player">Where the player stands and faces.</param>
    public void Freeze(Pose player)
    {
        grabber.CanRelease = false;
        joint.Disable();
        Body.DetectsCollisions = false;
        Body.Velocity = Body.AngularVelocity = Vector3.Zero;
        onPlayer = player.Inverted * Body.Pose;
        if (Held?.Rigidbody is { } load)
            loadOnPlayer = player.Inverted * load.Pose;
    }

    /// <summary>Some of this hangs on the player and has come along already, so it is not moved on but put where it belongs.</summary>
    /// <inheritdoc cref="Freeze"/>
    public void Follow(Pose player)
    {
        Body.Pose = player * onPlayer;
        Held?.Rigidbody?.Pose = player * loadOnPlayer;
    }
}
