namespace Verdane.Engine.Scenes;

/// <summary>The names of the 32 layers. Layer 0 is "Default".</summary>
public static class Layers
{
    public const int Count = 32;

    private static readonly string?[] Names = ["Default", .. new string?[Count - 1]];

    public static void Define(int layer, string name) => Names[layer] = name;

    /// <summary>-1 when no layer has that name.</summary>
    public static int IndexOf(string name) => Array.IndexOf(Names, name);
}
