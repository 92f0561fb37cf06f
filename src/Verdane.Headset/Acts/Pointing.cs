namespace Verdane.Headset;

/// <summary>A hand held out towards what the player looks at.</summary>
internal static class Pointing
{
    /// <summary>From the hand to its fingertips, and then some.</summary>
    public const float RoomForFingers = 0.2f;

    private static readonly Vector3 Place = new(0.16f, -0.2f, 0.4f);

    /// <summary>In the space of the devices.</summary>
    public static Pose Find(SimulatedHand hand) => Find(hand, hand.Sight.AimPoint);

    /// <param name="target">In the world.</param>
    public static Pose Find(SimulatedHand hand, Vector3 target)
    {
        // Whoever stands right before a door would have the hand behind it.
        var room = Vector3.Distance(hand.Head.LineOfSight.Origin, hand.Sight.Point) - RoomForFingers;
        var ahead = Scalar.Clamp(room, 0, Place.Z);
        var place = hand.Head.Eyes * hand.Mirrored(Place with { Z = ahead });
        return new Pose(place, Quaternion.Look(PlaySpace.FromWorld(target) - place));
    }
}
