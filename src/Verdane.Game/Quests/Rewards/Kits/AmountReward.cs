namespace Verdane.Game.Quests;

/// <summary>A reward that is a fixed number of something.</summary>
public abstract class AmountReward : Reward
{
    internal int amount;

    public int Amount => amount;
    public override string Description => $"{amount}";
}
