/*
 * Draws a square of the island's map around a burial spot, pixel by pixel, fades it and lays a red
 * cross over its middle. The spot comes from Treasures.BurialAt, which also places the treasure
 * itself.
 */
namespace Verdane.Content.Scenes;

/// <summary>The pictures on treasure hints: a faded piece of the island's map, with a cross.</summary>
internal static class TreasureSketches
{
    private const int Pixels = 192;
    private const float MetresAcross = 110;
    private const int CrossReach = 11;
    private const float CrossWidth = 3.5f;

    public static Texture Of(Place place)
    {
        var (map, land) = (IslandMap.Picture, IslandMap.Load());
        var spot = Treasures.BurialAt(place);
        var sketch = new Texture(Pixels, Pixels);
        for (var row = 0; row < Pixels; row++)
        {
            for (var column = 0; column < Pixels; column++)
            {
                // Rows run down while Y points up. Each pixel covers 110 / 192, about 0.57 metres.
                var offset = new Vector2(column - Pixels / 2, Pixels / 2 - row);
                var onMap = Vector2.Clamp(IslandMap.Locate(spot + offset.OnGround() * (MetresAcross / Pixels)), Vector2.Zero, Vector2.One);
                // Four bytes a pixel, with the rows counted from the top. The clamp above repeats
                // the map's edge where the sketch reaches beyond it.
                var source = ((int)((1 - onMap.Y) * (map.Height - 1)) * map.Width + (int)(onMap.X * (map.Width - 1))) * 4;
                var soil = Color.Unpack(BitConverter.ToUInt32(land.AsSpan(source)));
                var ink = IsOnCross(offset) ? Palette.Red : Color.Mix(soil, Palette.Cream, 0.3f).WithAlpha(1);
                BitConverter.TryWriteBytes(sketch.Pixels.AsSpan((row * Pixels + column) * 4), ink.Packed);
            }
        }

        return sketch;
    }

    /// <summary>
    /// Inks two diagonals: at (5, -3) the sizes differ by 2, which is on the cross, at (8, 2) by 6,
    /// which is not.
    /// </summary>
    private static bool IsOnCross(Vector2 offset) =>
        MathF.Abs(offset.X) < CrossReach && MathF.Abs(offset.Y) < CrossReach
        && MathF.Abs(MathF.Abs(offset.X) - MathF.Abs(offset.Y)) < CrossWidth;
}
