namespace Verdane.Game.Player;

/// <summary>Takes a percentage of the maximum health each tick, which depends on a stat.</summary>
public sealed class PercentagePerTickDamager : TickDamager
{
    [Wired] internal IPlayerStat playerStat;
    [Wired] internal Curve healthPercentPerTick;

    protected override float DamagePerTick => healthPercentPerTick.Evaluate(playerStat.Value) / 100 * health.MaxHp;
}
