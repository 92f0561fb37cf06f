namespace Verdane.Engine.Rendering;

/// <summary>What sets a copy of a mesh apart so much that it needs a call of its own kind.</summary>
[Flags]
public enum DrawStyle
{
    Plain = 0,
    Mirrored = 1,
    Fading = 2,
    Skinned = 4,

    /// <summary>May stand between the camera and its focus.</summary>
    Obstructing = 8,
}
