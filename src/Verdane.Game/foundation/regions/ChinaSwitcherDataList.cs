namespace Verdane.Game.Foundation;

/// <summary>A list that differs in the regional release, with both of its forms.</summary>
public readonly record struct ChinaSwitcherDataList<TComponent, TValue>(
    TComponent Component, List<TValue> ChineseVersion, List<TValue> NormalVersion)
{
    public List<TValue> Version(bool isChineseRelease) => isChineseRelease ? ChineseVersion : NormalVersion;
}
