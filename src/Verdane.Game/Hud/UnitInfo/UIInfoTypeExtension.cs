namespace Verdane.Game.Hud;

public static class UIInfoTypeExtension
{
    /// <summary>False for the kinds of floating number that the player has switched off.</summary>
    public static bool CanInfoBeShown(this UnitInfoType type) => type switch
    {
        UnitInfoType.Damage or UnitInfoType.ShootingTargetPoint or UnitInfoType.Headshot or UnitInfoType.Critical =>
            UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.DamageNumbers),
        UnitInfoType.Exp or UnitInfoType.Currency =>
            UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.RewardNumbers),
        _ => true,
    };
}
