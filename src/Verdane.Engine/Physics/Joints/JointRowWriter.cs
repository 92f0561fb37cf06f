namespace Verdane.Engine.Physics;

/// <summary>Turns a joint's rules and its bodies' poses into rows: first the locked axes, then the drives and limits.</summary>
internal ref struct JointRowWriter
{
    /// <summary>Six locks, six drives and four limits.</summary>
    public const int Slots = 16;

    private const int DriveSlots = 6;
    private const int LimitSlots = 12;

    // The share of a hard constraint's error that one step takes away, and the speed it may use for that.
    private const float Correction = 0.2f;
    private const float FastestCorrection = 10;

    private const float LeastCertainty = 0.15f;

    private const float LongestLever = 1.5f;

    private readonly Span<JointRow> rows;
    private readonly float step;
    private readonly Quaternion frame;
    private readonly Vector3 ownArm;
    private readonly Vector3 otherArm;
    private readonly Vector3 offset;
    private readonly Quaternion turn;

    public JointRowWriter(Span<JointRow> rows, float step, Pose own, in JointEnd ownEnd, Pose other, in JointEnd otherEnd)
    {
        this.rows = rows;
        this.step = step;
        frame = own.Rotation * ownEnd.Frame;
        otherArm = Vector3.Transform(otherEnd.Anchor, other.Rotation);
        var anchorArm = own.Rotation * ownEnd.Anchor;
        var gap = other.Position - own.Position + otherArm - anchorArm;
        offset = frame.Inverted * gap;

        // A sliding joint pushes where the other anchor is. After a teleport that could be a lever of any length.
        ownArm = anchorArm + gap.LimitedTo(LongestLever);
        turn = Quaternion.Conjugate(frame) * other.Rotation * otherEnd.Frame;
        if (turn.W < 0)
            turn = -turn;
    }

    public int Count { get; private set; }

    public void WriteLocks(in JointRules rules)
    {
        var arc = new Vector3(turn.X, turn.Y, turn.Z);
        for (var axis = 0; axis < 3; axis++)
        {
            if (Pick(rules.Slide, axis) == JointFreedom.Locked)
                Hold(ref Sliding(axis, Unit(axis)), offset[axis]);

            // Holding a component of the quaternion at zero stays exact however far the free axes have turned.
            if (Pick(rules.Turn, axis) == JointFreedom.Locked)
                Hold(ref Turning(3 + axis, Unit(axis) * turn.W + Vector3.Cross(arc, Unit(axis))), 2 * arc[axis]);
        }
    }

    public void WriteDrives(in JointRules rules)
    {
        var toPosition = rules.TargetPosition - offset;
        var toRotation = Arcs.Between(turn, rules.TargetRotation);
        for (var axis = 0; axis < 3; axis++)
        {
            var slide = Pick(rules.SlideDrives, axis);
            if (slide.IsActive && Pick(rules.Slide, axis) != JointFreedom.Locked)
                Pull(ref Sliding(DriveSlots + axis, Unit(axis)), slide, toPosition[axis], rules.TargetVelocity[axis]);

            var spin = axis == 0 ? rules.TurnDrives.Twist : rules.TurnDrives.Swing;
            if (spin.IsActive && Pick(rules.Turn, axis) != JointFreedom.Locked)
                Pull(ref Turning(DriveSlots + 3 + axis, Unit(axis)), spin, toRotation[axis], rules.TargetAngularVelocity[axis]);
        }
    }

    public void WriteLimits(in JointRules rules)
    {
        WriteSlideLimit(rules);

        // Half a turn of swing away there is no telling how far a body has twisted, and shortly before that it says little.
        var twist = 2 * MathF.Atan2(turn.X, turn.W);
        var certainty = turn.X * turn.X + turn.W * turn.W;
        if (rules.Turn.X == JointFreedom.Limited && certainty > LeastCertainty)
        {
            var otherAxis = Vector3.Transform(Vector3.UnitX, turn);
            ref var row = ref Turning(LimitSlots + 1, (Vector3.UnitX + otherAxis) / MathF.Max(1 + otherAxis.X, 0.1f));
            KeepWithin(ref row, twist, rules.TwistLimits.Low, rules.TwistLimits.High, rules.LimitSprings.Twist);
            row.WantedSpeed = MathF.Max(row.WantedSpeed, -FastestCorrection * certainty * certainty);
        }

        if (rules.Turn.Y == JointFreedom.Limited || rules.Turn.Z == JointFreedom.Limited)
            WriteSwingLimits(rules, Arcs.Between(Quaternion.CreateFromAxisAngle(Vector3.UnitX, twist), turn));
    }

    private static T Pick<T>(in (T X, T Y, T Z) values, int axis) => axis == 0 ? values.X : axis == 1 ? values.Y : values.Z;

    /// <summary>Not <c>WithElement</c>: once that is fully optimised, the cross product below can come out as zero.</summary>
    private static Vector3 Unit(int axis) => axis == 0 ? Vector3.UnitX : axis == 1 ? Vector3.UnitY : Vector3.UnitZ;

    private void WriteSlideLimit(in JointRules rules)
    {
        var limited = Vector3.Zero;
        for (var axis = 0; axis < 3; axis++)
            limited[axis] = Pick(rules.Slide, axis) == JointFreedom.Limited ? offset[axis] : 0;

        var distance = limited.Length();
        if (distance > 1e-6f)
            KeepBelow(ref Sliding(LimitSlots, limited / distance), distance - rules.SlideLimit.Value, rules.SlideLimit, rules.LimitSprings.Slide);
    }

    private void WriteSwingLimits(in JointRules rules, Vector3 swing)
    {
        var (limitY, limitZ) = rules.SwingLimits;
        if (rules.Turn.Y == rules.Turn.Z && MathF.Min(limitY.Value, limitZ.Value) > 0.01f)
        {
            // Two limits together make an elliptical cone.
            var (y, z) = (swing.Y / limitY.Value, swing.Z / limitZ.Value);
            var reach = new Vector2(y, z).Length();
            var outwards = new Vector3(0, y / limitY.Value, z / limitZ.Value).Normalized;
            var nearest = MathF.Abs(y) > MathF.Abs(z) ? limitY : limitZ;
            if (reach > 0.01f)
                KeepBelow(ref Turning(LimitSlots + 2, outwards), Vector3.Dot(swing, outwards) * (1 - 1 / reach), nearest, rules.LimitSprings.Swing);
            return;
        }

        if (rules.Turn.Y == JointFreedom.Limited)
            KeepWithin(ref Turning(LimitSlots + 2, Vector3.UnitY), swing.Y, limitY.Opposite, limitY, rules.LimitSprings.Swing);
        if (rules.Turn.Z == JointFreedom.Limited)
            KeepWithin(ref Turning(LimitSlots + 3, Vector3.UnitZ), swing.Z, limitZ.Opposite, limitZ, rules.LimitSprings.Swing);
    }

    private readonly void Hold(ref JointRow row, float error)
    {
        row.WantedSpeed = Scalar.Clamp(-error * Correction / step, -FastestCorrection, FastestCorrection);
        (row.LeastImpulse, row.MostImpulse) = (float.NegativeInfinity, float.PositiveInfinity);
    }

    /// <summary>Takes the spring's force at the end of the step rather than the start, which is what keeps a stiff one stable.</summary>
    private readonly void Pull(ref JointRow row, SpringDrive drive, float error, float targetSpeed)
    {
        const float stiffest = 1e12f;
        var (spring, damper) = (MathF.Min(drive.Spring, stiffest), MathF.Min(drive.Damper, stiffest));
        var resistance = damper + spring * step;
        row.WantedSpeed = (spring * error + damper * targetSpeed) / resistance;
        row.Softness = 1 / (resistance * step);
        (row.LeastImpulse, row.MostImpulse) = (-drive.MaxForce * step, drive.MaxForce * step);
    }

    private readonly void KeepWithin(ref JointRow row, float value, JointLimit low, JointLimit high, SpringDrive spring)
    {
        if (high.Value - low.Value < 1e-3f && !spring.IsActive)
        {
            Hold(ref row, value - low.Value);
        }
        else if (high.Value - value < value - low.Value)
        {
            KeepBelow(ref row, value - high.Value, high, spring);
        }
        else
        {
            (row.Linear, row.OwnAngular, row.OtherAngular) = (-row.Linear, -row.OwnAngular, -row.OtherAngular);
            KeepBelow(ref row, low.Value - value, low, spring);
        }
    }

    private readonly void KeepBelow(ref JointRow row, float excess, JointLimit limit, SpringDrive spring)
    {
        // A row without impulses does nothing.
        if (limit.ContactDistance > 0 && -excess > limit.ContactDistance)
            return;

        if (spring.IsActive && excess > 0)
            Pull(ref row, spring, -excess, 0);
        else if (!spring.IsActive)
            Hold(ref row, excess);

        // Short of the limit, the bodies may close exactly the gap that is left.
        if (excess < 0)
            row.WantedSpeed = MathF.Min(-excess / step, 1e6f);
        row.MostImpulse = 0;
        row.Bounciness = spring.IsActive ? 0 : limit.Bounciness;
    }

    private ref JointRow Sliding(int slot, Vector3 axis)
    {
        var along = Vector3.Transform(axis, frame);
        return ref Append(new JointRow
        {
            Slot = slot,
            Linear = along,
            OwnAngular = Vector3.Cross(ownArm, along),
            OtherAngular = Vector3.Cross(otherArm, along),
        });
    }

    private ref JointRow Turning(int slot, Vector3 axis)
    {
        var about = Vector3.Transform(axis, frame);
        return ref Append(new JointRow { Slot = slot, OwnAngular = about, OtherAngular = about });
    }

    private ref JointRow Append(JointRow row)
    {
        rows[Count] = row;
        return ref rows[Count++];
    }
}
