/*
 * Pairs a value of any type with a writable amount.
 */
namespace Verdane.Game.Foundation;

public class AmountToObject<T>(T obj, int amount)
{
    public T obj = obj;
    public int amount = amount;
}
