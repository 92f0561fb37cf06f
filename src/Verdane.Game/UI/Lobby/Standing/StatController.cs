namespace Verdane.Game.UI;

/// <summary>Shows what one of the character's stats is worth. Most of it comes with the character's level, not from points.</summary>
public class StatController : Component
{
    [Wired] internal Label statLevel;
    [Wired] internal PlayerStatUpgradeStrategy upgradeStrategy;
    internal SkillPointType statType;

    public virtual void UpdateStat() =>
        statLevel.ShowNumber(PlayerSaveController.CurrentPlayerSave.Skills.GetTotalStatValue(upgradeStrategy, statType));
}
