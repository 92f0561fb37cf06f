namespace Verdane.Game.Appearance;

/// <summary>How a chosen style is applied. For <see cref="Outfit"/> the style's id is an outfit's.</summary>
public enum StyleEditType
{
    Color = 0,
    Texture = 1,
    Outfit = 2,
}
