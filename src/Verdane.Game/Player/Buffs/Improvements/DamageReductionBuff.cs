namespace Verdane.Game.Player;

/// <summary>Takes a share off every hit on the player.</summary>
public sealed class DamageReductionBuff() : ImprovementBuff<DamageReductorPlayer>(BuffType.DamageReductionPercent, DisplayValueType.Percent)
{
    protected override void Apply(float value, DamageReductorPlayer defence) => defence.AddBuffDamageReduction(value);

    protected override void Remove(float value, DamageReductorPlayer defence) => defence.RemoveBuffDamageReduction(value);
}
