namespace Verdane.Game.Foundation;

/// <summary>Something that differs in the regional release, with both of its forms.</summary>
public readonly record struct ChinaSwitcherData<TComponent, TValue>(TComponent Component, TValue ChineseVersion, TValue NormalVersion)
{
    public TValue Version(bool isChineseRelease) => isChineseRelease ? ChineseVersion : NormalVersion;
}
