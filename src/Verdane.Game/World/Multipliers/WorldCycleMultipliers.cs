/*
 * Feeds the offsets of both lists to the add or remove methods of RuntimeValuesGetter. RemoveFrom
 * reads the lists afresh, so they must hold the same values as at the matching AddTo, or part of
 * an offset stays in force.
 */
namespace Verdane.Game.World;

/// <summary>What a night adds to the runtime multipliers.</summary>
public sealed class WorldCycleMultipliers : DataAsset
{
    public List<WorldCycleMultipliersData<UnitType>> UnitTypesMultipliers { get; init; } = [];

    public List<WorldCycleMultipliersData<BasicEnemyType>> BasicEnemyTypesMultipliers { get; init; } = [];

    public void AddTo(RuntimeValuesGetter values)
    {
        ChangeNightData(values.AddUnitTypeMultiplier, UnitTypesMultipliers);
        ChangeNightData(values.AddBasicEnemyTypeMultiplier, BasicEnemyTypesMultipliers);
    }

    public void RemoveFrom(RuntimeValuesGetter values)
    {
        ChangeNightData(values.RemoveUnitTypeMultiplier, UnitTypesMultipliers);
        ChangeNightData(values.RemoveBasicEnemyTypeMultiplier, BasicEnemyTypesMultipliers);
    }

    /// <summary>
    /// The caller passes the add or remove method as change, so one loop serves both directions and
    /// both key types.
    /// </summary>
    private static void ChangeNightData<T>(Action<WorldCycleMultiplierType, T, float> change, List<WorldCycleMultipliersData<T>> records)
        where T : struct, Enum
    {
        foreach (var record in records)
        {
            foreach (var offset in record.Multipliers)
                change(record.MultiplierType, offset.Platform, offset.Data);
        }
    }
}
