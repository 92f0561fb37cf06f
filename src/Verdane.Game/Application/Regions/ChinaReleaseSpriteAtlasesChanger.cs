namespace Verdane.Game.Application;

/// <summary>The pictures within texts that differ between the releases, by name: all texts share one sheet.</summary>
public sealed class ChinaReleaseSpriteAtlasesChanger : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<string, Sprite>> spriteAssetsToChange = [];

    public override void Apply(bool isChineseRelease)
    {
        foreach (var entry in spriteAssetsToChange)
            Markup.Sprites[entry.Component] = entry.Version(isChineseRelease);
    }
}
