namespace Verdane.Content.FrontEnds.Vr;

/// <summary>
/// Lays a hand on a model: the palm first, then each finger joint by joint from its root, until it touches. So the fingers lie on whatever
/// the model's true shape is, and nothing passes through it.
/// </summary>
internal static class GripFitter
{
    private const float HandReach = 0.16f;
    private const float PalmStart = 0.1f;
    private const float PalmStep = 0.002f;
    private const int CoarseSteps = 14;
    private const int FineSteps = 4;

    /// <summary>How far back a finger goes beyond where its grip has it start, as a share of the whole movement.</summary>
    private const float FurthestBack = 1;

    /// <summary>Skin gives way a little.</summary>
    private const float Give = 0.0008f;

    private static readonly Vector3[] PalmPoints =
    [
        .. from z in (float[])[-0.045f, -0.028f, -0.010f, 0.008f]
           from y in (float[])[-0.028f, -0.010f, 0.008f, 0.024f]
           select new Vector3(HandForm.Depth, y, z),
    ];

    /// <returns>The hand as a right one; a left hand is its mirror image.</returns>
    public static FittedHand Fit(Mesh mesh, float scale, Hold hold, bool isLeft)
    {
        // The right hand tries on the mirror image what the left one will do.
        var surface = new GripSurface(mesh, point => isLeft ? hold.Mirrored(point * scale) : point * scale)
            .Near(hold.Frame.Position, HandReach + PalmStart);
        var root = hold.Grip.HasPalm ? LayPalm(surface, hold.Frame) : hold.Frame;
        var fingers = new FingerShape[HandForm.Fingers.Length];
        var postures = new FingerPosture[fingers.Length];
        for (var finger = fingers.Length - 1; finger >= 0; finger--)
        {
            // The thumb comes last, and goes over the others.
            var obstacles = finger == 0 ? postures.AsSpan(1).ToArray() : [];
            fingers[finger] = Close(surface, root, finger, hold.Grip, obstacles);
            postures[finger] = new FingerPosture(finger, fingers[finger]);
        }

        return new FittedHand(root, new HandShape(fingers[0], fingers[1], fingers[2], fingers[3], fingers[4]));
    }

    /// <summary>Brings the palm on along its own direction until it touches.</summary>
    private static Pose LayPalm(GripSurface surface, Pose frame)
    {
        var back = frame.Rotation * Vector3.UnitX;
        for (var away = PalmStart; away > -PalmStart; away -= PalmStep)
        {
            var root = frame with { Position = frame.Position + back * away };
            foreach (var point in PalmPoints)
            {
                if (surface.Touches(root * point, HandForm.PalmThickness - Give))
                    return frame with { Position = frame.Position + back * (away + PalmStep) };
            }
        }

        return frame;
    }

    private static FingerShape Close(GripSurface surface, Pose root, int finger, Grip grip, FingerPosture[] obstacles)
    {
        var (open, closed) = (grip.Open[finger], grip.Closed[finger]);
        var shape = open;
        var form = HandForm.Fingers[finger];
        var nearby = surface.Near(root * form.Root, form.Length + form.Width);
        for (var joint = 0; joint < FingerForm.Joints; joint++)
        {
            var (before, first) = (shape, joint);
            FingerShape At(float share) => first switch
            {
                0 => FingerShape.Mix(open, closed, share) with { Middle = before.Middle, Tip = before.Tip },
                1 => before with { Middle = float.Lerp(open.Middle, closed.Middle, share) },
                _ => before with { Tip = float.Lerp(open.Tip, closed.Tip, share) },
            };
            shape = At(Reach(share => Touches(nearby, root, new FingerPosture(finger, At(share)), first, obstacles)));
        }

        return shape;
    }

    /// <summary>
    /// The furthest share of a movement before it touches. A finger that touches where it starts is drawn back until it does not.
    /// </summary>
    private static float Reach(Predicate<float> touches)
    {
        var free = 0f;
        while (free > -FurthestBack && touches(free))
            free -= 1f / CoarseSteps;

        while (free < 1 && !touches(free + 1f / CoarseSteps))
            free += 1f / CoarseSteps;
        if (free >= 1)
            return 1;

        for (var half = 0.5f / CoarseSteps; half > 0.5f / CoarseSteps / (1 << FineSteps); half /= 2)
            free += touches(free + half) ? 0 : half;
        return free;
    }

    private static bool Touches(GripSurface surface, Pose root, FingerPosture posture, int firstBone, FingerPosture[] obstacles)
    {
        for (var bone = firstBone; bone < FingerForm.Joints; bone++)
        {
            foreach (var share in FingerPosture.Samples)
            {
                var point = posture.Along(bone, share);
                if (surface.Touches(root * point, posture.Radius - Give))
                    return true;
                foreach (var other in obstacles)
                {
                    if (bone > 0 && other.DistanceTo(point) < posture.Radius + other.Radius - Give)
                        return true;
                }
            }
        }

        return false;
    }
}
