namespace Verdane.Game.Player;

/// <summary>What a player can do only after learning a skill.</summary>
public enum PlayerAbilityType
{
    SprintingWithHeavyWeapons = 0,
    Climbing = 1,
    Dismantling = 2,
}
