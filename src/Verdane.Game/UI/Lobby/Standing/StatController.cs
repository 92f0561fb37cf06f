namespace Verdane.Game.UI;

/// <summary>Shows the level of one of the character's stats.</summary>
public class StatController : Component
{
    [Wired] internal Label statLevel;
    internal SkillPointType statType;

    public virtual void UpdateStat() => statLevel.ShowNumber(PlayerSaveController.CurrentPlayerSave.Skills.GetSkillLevel(statType));
}
