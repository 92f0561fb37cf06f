namespace Verdane.Engine.Rendering;

/// <summary>How a texture is sampled between and across its pixels.</summary>
public enum TextureFilter
{
    Smooth,
    Blocky,

    /// <summary>Smooth, and free of sparkle when drawn much smaller than its size.</summary>
    Mipmapped,
}
