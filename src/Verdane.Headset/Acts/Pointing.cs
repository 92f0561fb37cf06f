namespace Verdane.Headset;

/// <summary>A hand held out towards what the player looks at.</summary>
internal static class Pointing
{
    private static readonly Vector3 Place = new(0.16f, -0.2f, 0.4f);

    /// <summary>In the space of the devices.</summary>
    public static Pose Find(SimulatedHand hand) => Find(hand, hand.Sight.Point);

    /// <param name="target">In the world.</param>
    public static Pose Find(SimulatedHand hand, Vector3 target)
    {
        var place = hand.Head.Eyes * (hand.IsLeft ? Place with { X = -Place.X } : Place);
        return new Pose(place, Quaternion.Look(PlaySpace.FromWorld(target) - place));
    }
}
