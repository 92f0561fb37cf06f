/*
 * Turns a joint's rules into velocity changes on its two bodies. Joint sets the rules, ends and
 * written flags; the solver then calls Prepare and Iterate through JointConstraint. Prepare
 * rebuilds the rows with JointRowWriter, starts them from their last forces and inverts the locks'
 * response to one another, and Iterate moves the velocities towards what the rows want. Both rely
 * on locks filling the first lockCount rows, with drives and limits behind them up to rowCount.
 */
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>
/// A joint's share of each solver iteration. Its locked axes are answered together, because one at a time they barely converge
/// when a small body holds a long one.
/// </summary>
internal sealed class JointEquations
{
    private const int MostLocks = 6;

    // Locks give way by this share, which keeps the impulses bounded when two joints contradict each other.
    private const float Give = 1e-4f;

    // A joint that has been torn far open can whip its bodies round faster than any step could follow.
    private const float FastestSpin = 200;
    private const float FastestMove = 300;

    // What comes to rest at a limit must not tremble there.
    private const float SlowestBounce = 0.2f;

    private readonly JointRow[] rows = new JointRow[JointRowWriter.Slots];
    /// <summary>
    /// Indexed by Slot, because a row's place in the array shifts when an axis is freed or a drive
    /// switched off.
    /// </summary>
    private readonly float[] lastForces = new float[JointRowWriter.Slots];
    private readonly float[] inverseLockResponse = new float[MostLocks * MostLocks];
    private int lockCount;
    private int rowCount;
    private float step = 1;

    public JointRules Rules { get; set; } = new();

    public JointEnd OwnEnd { get; set; }

    public JointEnd OtherEnd { get; set; }

    /// <summary>Which of the bodies moves although the drives' target velocities take it to stand still.</summary>
    public (bool Own, bool Other) Written { get; set; }

    /// <summary>The force and the torque that the joint last put on its own body.</summary>
    public (Vector3 Force, Vector3 Torque) Load
    {
        get
        {
            // Impulses push the own body backwards, hence the minus. A sliding row's angular part
            // is only the lever of its force, so it is not counted as torque. An impulse of 2
            // along X in a step of 0.01 s reads as a force of -200.
            var (force, torque) = (Vector3.Zero, Vector3.Zero);
            foreach (ref var row in rows.AsSpan(0, rowCount))
            {
                force -= row.Linear * row.Impulse;
                if (row.Linear == Vector3.Zero)
                    torque -= row.OwnAngular * row.Impulse;
            }

            return (force / step, torque / step);
        }
    }

    public void Forget() => rowCount = 0;

    public void Prepare(ref RigidBodyData own, ref RigidBodyData other, float newStep)
    {
        // Must run before the writer overwrites the rows and step is replaced. Kept as forces, old
        // impulses also suit a step of another length.
        Array.Clear(lastForces);
        foreach (ref var row in rows.AsSpan(0, rowCount))
            lastForces[row.Slot] = row.Impulse / step;

        // The | does not short-circuit, so the second body is restrained even when the first one
        // was too fast.
        if (Restrain(ref own) | Restrain(ref other))
            Array.Clear(lastForces);

        step = newStep;
        var rules = Rules;
        if (Written.Own)
            Discount(ref rules, own, OwnEnd, own.Orientation, sign: -1);
        if (Written.Other)
            Discount(ref rules, other, OtherEnd, own.Orientation, sign: 1);
        var writer = new JointRowWriter(
            rows, step, new Pose(own.Position, own.Orientation), OwnEnd, new Pose(other.Position, other.Orientation), OtherEnd);
        writer.WriteLocks(rules);
        lockCount = writer.Count;
        writer.WriteDrives(rules);
        writer.WriteLimits(rules);
        rowCount = writer.Count;
        foreach (ref var row in rows.AsSpan(lockCount, rowCount - lockCount))
        {
            // Wanted speed minus shortfall is the present speed, read before the loop below
            // changes it. Only an approach too fast for the remaining gap bounces: at 4 with 1
            // allowed and a bounciness of 0.5, the row wants -2.
            var speed = row.Bounciness > 0 ? row.WantedSpeed - Shortfall(row, own, other) : 0;
            if (speed > MathF.Max(row.WantedSpeed, SlowestBounce))
                row.WantedSpeed = -speed * row.Bounciness;
        }

        foreach (ref var row in rows.AsSpan(0, rowCount))
        {
            (row.OwnPush, row.OwnSpin) = Answer(own, row.Linear * OwnEnd.Lightness, row.OwnAngular * OwnEnd.Lightness);
            (row.OtherPush, row.OtherSpin) = Answer(other, row.Linear * OtherEnd.Lightness, row.OtherAngular * OtherEnd.Lightness);
            Apply(ref row, Scalar.Clamp(lastForces[row.Slot] * step, row.LeastImpulse, row.MostImpulse), ref own, ref other);
        }

        // Reads the pushes and spins of all locks, so it has to follow the loop.
        InvertLockResponse();
    }

    public void Iterate(ref RigidBodyData own, ref RigidBodyData other)
    {
        // Locks come last, so they also make good what drives and limits have just disturbed.
        foreach (ref var row in rows.AsSpan(lockCount, rowCount - lockCount))
        {
            var response = row.ResponseTo(row);
            if (response <= 0)
                continue;

            // The clamp is on the total, so later iterations can take impulse back. With response
            // and softness both 0.5 and a shortfall of 1, the impulse becomes 1; shortfall and
            // softness times impulse are then both 0.5, and the row rests.
            var wanted = row.Impulse + (Shortfall(row, own, other) - row.Softness * row.Impulse) / (response + row.Softness);
            Apply(ref row, Scalar.Clamp(wanted, row.LeastImpulse, row.MostImpulse) - row.Impulse, ref own, ref other);
        }

        Span<float> shortfalls = stackalloc float[MostLocks];
        // All are measured before any lock is applied, as the inverse already allows for the
        // locks' effect on one another.
        for (var i = 0; i < lockCount; i++)
            shortfalls[i] = Shortfall(rows[i], own, other) - rows[i].Softness * rows[i].Impulse;

        for (var i = 0; i < lockCount; i++)
        {
            var impulse = 0f;
            for (var j = 0; j < lockCount; j++)
                impulse += inverseLockResponse[i * MostLocks + j] * shortfalls[j];
            Apply(ref rows[i], impulse, ref own, ref other);
        }
    }

    private static bool Restrain(ref RigidBodyData body)
    {
        var (velocity, spin) = ((Vector3)body.Velocity, (Vector3)body.AngularVelocity);
        if (body.MotionType != MotionType.Dynamic || (velocity.Length() <= FastestMove && spin.Length() <= FastestSpin))
            return false;
        (body.Velocity, body.AngularVelocity) = (velocity.LimitedTo(FastestMove), spin.LimitedTo(FastestSpin));
        return true;
    }

    private void Discount(ref JointRules rules, in RigidBodyData body, in JointEnd end, Quaternion ownRotation, float sign)
    {
        var toFrame = (ownRotation * OwnEnd.Frame).Inverted;
        var spin = (Vector3)body.AngularVelocity;
        // Uses the anchor's speed, not the centre's. An own body moving at 3 along the joint's X
        // lowers that target by 3, the relative speed it causes itself, so a damper does not
        // resist it.
        rules.TargetVelocity += toFrame * (body.Velocity + Vector3.Cross(spin, (Quaternion)body.Orientation * end.Anchor)) * sign;
        rules.TargetAngularVelocity += toFrame * spin * sign;
    }

    private static (Vector3 Push, Vector3 Spin) Answer(in RigidBodyData body, Vector3 impulse, Vector3 angularImpulse) =>
        body.MotionType == MotionType.Dynamic
            ? (impulse * (Vector3)body.InverseMassVector, JVector.Transform(angularImpulse, body.InverseInertiaWorld))
            : default((Vector3, Vector3));

    private static float Shortfall(in JointRow row, in RigidBodyData own, in RigidBodyData other) =>
        row.WantedSpeed - Vector3.Dot(row.Linear, other.Velocity - own.Velocity)
        - Vector3.Dot(row.OtherAngular, other.AngularVelocity) + Vector3.Dot(row.OwnAngular, own.AngularVelocity);

    private static void Apply(ref JointRow row, float impulse, ref RigidBodyData own, ref RigidBodyData other)
    {
        row.Impulse += impulse;
        own.Velocity -= (JVector)(row.OwnPush * impulse);
        own.AngularVelocity -= (JVector)(row.OwnSpin * impulse);
        other.Velocity += (JVector)(row.OtherPush * impulse);
        other.AngularVelocity += (JVector)(row.OtherSpin * impulse);
    }

    /// <summary>Gauss-Jordan elimination in place. A lock that adds nothing, as on a frozen axis, is left out.</summary>
    private void InvertLockResponse()
    {
        var matrix = inverseLockResponse.AsSpan();
        for (var i = 0; i < lockCount; i++)
        {
            for (var j = 0; j < lockCount; j++)
                matrix[i * MostLocks + j] = rows[i].ResponseTo(rows[j]);
            // Must equal what the diagonal gains, because Iterate subtracts softness times
            // impulse. A response of 2 gives 0.0002.
            rows[i].Softness = matrix[i * MostLocks + i] * Give;
            matrix[i * MostLocks + i] += rows[i].Softness;
        }

        for (var pivot = 0; pivot < lockCount; pivot++)
        {
            var pivotRow = matrix.Slice(pivot * MostLocks, lockCount);
            // A scale of 0 blanks this lock's row and column, so it gets no impulse.
            var scale = pivotRow[pivot] > 1e-12f ? 1 / pivotRow[pivot] : 0;
            // The inverse replaces the matrix as it goes, with this 1 as the identity's entry: a
            // lone 4 ends as 0.25.
            pivotRow[pivot] = 1;
            foreach (ref var value in pivotRow)
                value *= scale;

            for (var i = 0; i < lockCount; i++)
            {
                if (i == pivot)
                    continue;

                var row = matrix.Slice(i * MostLocks, lockCount);
                var share = row[pivot];
                row[pivot] = 0;
                for (var j = 0; j < lockCount; j++)
                    row[j] -= share * pivotRow[j];
            }
        }
    }
}
