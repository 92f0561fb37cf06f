namespace Verdane.Game.Hud;

/// <summary>Names a death by its kind of damage: hunger, a fall, fire.</summary>
public sealed class DamageTypeDeathSourceInfo(DamageType damageType, string infoLocalizationKey) : IDeathSourceInfo
{
    public bool GetIsItThisSource(DamageInfo damageInfo) => damageInfo.damageType == damageType;

    public string GetInfo(DamageInfo damageInfo) => LocalizationController.Text(infoLocalizationKey);
}
