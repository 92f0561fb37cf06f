/*
 * Fills a dictionary from the current mode's skills on creation and looks skills up in it from
 * then on. Learning and teaching both end in RaiseTier, which writes the save through the skill,
 * then raises the event and reports to analytics. On start, default skills that are still at tier
 * 0 are raised to 1.
 */
namespace Verdane.Game.Player;

/// <summary>The skills of the current character's game mode: looking them up, learning and resetting them.</summary>
public sealed class PlayerSkillsManager : SceneSingleton<PlayerSkillsManager>
{
    [Wired] internal GameModeDependant<List<PlayerSkillController>> playerSkills;

    private readonly Dictionary<PlayerSkillType, PlayerSkillController> playerSkillsDictionary = [];

    public event Action<PlayerSkillController>? OnSkillLearnt;

    public List<PlayerSkillController> CurrentPlayerSkills => playerSkills.CharacterValue ?? [];

    public PlayerSkillController? this[PlayerSkillType type] => playerSkillsDictionary.GetValueOrDefault(type);

    public bool IsContainingSkill(PlayerSkillType type) => playerSkillsDictionary.ContainsKey(type);

    public bool IsSkillUnlocked(PlayerSkillType type) => this[type] is { Tier: > 0 };

    /// <summary>Spends a point on a skill. The caller checks points, requirements and the highest tier.</summary>
    public void LearnSkill(PlayerSkillController skill)
    {
        PlayerSaveController.CurrentPlayerSave.Skills.SpendSkillPoint();
        RaiseTier(playerSkillsDictionary[skill.Type]);
    }

    /// <summary>Costs no point.</summary>
    public void TeachSkill(PlayerSkillType type) => RaiseTier(playerSkillsDictionary[type]);

    /// <param name="shouldReturnPoints">Gives back what was spent; the tiers that a character starts with were free.</param>
    public void ResetSkills(bool shouldReturnPoints)
    {
        var save = PlayerSaveController.CurrentPlayerSave;
        // Each default skill at tier 1 or more got its first tier for nothing. With two skills at
        // tiers 3 and 2, one of them a default skill, spent comes to 5 - 1 = 4.
        var free = save.DefaultSkills.Count(IsSkillUnlocked);
        var spent = CurrentPlayerSkills.Sum(skill => skill.Tier) - free;
        // Both sums must be taken before the loop lowers the tiers and the points are reset; 4
        // spent and 2 unspent give back 6.
        var unspent = save.Skills.AvailablePoints;

        foreach (var skill in CurrentPlayerSkills)
            skill.Tier = save.DefaultSkills.Contains(skill.Type) ? 1 : 0;
        save.Skills.ResetSkillPoints();
        if (shouldReturnPoints)
            save.Skills.IncreaseAvailablePoints(spent + unspent);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var skill in CurrentPlayerSkills)
        {
            playerSkillsDictionary.Add(skill.Type, skill);
            skill.Object.SetActive(true);
        }
    }

    protected override void OnStart() => UnlockInitSkills();

    private void UnlockInitSkills()
    {
        foreach (var type in PlayerSaveController.CurrentPlayerSave.DefaultSkills)
        {
            // Skips a type that this game mode doesn't have as well as one that is already learnt.
            if (this[type] is not { Tier: 0 } skill)
                continue;
            Log.Error($"Skill {type} wasn't initialized on PlayerSave init, learning it...", this);
            RaiseTier(skill);
        }
    }

    private void RaiseTier(PlayerSkillController skill)
    {
        // The setter saves the tier and applies the effects first, so subscribers of OnSkillLearnt
        // find them in place.
        skill.Tier++;
        OnSkillLearnt?.Invoke(skill);
        AnalyticsController.PlayerSkillUpgrade(skill.ToString(), skill.Tier);
    }
}
