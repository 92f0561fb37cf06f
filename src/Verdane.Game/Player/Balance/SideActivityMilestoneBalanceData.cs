namespace Verdane.Game.Player;

/// <summary>When a milestone should be reached, and how many kills its reward should be worth.</summary>
public sealed record SideActivityMilestoneBalanceData(int Milestone, int PlayerLevelToComplete, float ExpInZombies, float GoldInZombies);
