namespace Verdane.Game.Player;

/// <summary>One condition of a tier, with what the skills screen says about it.</summary>
public sealed class SkillRequirementData : Component
{
    internal PlayerSkillRequirementType requirementType;
    internal IAdditionalSkillData? additionalSkillData;
    [Wired] internal IConditional condition;

    public IAdditionalSkillData? AdditionalSkillData => additionalSkillData;

    public IConditional Condition => condition;
}
