namespace Verdane.Engine.UI;

/// <summary>A text that stands in the world by itself, centred on its object: a sign or a floating number.</summary>
public class WorldText : Label
{
    private UiCanvas? canvas;

    public WorldText()
    {
        (Size, Typeface, Look) = (32, Typeface.Bold, TextLook.Outlined);
        (Align, Wraps, Overflow) = (Align.Center, false, TextOverflow.Spill);
    }

    /// <summary>The size of the text in metres, before the transform's scale.</summary>
    public float Metres { get; init; } = 0.3f;

    public bool FacesCamera { get; init; }

    public bool ShowsThroughWalls { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        canvas = Object.Add(new UiCanvas
        {
            IsInWorld = true,
            FacesCamera = FacesCamera,
            ShowsThroughWalls = ShowsThroughWalls,
            ContentScale = Metres / Size,
            TakesFocus = false,
        });
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        canvas?.Enabled = false;
    }
}
