namespace Verdane.Game.UI;

/// <summary>Makes the button on its object a key of an <see cref="OnScreenKeyboard"/>.</summary>
public abstract class OnScreenKey : Component
{
    public abstract string Value { get; }
}
