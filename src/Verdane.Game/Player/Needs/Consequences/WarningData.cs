namespace Verdane.Game.Player;

/// <summary>A level of a need at which the player is warned.</summary>
public sealed class WarningData
{
    internal float level;
    internal bool isRepeatable;

    public bool WasInvoked { get; set; }

    public bool ShouldWarn(ValueChangeType type, float value) => type == ValueChangeType.Decreasing ? value <= level : value >= level;
}
