namespace Verdane.Game.Hud;

/// <summary>The kinds of text that float over a unit.</summary>
public enum UnitInfoType
{
    Damage = 1,
    Exp = 2,
    Standout = 3,
    Currency = 4,
    ShootingTargetPoint = 5,
    Headshot = 6,
    Critical = 7,
}
