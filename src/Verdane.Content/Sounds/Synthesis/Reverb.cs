namespace Verdane.Content.Sounds;

/// <summary>The answer of a space: eight delay lines that feed each other, losing their highs at each pass.</summary>
internal sealed class Reverb
{
    private static readonly int[] Delays = [1087, 1409, 1777, 2099, 2551, 2969, 3499, 4051];
    private static readonly int[] Smears = [149, 379, 557];

    private readonly float[][] lines;
    private readonly float[][] smears = Array.ConvertAll(Smears, length => new float[length]);
    private readonly float[] losses;
    private readonly float[] dulled = new float[Delays.Length];
    private int clock;

    /// <param name="stretch">Lengthens the lines a little, so that two channels do not answer alike.</param>
    public Reverb(float seconds, int stretch)
    {
        lines = Array.ConvertAll(Delays, delay => new float[delay + stretch]);
        losses = Array.ConvertAll(lines, line => MathF.Pow(Wave.Damping(seconds), line.Length));
    }

    public float Next(float input)
    {
        // The offset keeps the tail out of the denormal numbers, which are very slow.
        input += 1e-15f;
        foreach (var smear in smears)
        {
            ref var held = ref smear[clock % smear.Length];
            var fed = input + held * 0.6f;
            input = held - fed * 0.6f;
            held = fed;
        }

        var (sum, output) = (0f, 0f);
        for (var line = 0; line < lines.Length; line++)
        {
            dulled[line] += (lines[line][clock % lines[line].Length] * losses[line] - dulled[line]) * 0.45f;
            sum += dulled[line];
            output += line % 2 == 0 ? dulled[line] : -dulled[line];
        }

        for (var line = 0; line < lines.Length; line++)
            lines[line][clock % lines[line].Length] = input + dulled[line] - sum * 2 / lines.Length;

        clock++;
        return output * 0.35f;
    }
}
