/*
 * Holds the make-up of struck materials as plain data, each a list of overtone ratios with their
 * strengths and two numbers for fading and straying. The presets are shared, and Overtones is an
 * ordinary array, so writing to an element would change that material for all its users.
 */
namespace Verdane.Content.Sounds;

/// <summary>The overtones of something struck.</summary>
/// <param name="Dullness">How much sooner the high overtones die.</param>
/// <param name="Unevenness">How far each overtone strays from strike to strike.</param>
internal sealed record Timbre(float Dullness, float Unevenness, params (float Ratio, float Strength)[] Overtones)
{
    public static readonly Timbre Steel = new(0.4f, 0.03f, (1, 1), (1.47f, 0.8f), (2.09f, 0.7f), (2.76f, 0.6f), (3.9f, 0.4f), (5.4f, 0.3f));
    public static readonly Timbre Wood = new(0.7f, 0.05f, (1, 1), (1.6f, 0.7f), (2.57f, 0.55f), (4.2f, 0.35f), (6.3f, 0.2f));
    public static readonly Timbre Glass = new(0.5f, 0.02f, (1, 1), (2.32f, 0.6f), (4.25f, 0.3f));
    public static readonly Timbre Drum = new(1, 0.01f, (1, 1), (1.59f, 0.6f), (2.14f, 0.4f), (2.65f, 0.3f), (3.5f, 0.2f));
    /// <summary>
    /// The ratio 0.5 puts a hum an octave below the nominal pitch, so here the first overtone is
    /// not the main one.
    /// </summary>
    public static readonly Timbre Bell = new(0.6f, 0, (0.5f, 0.5f), (1, 1), (1.19f, 0.6f), (1.5f, 0.3f), (2, 0.6f), (2.67f, 0.25f));
    public static readonly Timbre Chime = new(0.8f, 0, (1, 1), (1.003f, 0.4f), (2, 0.3f), (3.01f, 0.12f), (5.4f, 0.06f));
    public static readonly Timbre Mallet = new(1, 0, (1, 1), (2, 0.12f), (4, 0.3f), (9.8f, 0.06f));

    public static readonly Timbre Piano =
        new(0.7f, 0.0004f, (1, 1), (1.0015f, 0.5f), (2.001f, 0.55f), (3.004f, 0.25f), (4.01f, 0.14f), (5.02f, 0.06f), (6.03f, 0.03f));
}
