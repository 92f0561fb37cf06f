/*
 * Pairs a value with an amount as a struct, so assignment copies both fields.
 */
namespace Verdane.Game.Foundation;

public struct ObjectAmountStruct<T>(T obj, int amount)
{
    public T obj = obj;
    public int amount = amount;
}
