namespace Verdane.Content.Models;

/// <summary>Stencil capitals for signs and markings.</summary>
public static class Lettering
{
    private const string Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789+!-";

    // Each letter is a few strokes through the points of a telephone keypad: 1 is top left, 9 bottom right.
    private static readonly string[] Strokes =
    [
        "74269 46", "4697125", "3179", "126871", "3179 45", "317 45", "317965", "17 39 46", "13 28 79", "3974", "17 349", "179", "71539",
        "7193", "13971", "71364", "13971 59", "713649", "314697", "13 28", "1793", "183", "17593", "19 37", "153 58", "1379",
        "13971", "128 79", "136479", "1397 46", "146 39", "314697", "317964", "138", "13971 46", "641397", "28 46", "25", "46",
    ];

    /// <summary>One line of flat text centred on the origin, to be read from +Z.</summary>
    public static Piece Text(this MeshBuilder m, string text, float height, Color color)
    {
        var start = m.Here;
        for (var i = 0; i < text.Length; i++)
        {
            var letter = Alphabet.IndexOf(text[i]);
            if (letter < 0)
                continue;

            var shift = new Vector3(((text.Length - 1) / 2f - i) * 0.85f, 0, 0);
            foreach (var stroke in Strokes[letter].Split(' '))
            {
                for (var step = 1; step < stroke.Length; step++)
                    Line(m, KeyPosition(stroke[step - 1]) + shift, KeyPosition(stroke[step]) + shift, color);
            }
        }

        return m.Since(start).Scale(height);
    }

    private static Vector3 KeyPosition(char key) => new((1 - (key - '1') % 3) * 0.25f, (1 - (key - '1') / 3) * 0.42f, 0);

    private static void Line(MeshBuilder m, Vector3 from, Vector3 to, Color color)
    {
        var along = (to - from).Normalized * 0.08f;
        var across = new Vector3(-along.Y, along.X, 0);
        m.Face(color, from - along - across, to + along - across, to + along + across, from - along + across);
    }
}
