namespace Verdane.Game.World;

/// <summary>One kind of multiplier of a day or night, for each value of <typeparamref name="T"/>.</summary>
public sealed class WorldCycleMultipliersData<T>(WorldCycleMultiplierType multiplierType)
{
    public WorldCycleMultiplierType MultiplierType { get; set; } = multiplierType;

    public List<EnumToData<T, float>> Multipliers { get; set; } = [];
}
