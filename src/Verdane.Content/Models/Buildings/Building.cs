namespace Verdane.Content.Models;

/// <summary>A building that can be entered: a furnished shell with door marks, and everything above it as a roof that can hide.</summary>
/// <param name="Interior">The width, height and depth of the room, which stands centred on the origin.</param>
public sealed record Building(Model Shell, Model Roof, Vector3 Interior)
{
    /// <summary>What hangs in its doorways.</summary>
    public DoorDesign? Door { get; init; }

    /// <summary>The two in one, which costs half as many draw calls.</summary>
    public Model Whole { get; } = new($"{Shell.Name} with roof", m =>
    {
        m.Add(Shell);
        m.Add(Roof);
    }, Shell.Material);
}
