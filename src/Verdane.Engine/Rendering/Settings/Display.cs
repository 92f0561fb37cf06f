namespace Verdane.Engine.Rendering;

/// <summary>The window as the game sees it. The settings take effect at the next frame; headless they are only kept.</summary>
public static class Display
{
    static Display() => Reset();

    /// <summary>In pixels. Whoever owns the window keeps it up to date.</summary>
    public static Vector2 Size { get; set; }

    public static int Width => (int)Size.X;

    public static int Height => (int)Size.Y;

    /// <summary>How many frames a second the screen shows that the window is on.</summary>
    public static float RefreshRate { get; set; }

    /// <summary>50 on a graphics card; 0 where the processor does the drawing.</summary>
    public static int ShaderLevel { get; set; }

    /// <summary>How many of its finest levels a mipmapped texture goes without.</summary>
    public static int TextureLevelsDropped { get; set; }

    public static QualityLevel Quality { get; set; }

    /// <summary>The share of the window's width and height at which the world is drawn. The UI stays sharp.</summary>
    public static float RenderScale { get; set; }

    /// <summary>The most frames a second; zero or less means no cap.</summary>
    public static int FrameCap { get; set; }

    public static bool VerticalSync { get; set; }

    public static bool IsFullScreen { get; set; }

    internal static void Reset()
    {
        Size = new Vector2(1280, 720);
        RefreshRate = 60;
        ShaderLevel = 50;
        TextureLevelsDropped = 0;
        Quality = QualityLevel.High;
        RenderScale = 1;
        FrameCap = 0;
        VerticalSync = true;
        IsFullScreen = false;
    }
}
