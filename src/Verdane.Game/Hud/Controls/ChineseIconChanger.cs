namespace Verdane.Game.Hud;

/// <summary>Gives a text the Chinese variant of its pictures while the game speaks Chinese.</summary>
public sealed class ChineseIconChanger : Component
{
    internal ChinaSwitcherData<Label, SpriteSheet?> spritesToChangeInImages;

    protected override void OnEnable() => SpriteSheet.ForLanguage(spritesToChangeInImages)?.Install();
}
