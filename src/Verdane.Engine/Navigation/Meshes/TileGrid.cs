namespace Verdane.Engine.Navigation;

/// <summary>The squares that a mesh is baked and looked up in. Plan coordinates are world X and Z.</summary>
internal readonly record struct TileGrid(Vector2 Origin, float CellSize, int Columns, int Rows)
{
    public const int CellsPerTile = 64;

    public int Count => Columns * Rows;

    public float TileSize => CellSize * CellsPerTile;

    public static TileGrid Covering(Vector2 min, Vector2 max, float cellSize)
    {
        var tiles = (max - min) / (cellSize * CellsPerTile);
        return new TileGrid(min, cellSize, (int)tiles.X + 1, (int)tiles.Y + 1);
    }

    /// <summary>The tile at a point, or the nearest one.</summary>
    public (int Column, int Row) TileAt(Vector2 point)
    {
        var tile = Vector2.Clamp((point - Origin) / TileSize, Vector2.Zero, new Vector2(Columns - 1, Rows - 1));
        return ((int)tile.X, (int)tile.Y);
    }

    /// <summary>The plan position of a cell corner. Neighbouring tiles get the very same floats for a corner that they share.</summary>
    public Vector2 Corner(int tile, int x, int z) =>
        Origin + new Vector2(tile % Columns * CellsPerTile + x, tile / Columns * CellsPerTile + z) * CellSize;
}
