namespace Verdane.Content.Screens;

/// <summary>The drawn picture behind start-up, loading and the intro: the island against an evening sky.</summary>
internal static class Artwork
{
    public static readonly Color Night = Color.Hex(0x070C14);

    private static readonly Color SkyTop = Color.Hex(0x101E38);
    private static readonly Color Horizon = Color.Hex(0xD9783F);
    private static readonly Color Sea = Color.Hex(0x15283C);

    private static readonly Sprite FarHills =
        Icons.Draw(fill: "M0 24L2.5 22.9L5 21.2L7 21.9L10 19.4L12.2 20.9L14.5 20.1L17.5 22.2L20 21.7L24 24Z");

    private static readonly Sprite Shore = Icons.Draw(fill:
        "M1 24L3 23.4L4.3 23.1L4.7 22L5.1 23L5.5 21.7L6 22.9L6.4 22.1L6.8 22.8L9 22.5L9 21.9L9.6 21.5L10.2 21.9L10.2 22.4L11 22.4L11 21.5"
        + "L11.3 20.5L11.6 21.5L11.6 21.9L12.8 21.9L12.8 22.5L14.6 22.8L15 21.9L15.4 22.7L15.8 21.8L16.2 22.6L18.6 22.3L18.85 19.9"
        + "L18.7 19.9L18.7 19.7L18.85 19.7L18.85 19.35L19.1 19.1L19.35 19.35L19.35 19.7L19.5 19.7L19.5 19.9L19.35 19.9L19.6 22.3"
        + "L20.8 22.5L21.4 23.5L23 24Z");

    public static readonly Sprite Boat = Icons.Draw(fill: "M2 18H22L19 22H5Z M11.5 3V17H3.5Z M13 6L19.5 17H13Z");

    /// <summary>Covers its parent.</summary>
    public static UiRect Dusk()
    {
        const float seaLevel = 0.36f;
        return Ui.Area(
            Ui.Cover(SkyTop).Do(sky => sky.Shade = Color.White).Do(sky => sky.CatchesPointer = true),
            Band(Ui.Picture(Fade(Horizon, SkyTop)), seaLevel, 0.95f),
            At(Ui.Glow(Color.Hex(0xFFC27A, 0.55f), 520), 0.36f, seaLevel + 0.06f),
            At(Ui.Circle(Color.Hex(0xFFE3B0), 96), 0.36f, seaLevel + 0.1f),
            Standing(FarHills, Color.Hex(0x4A3547), 1150, seaLevel),
            Standing(Shore, Color.Hex(0x121621), 1000, seaLevel),
            Band(Ui.Picture(Fade(Night, Sea)), 0, seaLevel + 0.004f)).Named("Artwork").Stretched();
    }

    public static StackLayout Logo() => Ui.Column(
        Ui.Banner(Ui.Literal("VERDANE")).TextSize(72).Centered().Do(title => title.LetterSpacing = 0.18f),
        Ui.Text("Game_Tagline").Centered()).Named("Logo").Gap(0).Width(760);

    /// <summary>Places a widget by shares of its parent's width and height.</summary>
    public static T At<T>(T widget, float x, float y) where T : UiVisual
    {
        widget.Floating().Rect.Pin(new Vector2(x, y));
        widget.Rect.Pivot = new Vector2(0.5f);
        return widget;
    }

    private static Image Standing(Sprite outline, Color color, float size, float level) =>
        At(Ui.Icon(outline, size).Colored(color), 0.5f, level).Do(image => image.Rect.Pivot = new Vector2(0.5f, 0));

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
