namespace Verdane.Engine.Audio;

/// <summary>Turns the whole mix down for a moment when it would clip, as a volley of shots does.</summary>
internal sealed class Limiter
{
    private const float Ceiling = 0.98f;
    private const float RecoveryPerFrame = 1f / (0.15f * Speakers.SampleRate);

    private float gain = 1;

    /// <summary>What it leaves of the sound at the moment.</summary>
    public float Gain => gain;

    public void Apply(Span<Vector2> block)
    {
        foreach (ref var frame in block)
        {
            var peak = MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y));
            gain += (1 - gain) * RecoveryPerFrame;
            if (peak * gain > Ceiling)
                gain = Ceiling / peak;

            frame *= gain;
        }
    }
}
