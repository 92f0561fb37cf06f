namespace Verdane.Generators;

/// <summary>FNV-1a, which gives every build of the game the same numbers.</summary>
internal static class NameHash
{
    public const uint Prime = 16777619;

    public static uint Of(string name) => name.Aggregate(2166136261, static (hash, letter) => (hash ^ letter) * Prime);
}
