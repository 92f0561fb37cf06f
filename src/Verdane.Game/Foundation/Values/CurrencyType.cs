namespace Verdane.Game.Foundation;

/// <summary>The two kinds of money.</summary>
public enum CurrencyType
{
    Basic = 0,
    Premium = 1,
}
