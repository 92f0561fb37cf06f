namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Where the bones of a bent finger of the right hand lie, as the root of the hand sees them.</summary>
internal readonly struct FingerPosture
{
    /// <summary>The shares of a bone at which it is felt for.</summary>
    public static readonly float[] Samples = [0.35f, 0.7f, 1];

    private readonly Vector3[] points;

    public FingerPosture(int finger, FingerShape shape)
    {
        var form = HandForm.Fingers[finger];
        points = new Vector3[FingerForm.Joints + 1];
        points[0] = form.Root;
        var turn = form.Rest;
        for (var joint = 0; joint < FingerForm.Joints; joint++)
        {
            turn *= shape.TurnOf(joint);
            points[joint + 1] = points[joint] + turn * Vector3.UnitZ * form.Lengths[joint];
        }

        // The last bone ends in the skin of the tip.
        points[^1] -= turn * Vector3.UnitZ * form.Width * 0.75f;
        Radius = form.Width * 0.86f;
    }

    /// <summary>How far the pads are from the bones.</summary>
    public float Radius { get; }

    /// <summary>The point at a share of a bone. Bones are counted from the root of the finger.</summary>
    public Vector3 Along(int bone, float share) => Vector3.Lerp(points[bone], points[bone + 1], share);

    /// <summary>The distance between a point and the middle of the finger.</summary>
    public float DistanceTo(Vector3 point)
    {
        var nearest = float.MaxValue;
        for (var bone = 0; bone < FingerForm.Joints; bone++)
        {
            var along = points[bone + 1] - points[bone];
            var share = Scalar.Clamp01(Vector3.Dot(point - points[bone], along) / along.LengthSquared());
            nearest = MathF.Min(nearest, Vector3.Distance(point, points[bone] + along * share));
        }

        return nearest;
    }
}
