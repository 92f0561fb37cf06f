/*
 * Base for rewards that consist of one number, which also serves as their description.
 */
namespace Verdane.Game.Quests;

public abstract class AmountReward : Reward
{
    internal int amount;

    public int Amount => amount;
    public override string Description => $"{amount}";
}
