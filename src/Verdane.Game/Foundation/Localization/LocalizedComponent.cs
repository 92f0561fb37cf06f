namespace Verdane.Game.Foundation;

/// <summary>Shows whatever a key stands for in the current language.</summary>
public abstract class LocalizedComponent : Component
{
    internal string key = "";

    public abstract void UpdateLocalizedValue();
}
