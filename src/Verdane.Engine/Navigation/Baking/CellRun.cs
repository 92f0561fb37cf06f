namespace Verdane.Engine.Navigation;

/// <summary>An unbroken west-to-east row of clear cells within a tile. Coordinates are cell corners of the tile.</summary>
internal sealed class CellRun(int row, int west)
{
    public int Row => row;

    public int West => west;

    public int East { get; set; }

    /// <summary>Whether the ground goes on into the next tile at that end.</summary>
    public bool OpensWest { get; set; }

    public bool OpensEast { get; set; }

    /// <summary>Where the heights of its cells start in the tile's list.</summary>
    public int FirstHeight { get; init; }

    /// <summary>The last run met on that side, and how many there are.</summary>
    public (CellRun? Run, int Count) South { get; set; }

    public (CellRun? Run, int Count) North { get; set; }

    /// <summary>The run to the north, if the two meet only each other.</summary>
    public CellRun? Next => North is ({ South.Count: 1 } run, 1) ? run : null;

    public CellRun? Previous => South is ({ North.Count: 1 } run, 1) ? run : null;
}
