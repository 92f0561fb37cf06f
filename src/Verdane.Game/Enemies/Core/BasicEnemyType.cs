/*
 * Tells the kinds of zombie apart; an unset value reads as NotBasicEnemy.
 */
namespace Verdane.Game.Enemies;

/// <summary>The varieties of zombie.</summary>
public enum BasicEnemyType
{
    NotBasicEnemy = 0,
    BasicEnemy = 1,
    Sprinter = 2,
    Colossus = 3,
    Crawler = 4,
    ArmoredZombie = 5,
    Spitter = 6,
}
