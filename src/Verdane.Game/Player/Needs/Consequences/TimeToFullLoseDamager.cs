namespace Verdane.Game.Player;

/// <summary>Empties a full health in a set time, whatever its maximum.</summary>
public sealed class TimeToFullLoseDamager : TickDamager
{
    internal float fullHealthLooseTime;

    protected override float DamagePerTick => health.MaxHp / fullHealthLooseTime * tickRate;
}
