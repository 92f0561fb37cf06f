namespace Verdane.Game.Appearance;

/// <summary>What character creation offers. The skin and the two colours change materials; the rest are outfits.</summary>
public enum StyleCategory
{
    SkinTone = 0,
    Hairstyle = 1,
    HairColor = 2,
    Beard = 3,
    FacialHairColor = 4,
    Moustache = 5,
    Goatee = 6,
    Sideburn = 7,
}
