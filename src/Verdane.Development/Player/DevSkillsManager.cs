/*
 * Keeps one skill type selected and writes tiers straight to the skill controllers, for the
 * selected type or for all types. Selecting a skill or changing tiers ends by redrawing the label,
 * which has to be set before OnStart first writes to it.
 */
namespace Verdane.Development;

/// <summary>Sets the tiers of skills, for free and whatever they require.</summary>
public sealed class DevSkillsManager : Component
{
    private const int MaxTier = 10;

    [Wired] internal Label selectedSkillText;

    /// <summary>
    /// Holds the enum's default value until SelectSkill is called, so the tier commands work on
    /// that type before anything has been chosen.
    /// </summary>
    private PlayerSkillType selectedSkillId;

    public static IReadOnlyList<PlayerSkillType> Skills { get; } = Enum.GetValues<PlayerSkillType>();

    private PlayerSkillController? Selected => PlayerSkillsManager.Instance[selectedSkillId];

    public void SelectSkill(int skillId)
    {
        selectedSkillId = (PlayerSkillType)skillId;
        ShowSelected();
    }

    public void LevelUpSelectedSkill() => ChangeSelected(1);

    public void LevelDownSelectedSkill() => ChangeSelected(-1);

    public void MaxAllSkills()
    {
        SetAllSkillTier(MaxTier);
        DevReport.Say("You are a master of every skill.");
    }

    public void ResetAllSkills()
    {
        SetAllSkillTier(0);
        DevReport.Say("You have forgotten every skill.");
    }

    public void SetAllSkillTier(int tier)
    {
        // A type without a controller gives null, and the conditional assignment passes over it.
        foreach (var type in Skills)
            PlayerSkillsManager.Instance[type]?.Tier = tier;
        ShowSelected();
    }

    protected override void OnStart() => ShowSelected();

    private void ChangeSelected(int tiers)
    {
        if (Selected is not { } skill)
        {
            DevReport.Say($"Nobody can learn {selectedSkillId} in this kind of game.");
            return;
        }

        skill.Tier += tiers;
        ShowSelected();
        DevReport.Say($"{selectedSkillId} has tier {skill.Tier} of {skill.MaxTier}.");
    }

    /// <summary>
    /// A type without a controller is shown with tier 0; only ChangeSelected tells the user that it
    /// can't be learnt.
    /// </summary>
    private void ShowSelected() => selectedSkillText.Text = $"Selected skill:\n{selectedSkillId}\n(tier: {Selected?.Tier ?? 0})";
}
