namespace Verdane.Development;

/// <summary>The engine counters that a recording can hold for every frame.</summary>
public enum MetricType
{
    batches = 0,
    drawcalls = 1,
    Triangles = 2,
    Vertices = 3,
    SetPass = 4,
    GPUFrameTime = 5,
}
