/*
 * Doubles 261.63 Hz with every twelve semitones, so 9 gives about 440.
 */
namespace Verdane.Content.Sounds;

/// <summary>Equal temperament.</summary>
internal static class Notes
{
    public static float Hertz(int semitonesFromMiddleC) => 261.63f * MathF.Pow(2, semitonesFromMiddleC / 12f);
}
