namespace Verdane.Content.Screens;

/// <summary>The drawn picture behind start-up, loading and the intro: the island against an evening sky.</summary>
internal static class Artwork
{
    private const int StarCount = 60;

    public static readonly Color Night = Color.Hex(0x070C14);

    private static readonly Color SkyTop = Color.Hex(0x101E38);
    private static readonly Color Horizon = Color.Hex(0xD9783F);
    private static readonly Color Sea = Color.Hex(0x15283C);

    public static readonly Sprite Boat = Icons.Draw(fill: "M1 16H23L20 21H4Z M4 12H20V15.2H4Z M14 8.5H19V11.3H14Z M7 7H10L9.5 11.3H6.5Z");

    /// <summary>The colour of the evening sky and sea in any direction, by degrees from the sun and above the horizon.</summary>
    public static Color EveningAt(float yaw, float pitch)
    {
        if (pitch < 0)
            return Color.Mix(Sea, Night, Scalar.Smooth(0, 40, -pitch));
        var glow = Scalar.Mix(0.25f, 1, Scalar.Smooth(130, 0, MathF.Abs(Scalar.AngleBetween(0, yaw))));
        return Color.Mix(SkyTop, Horizon, glow * Scalar.Smooth(38, 0, pitch));
    }

    /// <summary>Covers its parent.</summary>
    public static UiRect Dusk()
    {
        const float seaLevel = 0.36f;
        return Ui.Area(
            Ui.Cover(SkyTop).Do(sky => sky.Shade = Color.White).Do(sky => sky.CatchesPointer = true),
            Band(Ui.Picture(Fade(Horizon, SkyTop)), seaLevel, 0.95f),
            Band(Ui.Picture(Fade(Night, Sea)), 0, seaLevel),
            Ui.Area([.. Enumerable.Range(1, StarCount).Select(Star)]).Stretched(),
            At(Ui.Glow(Color.Hex(0xFFC27A, 0.55f), 520), 0.5f, seaLevel).Shifted(-224, 40),
            At(Ui.Circle(Color.Hex(0xFFE3B0), 84), 0.5f, seaLevel).Shifted(-224, 56),
            At(Ui.Picture(Skyline.Picture).Sized(Skyline.Size.X, Skyline.Size.Y), 0.5f, seaLevel)
                .Do(island => island.Rect.Pivot = new Vector2(0.5f, Skyline.Waterline))).Named("Artwork").Stretched();
    }

    public static StackLayout Logo() => Ui.Column(
        Ui.Banner(Ui.Literal("VERDANE")).TextSize(72).Centered().Do(title => title.LetterSpacing = 0.18f),
        Ui.Text("Game_Tagline").Centered().Outlined()).Named("Logo").Gap(0).Width(760);

    /// <summary>Places a widget by shares of its parent's width and height.</summary>
    public static T At<T>(T widget, float x, float y) where T : UiVisual
    {
        widget.Floating().Rect.Pin(new Vector2(x, y));
        widget.Rect.Pivot = new Vector2(0.5f);
        return widget;
    }

    /// <summary>Strewn by two irrational steps, which never line up. The lower ones are lost in the afterglow.</summary>
    private static Image Star(int number)
    {
        var (across, up) = (number * 0.618034f % 1, number * number * 0.414214f % 1);
        return At(Ui.Circle(Color.White.WithAlpha(0.1f + up * 0.5f), 2 + number % 3 * 0.5f), across, 0.66f + up * 0.33f);
    }

    private static Image Band(Image picture, float from, float to)
    {
        picture.Stretched().KeepsAspect = false;
        (picture.Rect.AnchorMin, picture.Rect.AnchorMax) = (new Vector2(0, from), new Vector2(1, to));
        return picture;
    }

    private static Texture Fade(Color bottom, Color top)
    {
        const int rows = 256;
        var texture = new Texture(1, rows);
        for (var row = 0; row < rows; row++)
        {
            var height = 1 - row / (rows - 1f);
            texture.Write(0, row, 1, 1, BitConverter.GetBytes(Color.Mix(bottom, top, 1 - (1 - height) * (1 - height)).Packed));
        }

        return texture;
    }
}
