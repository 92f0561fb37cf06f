namespace Verdane.Game.Appearance;

/// <summary>Marks a mesh as cut for one body.</summary>
public sealed class Wearable : Component
{
    internal int characterModelId = -1;
}
