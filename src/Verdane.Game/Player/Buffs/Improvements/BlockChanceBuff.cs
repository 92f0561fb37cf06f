/*
 * Hands the value to the player's DamageReductorPlayer as block chance; Remove needs the same
 * value that Apply was given.
 */
namespace Verdane.Game.Player;

/// <summary>Makes the player block more often.</summary>
public sealed class BlockChanceBuff() : ImprovementBuff<DamageReductorPlayer>(BuffType.BlockChance, DisplayValueType.Percent)
{
    protected override void Apply(float value, DamageReductorPlayer defence) => defence.AddBuffBlockChance(value);

    protected override void Remove(float value, DamageReductorPlayer defence) => defence.RemoveBuffBlockChance(value);
}
