namespace Verdane.Game.UI;

/// <summary>The text keys of units, buffs and item types.</summary>
public sealed class GlobalLocalizationConverter : AssetSingleton<GlobalLocalizationConverter>
{
    internal List<EnumTypeWithKey<UnitType>> unitTypeWithKeys = [];
    internal List<EnumTypeWithKey<BuffType>> buffTypeWithKeys = [];
    internal List<EnumTypeWithKey<ItemType>> itemTypeWithKeys = [];

    /// <summary>The key of the title of the tab that shows every category.</summary>
    public string AllCategoryKey { get; set; } = "";

    /// <summary>A missing key gives one that shows up on screen.</summary>
    public static string GetKey<T>(List<EnumTypeWithKey<T>> list, T value) where T : Enum
    {
        if (list.Find(entry => entry.EnumType.Equals(value)) is { } found)
            return found.Key;
        Log.Error($"No key found for type: {value}");
        return $"KEY_{value}";
    }

    public string? GetKey<T>(T value) where T : Enum
    {
        if ((unitTypeWithKeys as object as List<EnumTypeWithKey<T>>
            ?? buffTypeWithKeys as object as List<EnumTypeWithKey<T>>
            ?? itemTypeWithKeys as object as List<EnumTypeWithKey<T>>) is { } list)
        {
            return GetKey(list, value);
        }

        Log.Error($"No key found for type: {typeof(T).Name}");
        return null;
    }

    public string GetUnitTypeKey(UnitType unitType) => GetKey(unitTypeWithKeys, unitType);

    public string GetBuffTypeKey(BuffType buffType) => GetKey(buffTypeWithKeys, buffType);

    public sealed record EnumTypeWithKey<T>(T EnumType, string Key);
}
