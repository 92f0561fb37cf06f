namespace Verdane.Content.Tests;

/// <summary>What the content check lets pass, and why.</summary>
internal static class Exemptions
{
    private const string VrOnly = "Of use only with a headset and hands.";
    private const string DevelopmentOnly = "Of use only in development scenes.";

    /// <summary>Clip events that a component can handle and that none of our clips has a use for.</summary>
    public static readonly HashSet<string> ClipEvents = [];

    public static readonly Dictionary<Type, string> UnusedTypes = new()
    {
        [typeof(TestLocalPlayer)] = DevelopmentOnly,
    };
}
