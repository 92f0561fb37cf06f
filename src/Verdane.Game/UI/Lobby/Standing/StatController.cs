namespace Verdane.Game.UI;

/// <summary>Shows what one of the character's stats is worth, and spends skill points on it. Most of it comes with the character's level.</summary>
public class StatController : Component
{
    [Wired] internal Label statLevel;
    [Wired] internal Button raiseButton;
    [Wired] internal PlayerStatUpgradeStrategy upgradeStrategy;
    internal SkillPointType statType;
    internal string unit = "";

    public virtual void UpdateStat()
    {
        var skills = PlayerSaveController.CurrentPlayerSave.Skills;
        statLevel.Text = string.Create(LocalizationController.Numbers, $"{skills.GetTotalStatValue(upgradeStrategy, statType)}{unit}");
        raiseButton.Interactable = skills.AvailablePoints > 0 && skills.GetSkillLevel(statType) < upgradeStrategy.MaxStatLevel(statType);
    }

    public void Raise() => upgradeStrategy.UpgradeStat(statType);
}
