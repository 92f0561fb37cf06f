namespace Verdane.Game.Appearance;

/// <summary>The slots of a character's dress; each holds one outfit.</summary>
public enum OutfitType
{
    head = 0,
    top = 1,
    back = 2,
    trousers = 3,
    shoes = 4,
    onTop = 5,
    gloves = 6,
    hair = 7,
    beard = 8,
    moustache = 9,
    goatee = 10,
    sideburns = 11,
}
