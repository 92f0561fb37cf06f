namespace Verdane.Game.Player;

/// <summary>What a number says about an item: which kind it is, or which of the owned ones.</summary>
public enum ItemIdentificationType
{
    ID = 0,
    Pointer = 1,
}
