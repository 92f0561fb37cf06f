namespace Verdane.Headset;

/// <summary>A hand on something that does not come along, such as a door, a lever or a ledge. It stays there until it is moved.</summary>
internal sealed class Holding(SimulatedHand hand)
{
    private const float FurthestDrag = 0.75f;
    private const float FurthestTwist = 100;

    /// <summary>In metres from the axis. Nearer to it, the wrist turns a thing, and not the arm.</summary>
    private const float ShortestCrank = 0.12f;

    /// <summary>How many degrees a crank goes round for one of the wrist's, and for each metre that it is pushed.</summary>
    private const float CrankGear = 3;
    private const float DegreesPerMetre = 600;

    /// <summary>How far the arm runs ahead of a crank that does not follow, in degrees.</summary>
    private const float FurthestLead = 40;

    private readonly LastHeld handle = new();
    private Pose hold = Pose.Identity;
    private float twist;

    /// <summary>The axis of the crank that the hand is on, away from the player, or null.</summary>
    private Ray? crank;
    private Vector3 gripOnCrank;
    private float turned;

    /// <summary>How far the hand has been moved since it took hold, in the world.</summary>
    public Vector3 Dragged { get; private set; }

    /// <summary>Moves the hand to the right, up and away, in metres as seen from the eyes.</summary>
    public void Drag(Vector3 way)
    {
        if (crank is not null)
        {
            turned += way.Z * DegreesPerMetre;
            way.Z = 0;
        }

        var level = PlaySpace.ToWorld(hand.Head.Trunk).Rotation;
        Dragged = (Dragged + level * way).LimitedTo(FurthestDrag);
    }

    /// <summary>Turns the wrist, in degrees, or a crank as often as the player likes.</summary>
    public void Twist(float angle)
    {
        if (crank is null)
            twist = Scalar.Clamp(twist + angle, -FurthestTwist, FurthestTwist);
        else
            turned += angle * CrankGear;
    }

    /// <summary>Or a hand that took the same handle again would go on from where it left it.</summary>
    public void LetGo() => handle.Changes(null);

    /// <summary>In the space of the devices.</summary>
    public Pose Find()
    {
        if (handle.Changes(hand.Held))
            TakeNewHold();

        // The player hangs from a hold, and goes where the hand would take it. So the hand stays where it is to the body.
        if (hand.Held is { IsClimbable: true })
            return hand.Pose;
        var reached = new Pose(hold.Position + Dragged, hold.Rotation * Quaternion.FromEuler(0, 0, twist));
        return PlaySpace.FromWorld(crank is { } axis ? GoRound(axis, reached) : reached);
    }

    private void TakeNewHold()
    {
        (hold, Dragged, twist, turned, crank) = (TakeHold(), Vector3.Zero, 0, 0, null);
        if (hand.Held?.Get<PLMPhysicsLever>() is not { } lever)
            return;

        var (pivot, way) = (lever.Transform.Position, lever.Transform.ToWorldDirection(lever.Axis.GetVector()));
        if ((hold.Position - pivot).OnPlane(way).Length() < ShortestCrank)
            return;
        crank = new Ray(pivot, Vector3.Dot(way, pivot - hand.Head.LineOfSight.Origin) < 0 ? -way : way);
        gripOnCrank = lever.Transform.ToLocalPoint(hold.Position);
    }

    private Pose GoRound(Ray axis, Pose reached)
    {
        // At its end, or when it is turned too fast, the arm waits for it.
        var grip = hand.Held!.Transform.ToWorldPoint(gripOnCrank) - axis.Origin;
        var wanted = Quaternion.AroundAxis(axis.Direction, turned) * (hold.Position - axis.Origin);
        var lead = Vector3.SignedAngle(grip.OnPlane(axis.Direction), wanted.OnPlane(axis.Direction), axis.Direction);
        turned += Scalar.Clamp(lead, -FurthestLead, FurthestLead) - lead;
        var turn = Quaternion.AroundAxis(axis.Direction, turned);
        return new Pose(axis.Origin + turn * (reached.Position - axis.Origin), turn * reached.Rotation);
    }

    /// <summary>A hand that pulled at a rail from beside it would never close on it.</summary>
    private Pose TakeHold() => hand is { Held: { } rail, Grabber.IsLineGrab: true }
        ? rail.Transform.Pose * hand.PlaceOnHeld
        : PlaySpace.ToWorld(hand.Pose);
}
