namespace Verdane.Game.Enemies;

/// <summary>The occasions on which an enemy makes a sound.</summary>
public enum EnemySoundType
{
    death = 0,
    headshot = 2,
    aggro = 3,
    idle = 4,
    bloodSplash = 9,
    alertedScream = 10,
    chaseWalk = 11,
    chaseRun = 12,
    attack = 14,
    flee = 15,
    chargeAttack = 16,
}
