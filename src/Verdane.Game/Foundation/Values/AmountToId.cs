/*
 * Pairs an integer id with an amount, both writable.
 */
namespace Verdane.Game.Foundation;

public class AmountToId
{
    public int id;
    public int amount;
}
