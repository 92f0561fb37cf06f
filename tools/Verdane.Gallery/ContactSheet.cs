namespace Verdane.Gallery;

/// <summary>Lays pictures out in a grid.</summary>
internal static class ContactSheet
{
    public static Texture Of(IReadOnlyList<Texture> pictures, int columns, int shrink)
    {
        var (width, height) = (pictures[0].Width / shrink, pictures[0].Height / shrink);
        var sheet = new Texture(width * Math.Min(columns, pictures.Count), height * ((pictures.Count + columns - 1) / columns));
        for (var i = 0; i < pictures.Count; i++)
        {
            for (var y = 0; y < height; y++)
            {
                for (var x = 0; x < width; x++)
                    sheet[i % columns * width + x, i / columns * height + y] = Average(pictures[i], x * shrink, y * shrink, shrink);
            }
        }

        return sheet;
    }

    private static Color Average(Texture picture, int left, int top, int size)
    {
        var sum = Vector4.Zero;
        for (var i = 0; i < size * size; i++)
            sum += picture[left + i % size, top + i / size].Vector;
        sum /= size * size;
        return new Color(sum.X, sum.Y, sum.Z);
    }
}
