namespace Verdane.Development;

/// <summary>Which spendings the graph shows.</summary>
public enum CurrencyGraphType
{
    PremiumAndBasic = -1,
    Basic = 1,
    Premium = 2,
}
