namespace Verdane.Game.Quests;

/// <summary>The currency of a gift from the online service.</summary>
public enum RewardType
{
    CurrencyPremium = 0,
    CurrencyBasic = 1,
}
