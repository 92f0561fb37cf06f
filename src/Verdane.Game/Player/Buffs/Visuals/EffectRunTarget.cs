namespace Verdane.Game.Player;

/// <summary>Who gets to see a buff's effect.</summary>
[Flags]
public enum EffectRunTarget
{
    /// <summary>The peer that applied the buff.</summary>
    Local = 2,
    NonLocal = 4,
    Authority = 8,
    All = -1,
}
