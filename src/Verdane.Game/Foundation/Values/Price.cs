namespace Verdane.Game.Foundation;

/// <summary>An amount of one currency.</summary>
public sealed class Price(int price = 0, CurrencyType currencyType = CurrencyType.Basic)
{
    public int value = price;
    public CurrencyType currencyType = currencyType;
}
