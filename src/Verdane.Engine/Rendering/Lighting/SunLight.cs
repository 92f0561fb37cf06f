namespace Verdane.Engine.Rendering;

/// <summary>
/// Parallel light along its object's forward direction. A camera takes the brightest as its sun (or moon), which casts shadows and
/// shows in the sky, and the next brightest as a fill light.
/// </summary>
public sealed class SunLight : Light;
