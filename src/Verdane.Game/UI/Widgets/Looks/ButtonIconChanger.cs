namespace Verdane.Game.UI;

/// <summary>Swaps the icon of a button that does different things at different times.</summary>
public sealed class ButtonIconChanger : Component
{
    [Wired] internal Image buttonIcon;
    internal Sprite? normalIcon;
    internal Sprite? alternativeIcon;

    public void ChangeIcon(bool isAlternativeIcon) => ChangeIcon(isAlternativeIcon ? alternativeIcon : normalIcon);

    public void ChangeIcon(Sprite? icon) => buttonIcon.Sprite = icon;
}
