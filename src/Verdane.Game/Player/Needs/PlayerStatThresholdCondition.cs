namespace Verdane.Game.Player;

/// <summary>Holds while a stat has fallen to a threshold, or has risen above it.</summary>
public sealed class PlayerStatThresholdCondition : Component, IConditional
{
    [Wired] internal IPlayerStat playerStat;
    internal float threshold;
    internal ValueChangeType changeType;

    public IPlayerStat PlayerStat => playerStat;

    public float Threshold => threshold;

    public bool CheckCondition() => changeType == ValueChangeType.Decreasing ? playerStat.Value <= threshold : playerStat.Value > threshold;
}
