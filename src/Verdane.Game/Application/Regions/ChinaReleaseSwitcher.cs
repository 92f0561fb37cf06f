namespace Verdane.Game.Application;

/// <summary>Records how the regional release differs. It is applied once, while its object is built.</summary>
public abstract class ChinaReleaseSwitcher : Component
{
    public abstract void Apply(bool isChineseRelease);
}
