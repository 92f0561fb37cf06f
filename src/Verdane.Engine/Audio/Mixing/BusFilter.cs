/*
 * Runs a stereo block through one biquad per ear, and designs new coefficients when the
 * parameter's value differs from the one last used.
 */
namespace Verdane.Engine.Audio;

/// <summary>A stereo filter that follows one mixer parameter.</summary>
internal sealed class BusFilter(MixerParameter parameter, Func<float, Biquad> design)
{
    private Biquad left;
    private Biquad right;
    /// <summary>
    /// NaN equals nothing, not even itself, so the next Apply is sure to design.
    /// </summary>
    private float designedFor = float.NaN;

    public void Forget()
    {
        left = right = default;
        designedFor = float.NaN;
    }

    public void Apply(Span<Vector2> block)
    {
        var value = parameter.Value;
        if (value != designedFor)
        {
            var shape = design(value);
            left.Retune(shape);
            right.Retune(shape);
            designedFor = value;
        }

        foreach (ref var frame in block)
            frame = new Vector2(left.Next(frame.X), right.Next(frame.Y));
    }
}
