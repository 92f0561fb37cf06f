namespace Verdane.Game.Player;

/// <summary>All that must hold before one tier of a skill can be learnt.</summary>
public sealed class PlayerSkillTierRequirement : Component
{
    internal int tier;
    internal List<SkillRequirementData> playerRequirementData = [];

    public List<IConditional> Conditions => field ??= playerRequirementData.ConvertAll(data => data.condition);
}
