namespace Verdane.Game.Enemies;

/// <summary>The way a killing hit throws an enemy, as the enemy sees it.</summary>
public enum HitImpactDirection
{
    Back = 0,
    Right = 1,
    Forward = 2,
    Left = 3,
}
