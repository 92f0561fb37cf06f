namespace Verdane.Game.Application;

/// <summary>A possible bonus drop of errands. The curves run over the player's level.</summary>
public sealed class RewardChancesData
{
    [Wired] internal RewardGiver rewardGiver;
    internal Curve chanceByLvl = Curve.Constant(1);
    internal Curve amountMinByLevel = Curve.Constant(1);
    internal Curve amountMaxByLevel = Curve.Constant(1);
}
