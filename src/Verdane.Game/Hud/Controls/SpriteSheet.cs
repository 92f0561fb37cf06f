namespace Verdane.Game.Hud;

/// <summary>Pictures that texts can name in a sprite tag.</summary>
public sealed class SpriteSheet : Dictionary<string, Sprite>
{
    private static bool IsChinese =>
        UserGameSettings.Settings.language is Language.Chinese or Language.ChineseSimplified or Language.ChineseTraditional;

    /// <summary>The Chinese variant while the game speaks Chinese and there is one, else the normal sheet.</summary>
    public static SpriteSheet? ForLanguage<T>(ChinaSwitcherData<T, SpriteSheet?> variants) =>
        variants.Version(IsChinese) ?? variants.NormalVersion;

    public void Install()
    {
        foreach (var (name, sprite) in this)
            Markup.Sprites[name] = sprite;
    }
}
