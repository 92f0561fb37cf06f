namespace Verdane.Game.Pellam;

/// <summary>What happens to a string that is drawn too far.</summary>
public enum PLMBowLimitStyle
{
    /// <summary>The string goes no further.</summary>
    Limit = 0,
    ShootArrow = 1,
    DropArrow = 2,
}
