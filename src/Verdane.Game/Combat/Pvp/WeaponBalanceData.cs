namespace Verdane.Game.Combat;

/// <summary>What it takes to kill a player with a weapon of one rarity.</summary>
public abstract record WeaponBalanceData(RarityType RarityType);
