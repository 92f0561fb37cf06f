namespace Verdane.Game.Player;

/// <summary>The stats of a player. The numbers are stored in saves.</summary>
public enum PlayerStatType
{
    Health = 0,
    Stamina = 1,
    Hunger = 2,
    Thirst = 3,
    Poisoning = 4,
}
