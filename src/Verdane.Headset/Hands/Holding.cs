namespace Verdane.Headset;

/// <summary>A hand on something that does not come along, such as a door, a lever or a ledge. It stays there until it is moved.</summary>
internal sealed class Holding(SimulatedHand hand)
{
    private const float FurthestDrag = 0.75f;
    private const float FurthestTwist = 100;

    private readonly LastHeld handle = new();
    private Pose hold = Pose.Identity;
    private float twist;

    /// <summary>How far the hand has been moved since it took hold, in the world.</summary>
    public Vector3 Dragged { get; private set; }

    /// <summary>Moves the hand to the right, up and away, in metres as seen from the eyes.</summary>
    public void Drag(Vector3 way)
    {
        var level = PlaySpace.ToWorld(hand.Head.Trunk).Rotation;
        Dragged = (Dragged + level * way).LimitedTo(FurthestDrag);
    }

    /// <summary>Turns the wrist, in degrees.</summary>
    public void Twist(float angle) => twist = Scalar.Clamp(twist + angle, -FurthestTwist, FurthestTwist);

    /// <summary>In the space of the devices.</summary>
    public Pose Find()
    {
        if (handle.Changes(hand.Held))
            (hold, Dragged, twist) = (TakeHold(), Vector3.Zero, 0);

        // The player hangs from a hold, and goes where the hand would take it. So the hand stays where it is to the body.
        if (hand.Held is { IsClimbable: true })
            return hand.Pose;
        return PlaySpace.FromWorld(new Pose(hold.Position + Dragged, hold.Rotation * Quaternion.FromEuler(0, 0, twist)));
    }

    /// <summary>A hand that pulled at a rail from beside it would never close on it.</summary>
    private Pose TakeHold() => hand is { Held: { } rail, Grabber.IsLineGrab: true }
        ? rail.Transform.Pose * hand.PlaceOnHeld
        : PlaySpace.ToWorld(hand.Pose);
}
