namespace Verdane.Headset;

/// <summary>
/// Carries a controller from where it is to wherever it should be, as an arm does: from rest to rest, and no further than it reaches.
/// </summary>
internal sealed class ArmMotion(SimulatedHead head, bool isLeft)
{
    private const float Length = 0.72f;

    /// <summary>How far out a hand goes before the body leans after it.</summary>
    private const float EasyReach = 0.65f;

    private const float ReactionSeconds = 0.2f;
    private const float SecondsPerMetre = 0.65f;
    private const float LongestRunUp = 0.25f;

    /// <summary>Below this share of its way in a frame, the hand mostly goes where the head takes it.</summary>
    private const float LeastStroke = 0.05f;

    private static readonly Vector3 Shoulder = new(0.18f, -0.22f, 0);

    // Where the arm set out, as seen from the eyes, so that turning the head meanwhile does not leave it behind.
    private Pose start = Pose.Identity;
    private Func<Pose> goal = () => Pose.Identity;
    private float seconds = 1;
    private float elapsed = 1;
    private float elapsedBefore = 1;
    private Func<float, float>? pace;
    private bool alongSight;
    private Vector3 detour;

    /// <summary>In the space of the devices.</summary>
    public Pose Now { get; private set; } = new(new Vector3(isLeft ? -0.2f : 0.2f, 1.3f, 0.3f));

    public bool HasArrived => elapsed >= seconds;

    public float Remaining => Vector3.Distance(Now.Position, goal().Position);

    private Vector3 ShoulderAtEase => ShoulderNow - head.Bent;

    private Vector3 ShoulderNow => head.Trunk * (Shoulder * new Vector3(isLeft ? -1 : 1, 1, 1));

    /// <param name="newGoal">Asked in every frame, since both the player and the goal may move.</param>
    /// <param name="within">How long it takes; otherwise as long as suits the distance.</param>
    /// <param name="inSight">Whether the hand comes in along the line of sight, where nothing is in its way.</param>
    /// <param name="via">How far aside it passes, as seen from the trunk. The wrist then turns only towards the end.</param>
    /// <param name="paceOfFrame">How much of a frame's way lies behind it after a share of that frame, if the goal itself moves.</param>
    public void Go(
        Func<Pose> newGoal, float? within = null, bool inSight = false, Vector3 via = default, Func<float, float>? paceOfFrame = null)
    {
        (start, goal, elapsed, alongSight, detour, pace) = (head.Eyes.Inverted * Now, newGoal, 0, inSight, via, paceOfFrame);
        seconds = within ?? ReactionSeconds + SecondsPerMetre * Vector3.Distance(Now.Position, newGoal().Position);
    }

    public bool Reaches(Vector3 point)
    {
        var bend = BendTo(point);
        return Vector3.Distance(ShoulderAtEase + head.Limit(bend), point) <= Length + 0.01f;
    }

    /// <param name="frame">How long ago the last frame was.</param>
    /// <param name="leans">Whether the body may lean after the hand.</param>
    public void Update(float frame, bool leans)
    {
        elapsedBefore = elapsed;
        elapsed += frame;
        var target = goal();
        var share = ShareAfter(elapsed);
        var from = head.Eyes * start;
        var position = Vector3.Mix(from.Position, target.Position, share);
        if (alongSight)
        {
            var runUp = MathF.Min(LongestRunUp, Vector3.Distance(from.Position, target.Position));
            var gate = target.Position - (target.Position - head.Eyes.Position).Normalized * runUp;
            var (away, near) = (1 - share, share);
            position = from.Position * (away * away * away) + gate * (3 * away * near) + target.Position * (near * near * near);
        }

        position += head.Trunk.Rotation * detour * (4 * share * (1 - share));
        if (detour != Vector3.Zero)
            share *= share;
        if (leans)
            head.Bend(BendTo(position));
        var reach = position - ShoulderNow;
        Now = new Pose(ShoulderNow + reach.LimitedTo(Length), Quaternion.Mix(from.Rotation, target.Rotation, share));
    }

    /// <summary>How much of the last frame's way lay behind the hand after a share of that frame.</summary>
    public float PaceOfFrame(float time)
    {
        if (pace is not null)
            return pace(time);

        var (from, to) = (ShareAfter(elapsedBefore), ShareAfter(elapsed));
        return to - from < LeastStroke ? time : (ShareAfter(Scalar.Mix(elapsedBefore, elapsed, time)) - from) / (to - from);
    }

    /// <summary>From rest to rest, or at once.</summary>
    private float ShareAfter(float time)
    {
        if (time >= seconds)
            return 1;

        var t = time / seconds;
        return t * t * t * (10 + t * (6 * t - 15));
    }

    /// <summary>How the body must lean and go down for the hand to get somewhere.</summary>
    private Vector3 BendTo(Vector3 point)
    {
        var way = point - ShoulderAtEase;
        var outwards = way.Flat.Length();
        var lean = MathF.Max(0, outwards - EasyReach);
        var left = MathF.Min(outwards - lean, Length);
        var down = MathF.Max(0, -way.Y - MathF.Sqrt(Length * Length - left * left));
        return way.Flat.Normalized * lean + Vector3.Down * down;
    }
}
