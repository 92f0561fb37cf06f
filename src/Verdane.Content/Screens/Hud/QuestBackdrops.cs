/*
 * Paints small cloudy gradients pixel by pixel and offers them as a shared list of sprites.
 */
namespace Verdane.Content.Screens;

/// <summary>Out-of-focus washes of the island's colours, to go behind a quest's title.</summary>
internal static class QuestBackdrops
{
    private const int Columns = 96;
    private const int Rows = 16;

    public static readonly List<Sprite> All =
    [
        Wash("Dusk", Color.Hex(0x1A2444), Color.Hex(0x8A4A2E)),
        Wash("Woods", Color.Hex(0x12261F), Color.Hex(0x4A6A34)),
        Wash("Shore", Color.Hex(0x122A3E), Color.Hex(0x3A7484)),
    ];

    /// <summary>Darkest on the left, where the words are.</summary>
    private static Sprite Wash(string name, Color shade, Color light) => new(name, () =>
    {
        var texture = new Texture(Columns, Rows);
        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
            {
                // The light colour's red shifts the sampling point, so washes with different reds
                // get different clouds.
                var clouds = Noise.At(column / 14f + light.R * 40, row / 14f);
                // The weight is 0 at column 0, which leaves pure shade, and 0.75 of the cloud
                // value at column 48. The product is a float, so the division keeps its fraction.
                var color = Color.Mix(shade, light, clouds * 1.5f * column / Columns);
                texture.Write(column, row, 1, 1, BitConverter.GetBytes(color.Packed));
            }
        }

        return texture;
    });
}
