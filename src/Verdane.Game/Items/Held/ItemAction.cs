namespace Verdane.Game.Items;

/// <summary>What a held item is doing.</summary>
public enum ItemAction
{
    Idle = 0,
    Use = 1,
    Reload = 2,
    CantUse = 3,
    ThrowingAim = 4,
}
