namespace Verdane.Game.Player;

/// <summary>A buff, and what some kinds of enemy get in its place.</summary>
public sealed class BuffByUnitType
{
    public required BuffData DefaultBuff { get; init; }

    public List<EnumToData<UnitType, BuffData>> OverridenBuffs { get; init; } = [];

    public BuffData For(EnemyStats? enemy) => OverridenBuffs.Find(entry => entry.Platform == enemy?.EnemyType)?.Data ?? DefaultBuff;
}
