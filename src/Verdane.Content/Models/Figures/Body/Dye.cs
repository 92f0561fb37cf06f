namespace Verdane.Content.Models;

/// <summary>Which of a person's own colours a piece takes. Such pieces are modelled in white.</summary>
public enum Dye
{
    None,
    Skin,
    Hair,
    FacialHair,
}
