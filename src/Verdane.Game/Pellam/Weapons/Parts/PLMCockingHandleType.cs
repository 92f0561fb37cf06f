namespace Verdane.Game.Pellam;

public enum PLMCockingHandleType
{
    /// <summary>A slide: it moves with every shot, and locks back on an empty gun.</summary>
    Reciprocating = 0,

    /// <summary>A charging handle, which moves only by hand.</summary>
    NonReciprocating = 1,

    /// <summary>Stays where the hand leaves it.</summary>
    Pump = 2,
}
