namespace Verdane.Game.Pellam;

/// <summary>How something moved during the last physics steps, which is what a throw goes by.</summary>
public sealed class VelocityHistory
{
    public const int TrackedVelocityCount = 10;

    // Samples that point elsewhere than most are jerks of the hand.
    private const float LeastAgreement = 0.2f;

    private static readonly Comparison<Vector3> FastestFirst = static (left, right) => right.LengthSquared().CompareTo(left.LengthSquared());

    private readonly CircularBuffer<Vector3> velocities = new(TrackedVelocityCount, new Vector3[TrackedVelocityCount]);
    private readonly CircularBuffer<Vector3> angularVelocities = new(TrackedVelocityCount, new Vector3[TrackedVelocityCount]);
    private Quaternion rotation = Quaternion.Identity;

    /// <summary>Forgets what came before, and where it was turned to.</summary>
    public void Restart(Quaternion newRotation)
    {
        for (var index = 0; index < TrackedVelocityCount; index++)
        {
            velocities.Enqueue(Vector3.Zero);
            angularVelocities.Enqueue(Vector3.Zero);
        }

        rotation = newRotation;
    }

    /// <summary>Adds a physics step.</summary>
    public void Track(Vector3 velocity, Quaternion newRotation)
    {
        velocities.Enqueue(velocity);
        angularVelocities.Enqueue(PLMUtilities.AngularVelocity(newRotation, rotation));
        rotation = newRotation;
    }

    /// <summary>The mean of some samples, the newest being number 0; or of the fastest <paramref name="nPeak"/> among them.</summary>
    public Vector3 GetAverageVelocity(int frames, int start, bool takePeak = false, int nPeak = 3) =>
        Average(velocities, frames, start, takePeak ? nPeak : null);

    public Vector3 GetAverageAngularVelocity(int frames, int start) => Average(angularVelocities, frames, start, null);

    private static Vector3 Average(CircularBuffer<Vector3> samples, int frames, int start, int? peaks)
    {
        frames = Math.Min(frames, TrackedVelocityCount - start);
        if (frames <= 0 || peaks <= 0)
            return Vector3.Zero;

        var sum = Vector3.Zero;
        for (var index = start; index < start + frames; index++)
            sum += samples[index];

        var direction = (sum / frames).Normalized;
        Span<Vector3> agreeing = stackalloc Vector3[TrackedVelocityCount];
        var count = 0;
        for (var index = start; index < start + frames; index++)
        {
            if (Vector3.Dot(samples[index].Normalized, direction) >= LeastAgreement)
                agreeing[count++] = samples[index];
        }

        agreeing = agreeing[..count];
        if (peaks is { } most)
        {
            agreeing.Sort(FastestFirst);
            agreeing = agreeing[..Math.Min(most, count)];
        }

        sum = Vector3.Zero;
        foreach (var sample in agreeing)
            sum += sample;
        return sum / (peaks ?? frames);
    }
}
