namespace Verdane.Game.Combat;

/// <summary>One level of a stat: its bonus, and the gold, the gems to skip and the seconds that training on from it takes.</summary>
public sealed record TrainingProgressTab(float ValueIncrease, int CostGold, int CostSkipGems, long TrainingTime);
