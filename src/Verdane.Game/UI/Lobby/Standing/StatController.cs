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
        var points = skills.GetSkillLevel(statType);
        var value = upgradeStrategy.CalculateCurrStatsValue(points, statType);
        statLevel.Text = string.Create(LocalizationController.Numbers, $"{value:0.##}{unit}");
        raiseButton.Interactable = skills.AvailablePoints > 0 && points < upgradeStrategy.MaxStatLevel(statType);
    }

    public void Raise() => upgradeStrategy.UpgradeStat(statType);
}
