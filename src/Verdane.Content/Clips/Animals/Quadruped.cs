/*
 * Builds the whole clip set of a four-legged animal by formula. Build asks Loop and Once for clips
 * whose move functions fill a fresh BeastPose from the progress t, from 0 to 1, while Gait makes
 * the travelling clips from a Stride and a table of footfalls. Poses are in degrees and shares of
 * the hip height, and BeastPose.Write applies them to the rig. Several moves call another first
 * and then add to or replace its values, so the order of those calls and assignments matters.
 */
using static Verdane.Content.Clips.Spline;

namespace Verdane.Content.Clips;

/// <summary>Derives all the moves of a four-legged creature from its measurements and its three speeds.</summary>
internal sealed record Quadruped(string Name, BeastRig Rig, float WalkSpeed, float ChaseSpeed, float RunSpeed)
{
    /// <summary>How far a planted paw travels, as a share of the hip height.</summary>
    private const float Step = 0.72f;

    /// <summary>
    /// The footfall tables give the point in the cycle at which each paw lands, by leg: 0 and 1 are
    /// the forelegs, 2 and 3 the hind legs. Here one paw lands every quarter, in the order 2, 0, 3,
    /// 1.
    /// </summary>
    private static readonly float[] Amble = [0.25f, 0.75f, 0, 0.5f];
    private static readonly float[] Trot = [0, 0.5f, 0.5f, 0];
    private static readonly float[] Gallop = [0.45f, 0.57f, 0, 0.1f];
    private static readonly float[] Bound = [0.5f, 0.55f, 0, 0];

    /// <summary>Moves by leaps at every speed.</summary>
    public bool Hops { get; init; }

    /// <summary>Attacks by rearing up and striking with a forepaw, besides biting.</summary>
    public bool Rears { get; init; }

    /// <summary>Attacks by lowering its head and tossing it, instead of biting.</summary>
    public bool Gores { get; init; }

    public bool BitesTwice { get; init; }

    /// <summary>How far the neck bends to bring the mouth to the ground.</summary>
    public float GrazeAngle { get; init; } = 55;

    /// <summary>Small creatures live faster.</summary>
    private float Tempo => MathF.Sqrt(Rig.HipY / 0.75f) * 0.6f + 0.4f;

    public EnemyMoves Build()
    {
        MotionClip[] Variants(MotionClip gait) => [.. Enumerable.Repeat(gait, EnemyMoves.GaitVariants)];
        // Two falls are baked and shared among the nine death slots. Rise plays the left fall's
        // motion backwards, so it starts from the pose in which DeathLeft ends.
        var (left, right) = (Death("DeathLeft", 1), Death("DeathRight", -1));
        return new EnemyMoves
        {
            Idle = Loop("Idle", 5, (pose, t) => Breathe(pose, t, 14)),
            AlertIdle = Loop("AlertIdle", 1.4f, Bristle),
            IdleActions = [Loop("Graze", 6, Graze), Loop("LookAround", 5, LookAround)],
            Walks = Variants(Gait("Walk", WalkSpeed, 1.05f, Amble)),
            Chases = Variants(Gait("Chase", ChaseSpeed, 0.52f, Trot)),
            Runs = Variants(Gait("Run", RunSpeed, 0.48f, Gallop)),
            StepBack = Gait("StepBack", WalkSpeed, 0.8f, Trot, 180),
            StrafeLeft = Gait("StrafeLeft", WalkSpeed * 0.6f, 0.7f, Trot, -90),
            StrafeRight = Gait("StrafeRight", WalkSpeed * 0.6f, 0.7f, Trot, 90),
            RunJump = Once("RunJump", 0.7f, Leap, RunSpeed),
            Alarm = Once("Alarm", 1.2f, Alarm),
            Attacks = [.. Enumerable.Range(0, 5).Select(Attack)],
            Hit = Once("Hit", 0.5f, Flinch),
            Rise = Once("Rise", 1.1f, (pose, t) => Topple(pose, 1 - t, 1)),
            Deaths = [left, right, left, right, right, left, right, left, left],
        };
    }

    /// <summary>
    /// The multiples of t are whole so that the loop closes without a jump; glance is in degrees,
    /// half for the neck and all for the head.
    /// </summary>
    private static void Breathe(BeastPose pose, float t, float glance)
    {
        pose.Offset = new(0, -0.015f + Wave(t * 2) * 0.006f, 0);
        pose.Neck = new(Wave(t * 2 - 0.1f) * 2, Wave(t) * glance / 2, 0);
        pose.Head = new(0, Wave(t + 0.05f) * glance, 0);
        pose.Tail = new(0, Wave(t * 3) * 12, 0);
    }

    private static void Bristle(BeastPose pose, float t)
    {
        Breathe(pose, t, 3);
        pose.Offset += new Vector3(0, -0.07f, -0.04f);
        pose.Neck += new Vector3(14, 0, 0);
        pose.Head += new Vector3(-12, 0, 0);
        pose.Jaw = 0.35f + Wave(t * 2) * 0.12f;
    }

    private static void LookAround(BeastPose pose, float t)
    {
        Breathe(pose, t, 0);
        var yaw = Through(t, (0, 0), (0.12f, 32), (0.4f, 28), (0.55f, -32), (0.82f, -28), (1, 0));
        pose.Neck = new(-MathF.Abs(yaw) * 0.3f, yaw, 0);
        pose.Head = new(0, yaw, 0);
    }

    private static void Flinch(BeastPose pose, float t)
    {
        var jolt = Through(t, (0, 0), (0.15f, 1), (1, 0));
        pose.Offset = new Vector3(0.06f, -0.14f, -0.14f) * jolt;
        pose.Chest = new Vector3(0, 14, 8) * jolt;
        pose.Neck = new Vector3(-20, 18, 0) * jolt;
        pose.Jaw = jolt;
    }

    private static void Leap(BeastPose pose, float t)
    {
        var air = float.SinPi(t);
        pose.Offset = new(0, air * 0.8f, 0);
        pose.Tilt = new(Wave(t) * -20, 0, 0);
        // The paws leave the ground gradually: at about t 0.11 air reaches a third and they go
        // wholly with the body, until about t 0.89.
        pose.ForeLifted = pose.HindLifted = MathF.Min(1, air * 3);
        pose.Paws[0] = pose.Paws[1] = new Vector3(0, 0.35f, 0.5f) * air;
        pose.Paws[2] = pose.Paws[3] = new Vector3(0, 0.25f, -0.55f) * air;
    }

    private static void Bite(BeastPose pose, float t, int side)
    {
        // The peak at 0.48 matches Blows.LandsAt, where the hit event is raised; move one and the
        // other must follow.
        var lunge = Through(t, (0, 0), (0.28f, -0.5f), (0.38f, -0.55f), (0.48f, 1), (0.6f, 0.9f), (1, 0));
        pose.Offset = new(0, -0.16f * MathF.Abs(lunge), lunge * 0.42f);
        pose.Tilt = new(MathF.Max(0, lunge) * -12, 0, 0);
        pose.ForeLifted = MathF.Max(0, lunge);
        pose.Neck = new(lunge * 16, 0, 0);
        pose.Head = new(-MathF.Abs(lunge) * 12, Through(t, (0.48f, 0), (0.58f, 22), (0.68f, -18), (0.85f, 0)) * side, lunge * 16 * side);
        pose.Jaw = Through(t, (0, 0.2f), (0.3f, 1), (0.44f, 1.2f), (0.5f, 0), (1, 0.2f));
    }

    private static void Gore(BeastPose pose, float t, int side)
    {
        // Bite supplies the lunge of the body, and its neck, head and jaw are then overwritten.
        Bite(pose, t, side);
        var toss = Through(t, (0, 0), (0.28f, 1), (0.45f, 1.1f), (0.58f, -0.7f), (1, 0));
        pose.Neck = new(toss * 32, 0, 0);
        pose.Head = new(toss * 22, 0, toss * -18 * side);
        pose.Jaw = 0;
    }

    private static void Rear(BeastPose pose, float height)
    {
        pose.Offset = new Vector3(0, -0.1f, 0.1f) * height;
        pose.Tilt = new(-56 * height, 0, 0);
        pose.Neck = new(26 * height, 0, 0);
        pose.Head = new(16 * height, 0, 0);
        pose.Tail = new(50 * height, 0, 0);
        pose.ForeLifted = Scalar.Clamp01(height * 4);
        pose.Paws[0] = new Vector3(-0.18f, 0.28f, -0.05f) * height;
        pose.Paws[1] = new Vector3(0.18f, 0.28f, -0.05f) * height;
        pose.Jaw = height;
    }

    private static void Maul(BeastPose pose, float t, int side)
    {
        // Rear assigns the offset and paws, so it must run before the lunge and sweep are added.
        Rear(pose, Through(t, (0, 0), (0.3f, 0.85f), (0.38f, 0.9f), (0.62f, 0)));
        var sweep = Through(t, (0, 0), (0.3f, 1), (0.38f, 1.1f), (0.52f, -0.6f), (0.7f, 0));
        pose.Offset += Vector3.UnitZ * Through(t, (0.36f, 0), (0.52f, 0.3f), (1, 0));
        pose.Chest = new Vector3(0, 12, 22) * sweep * side;
        pose.Paws[side < 0 ? 0 : 1] += new Vector3(0.55f * sweep * side, 0.15f * MathF.Abs(sweep), 0.45f * MathF.Abs(sweep));
    }

    private void Alarm(BeastPose pose, float t)
    {
        var strength = Through(t, (0, 0), (0.3f, 1), (0.7f, 0.95f), (1, 0));
        // Animals that neither rear nor hop lift only slightly: 0.12 tilts the body by about 7
        // degrees, where a full rear gives 56.
        Rear(pose, strength * (Rears || Hops ? 1 : 0.12f));
        pose.Head += new Vector3(-22, Wave(t * 2) * 14, 0) * strength;
        pose.Jaw = Hops ? 0 : strength;
    }

    private void Graze(BeastPose pose, float t)
    {
        Breathe(pose, t, 6);
        var down = Through(t, (0, 0), (0.16f, 1), (0.75f, 1), (0.92f, 0));
        pose.Chest = new(down * 12, 0, 0);
        pose.Neck += Vector3.UnitX * down * GrazeAngle;
        // The head undoes part of a deep neck bend: a GrazeAngle of 20 tips it 21 degrees further
        // down, one of 105 turns it 38.5 back up.
        pose.Head += Vector3.UnitX * down * (35 - GrazeAngle * 0.7f + Wave(t * 6) * 4);
        pose.Jaw = 0.12f + Wave(t * 12) * 0.12f;
    }

    private void Topple(BeastPose pose, float t, int side)
    {
        var fall = Through(t, (0, 0), (0.25f, 0.08f), (0.6f, 1), (0.7f, 0.92f), (0.85f, 1));
        // Brings the hips down from HipY to one and a half times Stance. With a Stance of 0.2 and
        // a HipY of 0.75 it is -0.6, which leaves them at 0.3.
        var lying = Rig.Stance * 1.5f / Rig.HipY - 1;
        pose.Offset = new(-0.5f * side * fall, lying * Through(t, (0, 0), (0.25f, 0.2f), (0.6f, 1)), 0);
        pose.Tilt = new(0, 0, 86 * side * fall);
        pose.ForeLifted = pose.HindLifted = fall;
        pose.Neck = new(Through(t, (0, 0), (0.15f, -25), (0.8f, 18)), -12 * side * fall, 0);
        pose.Jaw = Through(t, (0, 0), (0.15f, 1), (1, 0.4f));
        for (var leg = 0; leg < BeastRig.LegCount; leg++)
            pose.Paws[leg] = new Vector3(0.1f * side, 0.14f, leg % 2 == 0 ? 0.22f : -0.14f) * fall;
    }

    private MotionClip Death(string name, int side) => Once(name, 1.2f, (pose, t) => Topple(pose, t, side));

    private MotionClip Attack(int type)
    {
        var (name, side) = ($"Attack{type}", type % 2 == 0 ? 1 : -1);
        if (BitesTwice && type >= 3)
        {
            // Each half of the clip replays a whole bite. The two hits come at 0.24 and 0.74,
            // where the doubled time reaches 0.48 within its bite.
            return Once(name, 1.7f, (pose, t) => Bite(pose, t < 0.5f ? t * 2 : t * 2 - 1, side))
                .Raises(ClipEvents.DoubleBite, Blows.LandsAt / 2)
                .Raises(ClipEvents.DoubleBite, (1 + Blows.LandsAt) / 2);
        }

        // A bear mauls on 0 to 2 and bites on 3 and 4; an animal that gores but doesn't rear gores
        // on all five.
        Action<BeastPose, float, int> move = Rears && type < 3 ? Maul : Gores ? Gore : Bite;
        return Once(name, 1.3f, (pose, t) => move(pose, t, side)).Raises(ClipEvents.AttackHit, Blows.LandsAt);
    }

    private MotionClip Gait(string name, float speed, float seconds, float[] footfalls, float heading = 0)
    {
        // The tables are compared by reference, so a gait has to pass the Gallop array itself, not
        // a copy.
        var leaps = Hops || footfalls == Gallop;
        footfalls = Hops ? Bound : footfalls;

        // The legs set the length of a step; a slow cycle is shortened until the paws can stay down for their share of it.
        var step = Step * Rig.HipY;
        // With a HipY of 0.75, Tempo is 1 and step 0.54. Running at 5.2, the cycle stays 0.48
        // seconds, as the limit is 0.74, and each paw is down for 0.54 / 2.5, about 0.22 of it.
        seconds = MathF.Min(seconds * Tempo, step / (speed * (footfalls == Amble ? 0.62f : leaps ? 0.14f : 0.3f)));
        var lift = leaps ? 0.34f : footfalls == Trot ? 0.22f : 0.12f;
        var stride = new Stride(speed, seconds, MathF.Min(0.65f, step / (speed * seconds)), Rig.HipY * lift);
        var direction = Quaternion.FromYaw(heading) * Vector3.UnitZ;
        var gait = MotionClip.Loop(Name + name, seconds, frame =>
        {
            var t = frame.Progress;
            var pose = new BeastPose { Offset = new(0, -0.09f + Wave(t * 2) * 0.012f, 0), Tail = new(8, Wave(t - 0.2f) * 12, 0) };
            pose.Chest = new(0, Wave(t) * 3, Wave(t) * 2);
            pose.Neck = new(8 + Wave(t * 2 - 0.15f) * 3, Wave(t) * -3, 0);
            // Replaces the offset, chest, neck and tail set above, so it comes after them.
            if (leaps)
                Spring(pose, t);
            for (var leg = 0; leg < BeastRig.LegCount; leg++)
            {
                // The phase runs from as low as -0.75 up to 1, and 0 is the moment the paw lands.
                // The result is divided by HipY because BeastPose.Write multiplies by it again.
                var (ahead, height, _) = stride.Foot(t - footfalls[leg]);
                pose.Paws[leg] = (direction * ahead + Vector3.UnitY * height) / Rig.HipY;
            }

            pose.Write(Rig, frame);
            frame.Travel = direction * stride.Distance * t;
        }, framesPerSecond: 48 / seconds);
        for (var leg = 0; leg < BeastRig.LegCount; leg++)
            gait.Raises(BeastRig.IsLeft(leg) ? ClipEvents.StepLeft : ClipEvents.StepRight, footfalls[leg]);
        return gait;
    }

    /// <summary>The hips ride high while the forelegs are down, and the chest while the hind legs are.</summary>
    private void Spring(BeastPose pose, float t)
    {
        var heave = (Hops ? 0.2f : 0.09f) * Wave(t - 0.35f);
        // Tilts the far end down by about twice the heave, so the chest sinks about as much as the
        // hips rise. A heave of 0.1, a HipY of 0.75 and a Length of 1 give 8.5 degrees.
        var pitch = MathF.Atan2(2 * heave * Rig.HipY, Rig.Length) * Scalar.ToDegrees;
        pose.Offset = new(0, -0.1f + (Hops ? 0.17f : 0.06f) + heave, 0);
        pose.Tilt = new(pitch, 0, 0);
        pose.Chest = new(Wave(t + 0.3f) * 7, 0, 0);
        pose.Neck = new(16 - pitch * 0.7f, 0, 0);
        pose.Head = new(-12, 0, 0);
        pose.Tail = new(14 - Wave(t - 0.5f) * 14, 0, 0);
    }

    /// <summary>
    /// Tempo is 1 at a hip height of 0.75 and 0.7 at a quarter of that, where Idle lasts 3.5
    /// seconds rather than 5.
    /// </summary>
    private MotionClip Loop(string name, float seconds, Action<BeastPose, float> move) =>
        MotionClip.Loop(Name + name, seconds * Tempo, frame => Write(frame, move));

    /// <summary>
    /// The root moves only if a speed is given; RunJump passes RunSpeed.
    /// </summary>
    private MotionClip Once(string name, float seconds, Action<BeastPose, float> move, float speed = 0) =>
        MotionClip.Once(Name + name, seconds * Tempo, frame =>
        {
            Write(frame, move);
            frame.Travel = Vector3.UnitZ * speed * frame.Seconds;
        });

    private void Write(ClipFrame frame, Action<BeastPose, float> move)
    {
        var pose = new BeastPose();
        move(pose, frame.Progress);
        pose.Write(Rig, frame);
    }
}
