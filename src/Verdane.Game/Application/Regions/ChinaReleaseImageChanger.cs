/*
 * Gives each listed image the sprite recorded for the release, and keeps both forms, so applying
 * the other release later still works.
 */
namespace Verdane.Game.Application;

/// <summary>The pictures that differ between the releases.</summary>
public sealed class ChinaReleaseImageChanger : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<Image, Sprite>> imagesToChange = [];

    public override void Apply(bool isChineseRelease)
    {
        foreach (var entry in imagesToChange)
            entry.Component.Sprite = entry.Version(isChineseRelease);
    }
}
