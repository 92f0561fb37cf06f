namespace Verdane.Engine.Rendering;

/// <summary>How much work goes into the picture.</summary>
public enum QualityLevel
{
    Low,
    Medium,
    High,
}
