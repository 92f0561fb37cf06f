namespace Verdane.Game.Application;

/// <summary>Something that differs in the regional release, with both of its forms.</summary>
public readonly record struct ChinaSwitcherData<TComponent, TProperty>(
    TComponent Component, TProperty ChineseVersion, TProperty NormalVersion)
{
    public TProperty Version(bool isChineseRelease) => isChineseRelease ? ChineseVersion : NormalVersion;
}
