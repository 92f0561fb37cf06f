namespace Verdane.Content.Screens;

/// <summary>The colours, sizes and spacings of every screen. Lengths are units of a canvas that is at least 1280 by 720.</summary>
public static class Theme
{
    public const float SmallText = 12.5f;
    public const float BodyText = 15;
    public const float HeadingText = 22;

    /// <summary>For the few words that fill the screen, such as a title card.</summary>
    public const float DisplayText = 44;

    public const float Tight = 4;
    public const float Gap = 10;
    public const float Wide = 20;

    public const float CellSize = 76;
    public const float Radius = 6;
    public const float PanelRadius = 10;

    /// <summary>Whether screens have room for what is only nice to look at, and for long columns of buttons.</summary>
    public static bool IsTall => UiCanvas.LeastSize.Y > 600;

    /// <summary>How high a button, a field or a tab is.</summary>
    public static float ControlHeight => MathF.Max(40, FrontEnd.Current.Screens.LeastControlSize);

    public static Color Plate => Color.Hex(0x0C1215, FrontEnd.Current.Screens.PlateOpacity);

    public static readonly Color Text = Color.Hex(0xF3EFE6);
    public static readonly Color Muted = Color.Hex(0xA3ADB3);
    public static readonly Color Faint = Color.Hex(0x69747B);
    public static readonly Color Accent = Color.Hex(0xF5A83B);
    public static readonly Color OnAccent = Color.Hex(0x211503);

    public static readonly Color Scrim = Color.Hex(0x05080A, 0.66f);

    /// <summary>Lets nothing through: lit signs and fires would show as stains behind a page.</summary>
    public static readonly Color Backdrop = Color.Hex(0x10171B);

    public static readonly Color Panel = Color.Hex(0x1B2429, 0.96f);
    public static readonly Color Well = Color.Hex(0x04070A, 0.5f);
    public static readonly Color Card = new(0.8f, 0.92f, 1, 0.055f);
    public static readonly Color Line = new(0.85f, 0.93f, 1, 0.11f);

    public static readonly Color Good = Color.Hex(0x86CF62);
    public static readonly Color Danger = Color.Hex(0xE8564A);
    public static readonly Color Info = Color.Hex(0x63B4F2);

    public static readonly Color Health = Color.Hex(0xE5484D);
    public static readonly Color Food = Color.Hex(0xEE9A45);
    public static readonly Color Water = Color.Hex(0x4FB3EE);
    public static readonly Color Poison = Color.Hex(0x9BD143);
    public static readonly Color Stamina = Color.Hex(0xF5D44F);
    public static readonly Color Experience = Color.Hex(0xA98BF5);
    public static readonly Color Gold = Color.Hex(0xFFC94A);
    public static readonly Color Premium = Color.Hex(0x6FD3FA);

    public static readonly Color Common = Color.Hex(0xA9B4BA);
    public static readonly Color Rare = Color.Hex(0x4B9FF5);
    public static readonly Color Epic = Color.Hex(0xB46CF2);
    public static readonly Color Legendary = Color.Hex(0xFFA92E);

    /// <summary>The darkening towards the bottom that gives surfaces their body.</summary>
    public static readonly Color Shade = new(0.8f, 0.8f, 0.8f);

    /// <summary>Lets texts use <c>&lt;style=Accent&gt;</c> and its like, and every icon as <c>&lt;sprite=Name&gt;</c>.</summary>
    internal static void RegisterMarkup()
    {
        Markup.Sprites.TryAdd(Icons.Coin.Name, Icons.Coin);
        Markup.Styles.TryAdd(nameof(Accent), new TextStyle(Typeface: Typeface.SemiBold, Color: Accent));
        Markup.Styles.TryAdd(nameof(Muted), new TextStyle(Color: Muted));
        Markup.Styles.TryAdd(nameof(Good), new TextStyle(Color: Good));
        Markup.Styles.TryAdd(nameof(Danger), new TextStyle(Color: Danger));
    }
}
