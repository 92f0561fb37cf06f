namespace Verdane.Game.Appearance;

/// <summary>One choice of character creation, and the swatch that shows it.</summary>
public sealed record CharacterCustomizationStyle(int StyleId, Sprite Icon, Color SpriteColor);
