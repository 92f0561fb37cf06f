namespace Verdane.Game.Application;

/// <summary>A widget has no material of its own, so what differs is its colour.</summary>
public sealed class ChinaReleaseGraphicElementMaterialSwitcher : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<UiVisual, Color>> materialsInGraphicsToChange = [];

    public override void Apply(bool isChineseRelease)
    {
        foreach (var entry in materialsInGraphicsToChange)
            entry.Component.Color = entry.Version(isChineseRelease);
    }
}
