using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>
/// Holds a long tool ahead of the player: a rod upwards, a skewer towards what is looked at, and a detector low over the ground where there
/// may be something to find, elsewhere up in view.
/// </summary>
internal sealed class RodHold(SimulatedHand hand)
{
    private const float RodElevation = 38;
    private const float DetectorElevation = -6;
    private const float IdleDetectorElevation = 22;
    private const float SecondsToLower = 0.6f;

    /// <summary>In seconds. A step back out of a field, or the reach of the arm at its edge, does not bring the detector up.</summary>
    private const float Perseverance = 3;
    private const float LowestSkewer = -40;
    private const float HighestSkewer = 15;

    /// <summary>How far down, as the height of a line of sight of one metre.</summary>
    private const float SteepLook = 0.5f;

    /// <summary>How far beside a fire, in degrees, the player may look who roasts something.</summary>
    private const float FurthestGlance = 40;

    private static readonly Vector3 Ready = new(0.18f, -0.2f, 0.44f);

    /// <summary>For whoever looks down at a fire, across whose view the arm would lie.</summary>
    private static readonly Vector3 Stooped = new(0.2f, -0.52f, 0.38f);
    private static readonly Vector3 Low = new(0.22f, -0.66f, 0.16f);
    private static readonly Vector3 Idle = new(0.2f, -0.3f, 0.36f);

    private float searchesUntil;
    private float lowered;
    private Quaternion grip = Quaternion.Identity;

    public static bool IsRod(PLMGrabbable held) => held.Object.Get<FishingRodController>() is not null || IsDetector(held) || IsSkewer(held);

    /// <summary>In the space of the devices.</summary>
    public Pose Find() => hand.Held switch
    {
        { } held when IsDetector(held) => Sweep(held.Object.Require<MetalDetectorController>()),
        { } held when IsSkewer(held) => PointSkewer(FindGoal()),
        _ => At(Ready, RodElevation),
    };

    /// <param name="place">Of the hand, from between the eyes.</param>
    /// <param name="elevation">Of the far end, in degrees; beyond 90 it points back over the shoulder.</param>
    public Pose At(Vector3 place, float elevation)
    {
        // As the fingers mean to hold it. While it is still on its way into them, or caught on something, it lies otherwise.
        if (hand.Held is not null)
            grip = hand.PlaceOnHeld.Rotation;
        var trunk = hand.Head.Trunk;
        return new Pose(trunk * hand.Mirrored(place), trunk.Rotation * Quaternion.FromEuler(-elevation, 0, 0) * grip);
    }

    /// <summary>Points a skewer at a place of the world.</summary>
    public Pose PointSkewer(Vector3 goal)
    {
        var place = Vector3.Mix(Ready, Stooped, Scalar.Clamp01(-hand.Head.LineOfSight.Direction.Y / SteepLook));
        var way = PlaySpace.FromWorld(goal) - hand.Head.Trunk * hand.Mirrored(place);
        return At(place, Scalar.Clamp(MathF.Atan2(way.Y, way.Flat.Length()) * Scalar.ToDegrees, LowestSkewer, HighestSkewer));
    }

    private static bool IsDetector(PLMGrabbable held) => held.Object.Get<MetalDetectorController>() is not null;

    private static bool IsSkewer(PLMGrabbable held) => held.Object.Get<Skewer>() is not null;

    private Pose Sweep(MetalDetectorController detector)
    {
        if (detector.IsInArea)
            searchesUntil = Time.SteadyNow + Perseverance;
        lowered = Scalar.Approach(lowered, Time.SteadyNow < searchesUntil ? 1 : 0, Time.SteadyDelta / SecondsToLower);

        // The other arm may have the player stoop meanwhile.
        var low = Low - Vector3.UnitY * hand.Head.Bent.Y;
        var share = Scalar.Smooth(0, 1, lowered);
        return At(Vector3.Mix(Idle, low, share), Scalar.Mix(IdleDetectorElevation, DetectorElevation, share));
    }

    /// <summary>What roasts stays over its fire for as long as the player sees that.</summary>
    private Vector3 FindGoal() =>
        Skewering.FindHeat(hand)?.Transform.Position is { } fire
        && Vector3.Angle(hand.Head.LineOfSight.Direction, fire - hand.Head.LineOfSight.Origin) < FurthestGlance ? fire : hand.Sight.Point;
}
