/*
 * Is fulfilled by learning the skill, or by already having it on activation.
 */
namespace Verdane.Game.Quests;

/// <summary>A step that asks for a skill.</summary>
public sealed class StoryQuestStepWithSkill : StoryQuestStep
{
    internal PlayerSkillType skillType;
    internal QuestStepType stepType = QuestStepType.HaveSkill;

    public PlayerSkillType SkillType => skillType;
    public override QuestStepType StepType => stepType;

    /// <summary>
    /// The target id is ignored; data of another type does not match.
    /// </summary>
    public override bool CanUpdateProgression(int targetId, object? additionalData) =>
        additionalData is PlayerSkillType learnt && learnt == skillType;

    /// <summary>
    /// Any tier above 0 counts as 1, not as the tier itself.
    /// </summary>
    public override int? GetProgressOnActivation() => PlayerSkillsManager.Current?[skillType] is { Tier: > 0 } ? 1 : null;
}
