/*
 * Holds the sums of offsets per multiplier type and per unit or enemy type, together with the
 * current fog distances. The public methods for both kinds of key lead to the same three generic
 * helpers, which differ only in the dictionary they are given. Effects add an offset when they
 * begin and must remove the same amount when they end.
 */
namespace Verdane.Game.World;

/// <summary>The multipliers that change while a map is played. Each is 1 plus the offsets that are in force.</summary>
public sealed class RuntimeValuesGetter : SceneSingleton<RuntimeValuesGetter>
{
    /// <summary>
    /// Stores the sum of the offsets without the 1, so a missing key reads as 1. Offsets of 0.5 and
    /// 0.25 give 1.75, and removing the 0.5 leaves 1.25.
    /// </summary>
    private readonly Dictionary<(WorldCycleMultiplierType, UnitType), float> unitTypesMultipliers = [];
    private readonly Dictionary<(WorldCycleMultiplierType, BasicEnemyType), float> basicEnemyTypesMultipliers = [];

    public float FogMaxStartDistance { get; private set; }

    public float FogMaxEndDistance { get; private set; }

    /// <summary>Grows whenever a spawn weight changes, which tells spawners to weigh their tables again.</summary>
    public int WeightsChangedCount { get; set; }

    public float GetUnitTypeMultiplier(WorldCycleMultiplierType multiplierType, UnitType unitType) =>
        GetMultiplier(unitTypesMultipliers, multiplierType, unitType);

    public void AddUnitTypeMultiplier(WorldCycleMultiplierType multiplierType, UnitType unitType, float additionalMultiplier) =>
        AddMultiplier(unitTypesMultipliers, multiplierType, unitType, additionalMultiplier);

    public void RemoveUnitTypeMultiplier(WorldCycleMultiplierType multiplierType, UnitType unitType, float multiplier) =>
        RemoveMultiplier(unitTypesMultipliers, multiplierType, unitType, multiplier);

    public float GetBasicEnemyTypeMultiplier(WorldCycleMultiplierType multiplierType, BasicEnemyType enemyType) =>
        GetMultiplier(basicEnemyTypesMultipliers, multiplierType, enemyType);

    public void AddBasicEnemyTypeMultiplier(WorldCycleMultiplierType multiplierType, BasicEnemyType enemyType, float offset) =>
        AddMultiplier(basicEnemyTypesMultipliers, multiplierType, enemyType, offset);

    public void RemoveBasicEnemyTypeMultiplier(WorldCycleMultiplierType multiplierType, BasicEnemyType enemyType, float multiplier) =>
        RemoveMultiplier(basicEnemyTypesMultipliers, multiplierType, enemyType, multiplier);

    public void SetFogDistances(float fogMaxStartDistance, float fogMaxEndDistance)
    {
        FogMaxStartDistance = fogMaxStartDistance;
        FogMaxEndDistance = fogMaxEndDistance;
        // The values are kept even if there is no camera changer to tell yet.
        CameraDistanceChanger.Current?.UpdateFogMaxDistances(fogMaxStartDistance, fogMaxEndDistance);
    }

    private static float GetMultiplier<T>(Dictionary<(WorldCycleMultiplierType, T), float> sums, WorldCycleMultiplierType type, T key) =>
        1 + sums.GetValueOrDefault((type, key));

    private void AddMultiplier<T>(Dictionary<(WorldCycleMultiplierType, T), float> sums, WorldCycleMultiplierType type, T key, float offset)
    {
        sums[(type, key)] = sums.GetValueOrDefault((type, key)) + offset;
        // Removal passes through here too, so the count grows both when a weight offset comes and
        // when it goes.
        if (type == WorldCycleMultiplierType.EnemiesWeights)
            WeightsChangedCount++;
    }

    private void RemoveMultiplier<T>(
        Dictionary<(WorldCycleMultiplierType, T), float> sums, WorldCycleMultiplierType type, T key, float offset)
    {
        // An offset for a key that was never added is ignored. A key stays after its sum is back
        // at 0, so callers must remove each offset only once.
        if (sums.ContainsKey((type, key)))
            AddMultiplier(sums, type, key, -offset);
    }
}
