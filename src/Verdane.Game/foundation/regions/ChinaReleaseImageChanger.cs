namespace Verdane.Game.Foundation;

/// <summary>The pictures that differ between the releases.</summary>
public sealed class ChinaReleaseImageChanger : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<Image, Sprite>> imagesToChange = [];
}
