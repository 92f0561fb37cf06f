namespace Verdane.Engine.Navigation;

/// <summary>A place to stand in one column, and the cells that can be stepped to from it (-1 where there is none).</summary>
internal struct FloorCell(float height, float ceiling)
{
    public const int None = -1;

    public readonly float Height = height;
    public readonly float Ceiling = ceiling;

    public int West = None;
    public int East = None;
    public int South = None;
    public int North = None;

    /// <summary>The distance to the nearest wall or drop, in half cells.</summary>
    public int Clearance;

    /// <summary>The run it belongs to, once it has one.</summary>
    public CellRun? Run;
}
