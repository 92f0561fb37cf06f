namespace Verdane.Scenarios;

/// <summary>Something that a player can notice, and how it differs between being without a skill or a purchase and having all of it.</summary>
internal sealed record Promise(string Name, Action<bool> Grant, Func<Task<float>> Measure, Func<float, float, bool> Holds)
{
    public static Func<Task<float>> Reading(Func<float> read) => () => Task.FromResult(read());

    public static Func<Task<float>> Whether(Func<bool> test) => Reading(() => test() ? 1 : 0);

    public static bool Opens(float without, float with) => (without, with) is (0, 1);

    public static bool Raises(float without, float with) => with > without;

    public static Func<float, float, bool> Adds(float amount, float give = 0.001f) =>
        (without, with) => MathF.Abs(with - without - amount) <= give;

    public static Func<float, float, bool> Scales(float factor, float give = 0.05f) =>
        (without, with) => MathF.Abs(with / without - factor) <= give;
}
