namespace Verdane.Game.Combat;

/// <summary>What a hit box is made of.</summary>
public enum HitSurfaceType
{
    Default = 0,
    Kevlar = 1,
    Metal = 2,
}
