/*
 * Builds the Skills page, with buttons that change tiers and a choice for each skill. One
 * DevSkillsManager stands behind them all, so a choice decides what the tier buttons act on.
 */
namespace Verdane.Development;

/// <summary>The skills, each to be set to any tier.</summary>
internal static class SkillPage
{
    public static void Add(DevPanel panel)
    {
        var skills = new DevSkillsManager();
        // Readout sets selectedSkillText while the arguments are evaluated, so the label is there
        // before With attaches the component, whose OnStart writes to it.
        panel.Page(
            "Skills",
            Icons.Skills,
            Ui.Tools(
                "Tier",
                Ui.Readout(out skills.selectedSkillText),
                Ui.Commands(
                    Ui.Command("A tier up", skills.LevelUpSelectedSkill),
                    Ui.Command("A tier down", skills.LevelDownSelectedSkill),
                    Ui.Command("Master all", skills.MaxAllSkills),
                    Ui.Command("Forget all", skills.ResetAllSkills))),
            Ui.Tools("Select a skill", Ui.Choices(DevSkillsManager.Skills.Select(skill =>
                (Ui.Literal($"{skill}"), (Action)(() => skills.SelectSkill((int)skill))))))).With(skills);
    }
}
