namespace Verdane.Game.Enemies;

/// <summary>What kind of creature an enemy is. The numbers are stored in saves.</summary>
public enum UnitType
{
    BasicEnemy = 0,
    Boss = 3,
    Bear = 5,
    Deer = 6,
    Rabbit = 7,
    Boar = 8,
    Stag = 9,
    Fox = 10,
}
