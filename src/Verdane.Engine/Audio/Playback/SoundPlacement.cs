/*
 * Works out the gain for each ear from the source's offset to the listener: pan from its sideways
 * part, attenuation from its length, both blended with the plain volume by how positional the
 * source is.
 */
namespace Verdane.Engine.Audio;

/// <summary>How loud a source is in each ear, and how far away.</summary>
internal readonly record struct SoundPlacement(Vector2 Gains, float Distance)
{
    // Even a sound from hard left reaches the right ear.
    private const float WidestPan = 0.85f;
    private const float FadeOutShare = 0.2f;

    public static SoundPlacement Of(SoundSource source, SoundListener? listener)
    {
        var volume = source.IsMuted ? 0 : source.Volume;
        var positional = Scalar.Clamp(source.Positional, 0f, 1f);
        // Without a listener a fully positional source is silent, and a half positional one keeps
        // half its volume.
        if (positional == 0 || listener is null)
            return new SoundPlacement(new Vector2(volume * (1 - positional)), 0);

        var offset = source.Transform.Position - listener.Transform.Position;
        var distance = offset.Length();
        if (!float.IsFinite(distance))
            return default;

        // Within a metre the direction swings too wildly to be worth hearing.
        var side = Vector3.Dot(offset, listener.Transform.Right) / MathF.Max(distance, 1);
        var pan = side * WidestPan * Scalar.Clamp(1 - source.Spread / 180, 0f, 1f);
        // At pan 0 both ears get 0.707 × √2 = 1; at the widest, 0.85, the right gets about 1.40
        // and the left 0.17.
        var (right, left) = MathF.SinCos((pan + 1) * MathF.PI / 4);
        var placed = new Vector2(left, right) * (MathF.Sqrt(2) * Attenuation(source, distance));
        return new SoundPlacement(Vector2.Lerp(Vector2.One, placed, positional) * volume, distance);
    }

    private static float Attenuation(SoundSource source, float distance)
    {
        var near = MathF.Max(source.NearDistance, 0.01f);
        var far = MathF.Max(source.FarDistance, near + 0.01f);
        // The last case falls as near / distance and fades out over the final fifth: with 1 and 11
        // metres, a distance of 10 gives 0.1 × 0.5 = 0.05.
        var gain = source.Falloff switch
        {
            SoundFalloff.Linear => (far - distance) / (far - near),
            SoundFalloff.Custom when source.FalloffCurve is { } curve => curve.Evaluate(distance / far),
            _ => near / MathF.Max(distance, near) * MathF.Min(1, (far - distance) / ((far - near) * FadeOutShare)),
        };
        return Scalar.Clamp(gain, 0f, 1f);
    }
}
