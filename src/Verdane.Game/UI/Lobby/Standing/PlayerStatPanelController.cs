/*
 * Shows level, experience and unspent skill points, and refreshes the stat rows with them. It
 * updates when enabled and after each skill point spent.
 */
namespace Verdane.Game.UI;

/// <summary>The character's level, experience and skill points.</summary>
public sealed class PlayerStatPanelController : Component
{
    private const string LevelLocalizationKey = "Level";

    [Wired] internal Label level;
    [Wired] internal Label experienceProgress;
    [Wired] internal Label availableSkillPoints;
    [Wired] internal Gauge levelProgress;
    internal List<StatController> stats = [];

    /// <summary>
    /// Kept so that OnDisable unsubscribes from the object OnEnable subscribed to, whichever
    /// character is current then.
    /// </summary>
    private PlayerSkills? skills;

    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    public void UpdateStatsPanel()
    {
        availableSkillPoints.ShowNumber(Save.Skills.AvailablePoints);
        // Every row is updated, not just the raised one: spending the last point must disable all
        // the raise buttons.
        stats.ForEach(stat => stat.UpdateStat());
        UpdateExp();
    }

    public void UpdateExp()
    {
        var needed = LevelFunction.GetExpForLevel(Save.Level);
        level.Text = $"{LocalizationController.Text(LevelLocalizationKey)} {Save.Level}";
        experienceProgress.Text = $"{Save.Experience}/{needed}";
        // The cast comes before the division to keep the fraction: 150 of 600 fills a quarter.
        levelProgress.Value = (float)Save.Experience / needed;
    }

    protected override void OnEnable()
    {
        skills = Save.Skills;
        skills.OnSkillPointSpend += UpdateStatsPanel;
        UpdateStatsPanel();
    }

    protected override void OnDisable() => skills?.OnSkillPointSpend -= UpdateStatsPanel;
}
