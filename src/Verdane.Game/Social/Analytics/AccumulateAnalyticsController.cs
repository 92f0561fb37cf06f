namespace Verdane.Game.Social;

/// <summary>Adds up, between two writes of the save, what happens too often to report each time.</summary>
public static class AccumulateAnalyticsController
{
    private static readonly Dictionary<(CurrencyUsedTarget Target, CurrencyType Currency, int Category), int> CurrencyUsed = [];
    private static readonly Dictionary<int, int> AmountOfLootboxesByLevel = [];

    public enum CurrencyUsedTarget
    {
        Outfits = 0,
        Weapons = 1,
    }

    public static void AddLootboxPickedUpAnalytic(int playerLevel) =>
        AmountOfLootboxesByLevel[playerLevel] = AmountOfLootboxesByLevel.GetValueOrDefault(playerLevel) + 1;

    public static void CurrencyUsedOnOutfits(CurrencyType currencyType, int category, int amount) =>
        AddCurrencyUsed((CurrencyUsedTarget.Outfits, currencyType, category), amount);

    public static void CurrencyUsedOnWeapons(CurrencyType currencyType, int category, int amount) =>
        AddCurrencyUsed((CurrencyUsedTarget.Weapons, currencyType, category), amount);

    /// <summary>Only loot has an event in this build; what was spent is counted and let go.</summary>
    public static void SendAnalytics()
    {
        foreach (var (level, amount) in AmountOfLootboxesByLevel)
            AnalyticsController.SendLootBoxPickedUpAnalytics(level, amount);
        ClearData();
    }

    public static void ClearData()
    {
        CurrencyUsed.Clear();
        AmountOfLootboxesByLevel.Clear();
    }

    private static void AddCurrencyUsed((CurrencyUsedTarget, CurrencyType, int) use, int amount) =>
        CurrencyUsed[use] = CurrencyUsed.GetValueOrDefault(use) + amount;
}
