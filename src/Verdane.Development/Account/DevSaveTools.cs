/*
 * Changes the current character directly and reports the result. Levels are mostly gained by way
 * of experience: FillLevel sets just more than a level takes, and the character's own handling of
 * experience does the rest. The three skill shortcuts all end in the general AddSkillMaxHp, which
 * sets every skill together.
 */
namespace Verdane.Development;

/// <summary>Changes a character's level, fortune and skill points.</summary>
public sealed class DevSaveTools : Component
{
    private const int RichLevel = 95;
    private const int RichGold = 666000;
    private const int RichGems = 60000;
    private const int RichPoints = 99;

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    public void OnLogSave()
    {
        // Without a loaded character there is nothing to write, so the text is empty.
        Log.Error(PlayerSaveController.HasPlayerCharacterLoaded ? SaveJson.Write(Character) : "");
        DevReport.Say("The character is in the log.");
    }

    public void AddLvl()
    {
        FillLevel(Character.Level);
        SayLevel();
    }

    /// <summary>Goes two levels back and gains one, so that whoever waits for a new level hears of it.</summary>
    public void DecreaseLvl()
    {
        // From level 10 the target is 9: the level is set to 8, then filled so that it rises to 9.
        // At level 1 the target is 1 as well, and nothing changes.
        var target = Math.Max(1, Character.Level - 1);
        if (target < Character.Level)
        {
            Character.Level = target - 1;
            FillLevel(target - 1);

            // Beyond the highest level none is gained.
            Character.Level = target;
        }

        SayLevel();
    }

    public void MakeMeRich()
    {
        Character.Level = RichLevel;
        FillLevel(RichLevel + 1);
        Character.CurrencyBasic += RichGold;
        Character.CurrencyPremium += RichGems;
        Character.Skills.IncreaseAvailablePoints(RichPoints);
        DevReport.Say(
            $"Level {Character.Level}, {Character.CurrencyBasic} gold, {Character.CurrencyPremium} gems and {RichPoints} more points.");
    }

    public void AddSkillMaxHp(int toAdd) => AddSkillMaxHp(SkillPointType.MaxHp, toAdd);

    public void AddSkillHpRegen(int toAdd) => AddSkillMaxHp(SkillPointType.HpRegen, toAdd);

    public void AddSkillMovementSpeed(int toAdd) => AddSkillMaxHp(SkillPointType.MovementSpeed, toAdd);

    public void AddSkillMaxHp(SkillPointType skillPointType, int toAdd)
    {
        var skills = Character.Skills;
        // SetSkill takes all three values, so the two that were not chosen are passed on with
        // nothing added.
        skills.SetSkill(With(SkillPointType.MaxHp), With(SkillPointType.HpRegen), With(SkillPointType.MovementSpeed));
        // The panel may not be on the stage, and then there is nothing to refresh.
        Stage.Find<PlayerStatPanelController>()?.UpdateStatsPanel();
        DevReport.Say($"{skillPointType} has {skills.GetSkillLevel(skillPointType)} points.");

        // Never below zero: a skill at 0 stays there when 1 is taken away.
        int With(SkillPointType type) => Math.Max(0, skills.GetSkillLevel(type) + (type == skillPointType ? toAdd : 0));
    }

    /// <summary>A point more than the level takes.</summary>
    private static void FillLevel(int level) => Character.Experience = LevelFunction.GetExpForLevel(level) + 1;

    private static void SayLevel() => DevReport.Say($"You are at level {Character.Level}.");
}
