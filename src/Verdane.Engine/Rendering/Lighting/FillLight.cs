namespace Verdane.Engine.Rendering;

/// <summary>
/// Parallel light along its object's forward direction that gives shape to what lies in shade. It casts no shadows and is not seen in the
/// sky. A camera takes the brightest.
/// </summary>
public sealed class FillLight : Light;
