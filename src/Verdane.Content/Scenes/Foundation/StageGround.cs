namespace Verdane.Content.Scenes;

/// <summary>The grid of a piece of land that is laid out for a menu or a film.</summary>
/// <param name="Corner">Its south-western corner, in the space of the scene.</param>
internal readonly record struct StageGround(Vector2 Corner, int Columns, int Rows, float CellSize)
{
    /// <param name="heightAt">The height of a spot.</param>
    /// <param name="turfAt">From 0, bare, to 1, overgrown, for a spot and its height.</param>
    /// <param name="soilAt">The colour of bare ground at a height.</param>
    /// <param name="lawnAt">The colour of overgrown ground at a spot.</param>
    /// <param name="grassHeight">How high the grass stands on it.</param>
    public TerrainVisual Lay(
        Func<Vector2, float> heightAt,
        Func<Vector2, float, float> turfAt,
        Func<float, Color> soilAt,
        Func<Vector2, Color> lawnAt,
        float grassHeight)
    {
        var count = Columns * Rows;
        var (heights, turf, colors) = (new float[count], new float[count], new Color[count]);
        for (var index = 0; index < count; index++)
        {
            var spot = Corner + CellSize * new Vector2(index % Columns, index / Columns);
            heights[index] = heightAt(spot);
            turf[index] = turfAt(spot, heights[index]);
            colors[index] = Color.Mix(soilAt(heights[index]), lawnAt(spot), turf[index]);
        }

        return new TerrainVisual(Columns, Rows, CellSize, heights, colors)
        {
            Grass = new GrassCover(turf) { Height = grassHeight, TuftsPerSquareMetre = 10 },
        };
    }
}
