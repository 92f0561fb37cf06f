namespace Verdane.Game.Application;

/// <summary>The price of one tier of goods.</summary>
public sealed class CurrencyTypeWithPrice(CurrencyType currencyType, int price)
{
    public readonly CurrencyType currencyType = currencyType;
    public readonly int price = price;
}
