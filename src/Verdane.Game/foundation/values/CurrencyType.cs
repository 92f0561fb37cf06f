/*
 * Tells the basic currency from the premium one, with explicit values.
 */
namespace Verdane.Game.Foundation;

public enum CurrencyType
{
    Basic = 0,
    Premium = 1,
}
