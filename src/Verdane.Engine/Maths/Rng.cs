/*
 * Forwards each draw to one shared stream, so the order of calls across the program decides which
 * numbers a caller gets.
 */
namespace Verdane.Engine.Maths;

/// <summary>The game's one shared generator. See <see cref="RandomStream"/> for the ranges.</summary>
public static class Rng
{
    /// <summary>
    /// Until Seed is called, draws follow the fixed sequence of seed 0.
    /// </summary>
    public static RandomStream Stream { get; private set; } = new(0);

    /// <summary>
    /// Restarts by replacing the object, so a caller that kept the old Stream goes on drawing from
    /// the old sequence.
    /// </summary>
    public static void Seed(int seed) => Stream = new RandomStream(seed);

    public static float Value() => Stream.Value();

    public static int Range(int min, int max) => Stream.Range(min, max);

    public static float Range(float min, float max) => Stream.Range(min, max);

    public static bool Chance(float probability) => Stream.Chance(probability);

    public static T Pick<T>(IReadOnlyList<T> choices) => Stream.Pick(choices);

    public static Vector2 InCircle() => Stream.InCircle();

    public static Vector3 InSphere() => Stream.InSphere();

    public static Vector3 Direction() => Stream.Direction();
}
