namespace Verdane.Game.Player;

/// <summary>The text that names a type of bonus.</summary>
public sealed record BonusDescription(BonusType bonusType, string descriptionLocalizationKey = "")
{
    public string Description => LocalizationController.Text(descriptionLocalizationKey);
}
