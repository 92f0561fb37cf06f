namespace Verdane.Game.Player;

/// <summary>A buff, and what some kinds of enemy get in its place.</summary>
public sealed class BuffByUnitType
{
    public required BuffData DefaultBuff { get; init; }

    public List<EnumToData<UnitType, BuffData>> OverridenBuffs { get; init; } = [];

    /// <summary>An ordinary enemy that rose as a boss has the strength of one.</summary>
    public BuffData For(EnemyStats? enemy)
    {
        var type = enemy is { IsBoss: true } ? UnitType.Boss : enemy?.EnemyType;
        return OverridenBuffs.Find(entry => entry.Platform == type)?.Data ?? DefaultBuff;
    }
}
