namespace Verdane.Game.Hud;

/// <summary>What a selection wheel holds.</summary>
public enum ItemWheelType
{
    Weapon = 0,
    Usables = 1,
}
