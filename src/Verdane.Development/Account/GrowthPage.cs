/*
 * Builds the growth page: it adds the components that do the work to the panel's root and ties
 * each button to one of their methods. Skill buttons change one skill by a single point up or
 * down.
 */
namespace Verdane.Development;

/// <summary>What the character has earned: levels, money and skills.</summary>
internal static class GrowthPage
{
    public static void Add(DevPanel panel)
    {
        // The labels below take their amounts from these components as the page is built, so a
        // later change to an amount would not show on its button.
        var experience = panel.Root.Add(new CheatExp());
        var money = panel.Root.Add(new CheatMony());
        var save = panel.Root.Add(new DevSaveTools());
        // Has no button: when it starts, it gives 100 gold to a loaded character at level 1 who
        // has none.
        panel.Root.Add(new TemporaryGoldGiver());
        panel.Page(
            "Growth",
            Icons.Upgrade,
            Ui.Tools("Level and money", Ui.Commands(
                Ui.Command("A level up", save.AddLvl),
                Ui.Command("A level down", save.DecreaseLvl),
                Ui.Command($"+{experience.expToGive} experience", experience.GibbeExperience),
                Ui.Command($"+{money.MoneyToGive} gold", money.GibbMoney),
                Ui.Command("Make me rich", save.MakeMeRich),
                Ui.Command("Log the save", save.OnLogSave))),
            Ui.Tools("Skill points", Ui.Commands(
                Ui.Command("+1 health", () => save.AddSkillMaxHp(1)),
                Ui.Command("-1 health", () => save.AddSkillMaxHp(-1)),
                Ui.Command("+1 healing", () => save.AddSkillHpRegen(1)),
                Ui.Command("-1 healing", () => save.AddSkillHpRegen(-1)),
                Ui.Command("+1 speed", () => save.AddSkillMovementSpeed(1)),
                Ui.Command("-1 speed", () => save.AddSkillMovementSpeed(-1)))));
    }
}
