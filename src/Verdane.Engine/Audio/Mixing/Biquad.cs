namespace Verdane.Engine.Audio;

/// <summary>A second-order filter at the speakers' sample rate. It works in doubles, which low cut-offs need.</summary>
public struct Biquad
{
    /// <summary>The sharpest resonance that puts no bump before the cut-off.</summary>
    public const float Flat = 0.7071f;

    private double b0;
    private double b1;
    private double b2;
    private double a1;
    private double a2;
    private double input1;
    private double input2;
    private double output1;
    private double output2;

    public static Biquad LowPass(float hertz, float resonance = Flat)
    {
        var (cos, alpha) = Prepare(hertz, resonance);
        return From((1 - cos) / 2, 1 - cos, (1 - cos) / 2, cos, alpha);
    }

    public static Biquad HighPass(float hertz, float resonance = Flat)
    {
        var (cos, alpha) = Prepare(hertz, resonance);
        return From((1 + cos) / 2, -1 - cos, (1 + cos) / 2, cos, alpha);
    }

    public static Biquad BandPass(float hertz, float resonance)
    {
        var (cos, alpha) = Prepare(hertz, resonance);
        return From(alpha, 0, -alpha, cos, alpha);
    }

    /// <summary>Multiplies a band by a factor and leaves the rest as it is.</summary>
    public static Biquad Peak(float hertz, float octaves, float factor)
    {
        var ratio = MathF.Pow(2, octaves);
        var (cos, alpha) = Prepare(hertz, MathF.Sqrt(ratio) / (ratio - 1));
        var root = Math.Sqrt(Math.Max(factor, 0.001));
        return From(1 + alpha * root, -2 * cos, 1 - alpha * root, cos, alpha / root);
    }

    /// <summary>Takes another filter's shape and keeps this one's memory, so the change does not click.</summary>
    public void Retune(in Biquad shape) => (b0, b1, b2, a1, a2) = (shape.b0, shape.b1, shape.b2, shape.a1, shape.a2);

    public float Next(float input)
    {
        // The tiny offset keeps a dying tail out of the denormal numbers, which are very slow.
        var output = b0 * input + b1 * input1 + b2 * input2 - a2 * output2 + 1e-20 - a1 * output1;
        (input2, input1) = (input1, input);
        (output2, output1) = (output1, output);
        return (float)output;
    }

    private static (double Cos, double Alpha) Prepare(float hertz, float resonance)
    {
        var (sin, cos) = Math.SinCos(Math.Tau * Scalar.Clamp(hertz, 5f, Speakers.SampleRate * 0.45f) / Speakers.SampleRate);
        return (cos, sin / (2 * resonance));
    }

    private static Biquad From(double b0, double b1, double b2, double cos, double alpha)
    {
        var scale = 1 / (1 + alpha);
        return new Biquad { b0 = b0 * scale, b1 = b1 * scale, b2 = b2 * scale, a1 = -2 * cos * scale, a2 = (1 - alpha) * scale };
    }
}
