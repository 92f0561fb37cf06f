namespace Verdane.Engine.Maths;

/// <summary>FNV-1a: unlike the runtime's string hash, it is the same in every process.</summary>
internal static class NameHash
{
    private const uint Basis = 2166136261;
    private const uint Prime = 16777619;

    public static uint Of(string name, uint seed = Basis)
    {
        foreach (var letter in name)
            seed = Mix(seed, letter);

        return Mix(seed, '/');
    }

    public static uint Mix(uint hash, uint value) => (hash ^ value) * Prime;
}
