namespace Verdane.Game.Foundation;

/// <summary>The pictures within texts that differ between the releases.</summary>
public sealed class ChinaReleaseSpriteAtlasesChanger : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherDataList<Label, Sprite>> spriteAssetsToChange = [];
}
