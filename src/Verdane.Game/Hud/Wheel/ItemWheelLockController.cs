namespace Verdane.Game.Hud;

/// <summary>Keeps the weapon wheel shut for a player who draws weapons from holsters.</summary>
public sealed class ItemWheelLockController : Component
{
    public bool CanWheelBeEnabled(ItemWheelType wheelType) =>
        wheelType != ItemWheelType.Weapon || !UserGameSettings.Settings.isWeaponHolster;
}
