namespace Verdane.Headset;

/// <summary>Turns the wrist so that the bow in a hand shoots at what the player looks at.</summary>
internal sealed class BowHold(SimulatedHand hand)
{
    // Its upper end leans out of the view, which it would cut in half.
    private const float LeanAtEase = -14;
    private const float LeanRaised = 7;
    private const float LeanAtHip = 45;
    private const float ArrowAhead = 0.3f;

    private static readonly Vector3 AtEase = new(0.24f, -0.25f, 0.42f);
    private static readonly Vector3 Raised = new(0.1f, -0.14f, 0.58f);

    /// <summary>Where it is held for want of room before the player. Right before the eyes it would hide whoever stands there.</summary>
    private static readonly Vector3 AtHip = new(0.26f, -0.38f, 0.25f);

    private const float SecondsToHip = 0.25f;

    /// <summary>How fast the wrist makes up for the pull of the string: the share of it that is left after a second.</summary>
    private const float LeftAfterSecond = 0.002f;

    // How the bow is turned in the hand.
    private Quaternion held = Quaternion.Identity;

    /// <summary>How far it has come down to the hip, from 0 to 1.</summary>
    private float lowered;

    /// <summary>In the space of the devices.</summary>
    public Pose Find()
    {
        if (hand.Held?.Object.Get<PLMPhysicsBow>() is not { } bow)
            return hand.Pose;

        var eyes = hand.Head.Eyes;
        var side = hand.IsLeft ? -1 : 1;
        var offset = hand.IsDrawing ? Raised : AtEase;

        // The point of the arrow must not be past what is to be hit.
        var room = Vector3.Distance(eyes.Position, PlaySpace.FromWorld(hand.Sight.Point)) - ArrowAhead;
        var crowding = Scalar.Clamp01((offset.Z - room) / (offset.Z - AtHip.Z));
        lowered = Scalar.Approach(lowered, crowding, Time.SteadyDelta / SecondsToHip);
        offset = Vector3.Mix(offset, AtHip, lowered);
        var (atEase, raised) = (Scalar.Mix(LeanAtEase, -LeanAtHip, lowered), Scalar.Mix(LeanRaised, LeanAtHip, lowered));
        var place = eyes * (offset with { X = side * offset.X });
        Learn(bow.Transform);
        if (!hand.IsDrawing)
            return new Pose(place, eyes.Rotation * Quaternion.FromEuler(10, 0, side * atEase) * held.Inverted);

        // The arrow rests beside the grip, so it does not point quite as the bow does.
        var nock = Vector3.Back * Drawing.FullDraw + bow.NockRestPosition;
        var arrow = Quaternion.Look(bow.Transform.ToLocalPoint(bow.Rest.Position) - nock);
        var way = PlaySpace.FromWorld(hand.Sight.AimPoint) - place;
        var aim = Quaternion.Look(way.Flat) * Quaternion.FromEuler(-ElevationTo(way, bow.FullSpeed), 0, -side * raised);
        return new Pose(place, aim * arrow.Inverted * held.Inverted);
    }

    private void Learn(Transform bow)
    {
        // At ease nothing pulls, and a wrist that answered each sway of the bow would keep it swinging.
        held = hand.IsDrawing
            ? Quaternion.Mix(PlaySpace.ToWorld(hand.Pose).Rotation.Inverted * bow.Rotation, held, MathF.Pow(LeftAfterSecond, Time.SteadyDelta))
            : hand.PlaceOnHeld.Rotation.Inverted;
    }

    /// <summary>In degrees, for an arrow that falls on its way.</summary>
    private static float ElevationTo(Vector3 way, float speed)
    {
        var (distance, gravity, square) = (way.Flat.Length(), -PhysicsWorld.Gravity.Y, speed * speed);
        var root = square * square - gravity * (gravity * distance * distance + 2 * way.Y * square);
        return (root <= 0 ? MathF.PI / 4 : MathF.Atan((square - MathF.Sqrt(root)) / (gravity * distance))) * Scalar.ToDegrees;
    }
}
