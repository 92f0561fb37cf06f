namespace Verdane.Headset;

/// <summary>Reports poses the way tracked hardware does: with the velocities that go with them.</summary>
internal static class Tracking
{
    public static void Report(this XrDevice device, ref Pose previous, Pose now, float elapsed)
    {
        var (velocity, spin) = (Vector3.Zero, Vector3.Zero);
        if (elapsed > 0)
        {
            velocity = (now.Position - previous.Position) / elapsed;
            var (axis, degrees) = (now.Rotation * previous.Rotation.Inverted).AxisAngle;
            spin = axis * (Scalar.AngleBetween(0, degrees) * Scalar.ToRadians / elapsed);
        }

        previous = now;
        device.Track(now.Position, now.Rotation, velocity, spin);
    }
}
