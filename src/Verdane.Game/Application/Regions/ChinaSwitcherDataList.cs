namespace Verdane.Game.Application;

/// <summary>A list that differs in the regional release, with both of its forms.</summary>
public readonly record struct ChinaSwitcherDataList<TComponent, TProperty>(
    TComponent Component, List<TProperty> ChineseVersion, List<TProperty> NormalVersion)
{
    public List<TProperty> Version(bool isChineseRelease) => isChineseRelease ? ChineseVersion : NormalVersion;
}
