using System.Collections;

namespace Verdane.Headset;

/// <summary>Throws what a hand holds at a point, in an arc.</summary>
internal static class Throwing
{
    private const float RunUp = 0.30f;

    /// <summary>How long the hand keeps its speed before it lets go, since a throw is judged by its last moments.</summary>
    private const float SteadySeconds = 0.09f;

    /// <summary>Any further, and the arm would end before the throw.</summary>
    private const float LongestStretch = 0.72f;
    private const float FollowThroughSeconds = 0.06f;
    private const float ShortestFrame = 0.001f;
    private const float SecondsToNext = 0.3f;

    /// <summary>How much later the hand may let go, in seconds.</summary>
    private const float LongestOverrun = 0.02f;

    /// <summary>How much sooner it may, as a share of a frame.</summary>
    private const float Leeway = 0.25f;
    private const int MostSwings = 4;

    /// <summary>In degrees. Any steeper, and what is thrown leaves the view of who watches where it goes.</summary>
    private const float Rise = 30;
    private const float Steepest = 65;
    private const float ShortBy = 0.1f;
    private const float SlowestThrow = 2;
    private const float FastestThrow = 14;

    /// <summary>Half the width of what passes between the body and the other hand.</summary>
    private const float Handful = 0.12f;

    private static readonly Vector3 WoundUp = new(0.24f, -0.3f, -0.36f);

    /// <summary>Throws what it holds, and takes the next of its kind from the belt.</summary>
    public static IEnumerator ThrowOneOfMany(SimulatedHand hand, Vector3 target)
    {
        var home = BodyPlaces.FindHomeOf(hand.Held!);
        yield return Throw(hand, target);
        yield return Waiting.Pause(SecondsToNext);
        if (hand.Held is null && home is { IsHolderEmpty: false })
            yield return Stowing.Use(hand, home);
    }

    public static IEnumerator Throw(SimulatedHand hand, Vector3 target)
    {
        if (Gear.IsThrowable(hand.Held) && hand.Held!.Object.Get<ItemBehavior>() is { IsReadyToUse: false })
            yield return Preparing.Prepare(hand);
        if (hand.Refusal is not null)
            yield break;

        // What was put into the hand stays there until it is squeezed.
        hand.Fingers.Grip = 1;
        var isBlade = hand.Held is { Stabbers.Count: > 0 };
        var turn = isBlade ? PointFirst(hand, target) : hand.Carry.Turn;

        // What is bulky is swung past the body and the other hand, and takes longer to get there.
        var aside = isBlade || hand.Held is not { } load ? 0 : RoomFor(load);
        var woundUp = hand.Mirrored(WoundUp + Vector3.Right * aside);
        yield return hand.Move(() => new Pose(hand.Head.Trunk * woundUp, turn), within: 0.3f + aside);

        var start = hand.Pose.Position;
        var way = PlaySpace.FromWorld(target) - start;
        if (isBlade && hand.Held is not null)
            way -= way.Flat.Normalized * Stabbing.LengthOf(hand);
        var (direction, speed) = Aim(way, drag: hand.Held?.Rigidbody.OrNull()?.Drag ?? 0);

        // An even pull to full speed, and a moment at that speed.
        var gathering = 2 * RunUp / speed;
        var release = gathering + SteadyFor(speed);

        var (before, elapsed, swingsLeft) = (0f, 0f, MostSwings);
        float TravelAt(float time) => Travel(MathF.Max(0, time), gathering, speed);
        hand.Follow(() => new Pose(start + direction * TravelAt(elapsed), turn), share =>
        {
            // Spread evenly over a slow frame, a whole throw would have half its speed.
            var (from, to) = (TravelAt(before), TravelAt(elapsed));
            return to > from ? (TravelAt(Scalar.Mix(before, elapsed, share)) - from) / (to - from) : share;
        });
        var end = release + FollowThroughSeconds;
        while (elapsed < end)
        {
            // It sets out so late that a frame falls on the release: a slow one could carry the hand past that, to the end of its reach. If
            // one does so all the same, as it is slower than those before, the hand goes back for another swing.
            var frame = MathF.Max(Time.SteadyDelta, ShortestFrame);
            if (elapsed <= 0)
                elapsed = release - MathF.Ceiling(release / frame - Leeway) * frame;
            else if (hand.Fingers.Grip > 0 && elapsed + frame > release + LongestOverrun && --swingsLeft > 0)
                elapsed = -frame;

            (before, elapsed) = (elapsed, elapsed + frame);
            if (elapsed > release - Leeway * frame)
                hand.Fingers.Open();
            yield return null;
        }
    }

    /// <summary>How much further out than a handful a thing has to pass.</summary>
    private static float RoomFor(PLMGrabbable thing)
    {
        var half = thing.ModelBounds.HalfSize;
        return MathF.Max(0, MathF.Max(half.X, half.Z) - Handful);
    }

    private static Quaternion PointFirst(SimulatedHand hand, Vector3 target)
    {
        var way = (target - hand.Head.LineOfSight.Origin).Flat.Normalized;
        return PlaySpace.FromWorld(new Pose(default, Stabbing.PointAlong(hand, way))).Rotation;
    }

    /// <summary>
    /// How a throw from here gets there. The faster it is, the further ahead the hand opens, and what is thrown on the move goes along with
    /// the player until it lands: each pass corrects the one before.
    /// </summary>
    private static (Vector3 Direction, float Speed) Aim(Vector3 way, float drag)
    {
        var pace = PlaySpace.DirectionFromWorld(PlaySpace.Player?.CharacterController.Velocity.Flat ?? default);
        var (speed, seconds, direction) = (SlowestThrow, 0f, Vector3.Zero);
        for (var pass = 0; pass < 5; pass++)
        {
            var ahead = way - pace * seconds;
            var rise = MathF.Min(Steepest, Rise + MathF.Max(0, MathF.Atan2(ahead.Y, ahead.Flat.Length()) * Scalar.ToDegrees));
            direction = Quaternion.Look(ahead.Flat) * Quaternion.FromEuler(-rise, 0, 0) * Vector3.UnitZ;
            speed = SpeedFor(ahead - direction * (RunUp + speed * SteadyFor(speed)), rise, drag);
            seconds = 2 * RunUp / speed + SteadyFor(speed) + ahead.Flat.Length() / (speed * MathF.Cos(rise * Scalar.ToRadians));
        }

        return (direction, speed);
    }

    private static float SteadyFor(float speed) => MathF.Min(SteadySeconds, LongestStretch / speed);

    private static float Travel(float elapsed, float gathering, float speed) =>
        elapsed < gathering ? speed * elapsed * elapsed / (2 * gathering) : speed * (elapsed - gathering / 2);

    /// <summary>How fast a thing must leave to come down there.</summary>
    private static float SpeedFor(Vector3 way, float rise, float drag)
    {
        var distance = MathF.Max(way.Flat.Length() - ShortBy, 0.3f);
        var (slow, fast) = (SlowestThrow, FastestThrow);
        for (var pass = 0; pass < 12; pass++)
        {
            var speed = (slow + fast) / 2;
            if (HeightAt(distance, speed, rise, drag) > way.Y)
                fast = speed;
            else
                slow = speed;
        }

        return fast;
    }

    private static float HeightAt(float distance, float speed, float rise, float drag)
    {
        const float step = 0.02f;
        var velocity = new Vector2(MathF.Cos(rise * Scalar.ToRadians), MathF.Sin(rise * Scalar.ToRadians)) * speed;
        var place = Vector2.Zero;
        while (place.X < distance && place.Y > -50)
        {
            velocity = new Vector2(velocity.X, velocity.Y + PhysicsWorld.Gravity.Y * step) / (1 + drag * step);
            place += velocity * step;
        }

        return place.Y;
    }
}
