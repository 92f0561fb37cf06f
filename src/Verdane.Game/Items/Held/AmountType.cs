namespace Verdane.Game.Items;

/// <summary>How the HUD shows what is left of a held item.</summary>
public enum AmountType
{
    infinity = 0,
    amountOfUse = 1,
    inMag = 2,
}
