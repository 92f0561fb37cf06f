namespace Verdane.Content.Scenes;

/// <summary>A step that takes a skill, while the player may have no point left for it.</summary>
public sealed record SkillLesson(PlayerSkillType Skill) : Staging(Site: null)
{
    /// <summary>Whether those who have points left need not spend one.</summary>
    public bool IsFree { get; init; }

    internal override void Build(SceneObject root, StagedStep staged) =>
        root.Add(new QuestSkillTeacher { storyQuestStep = staged.Step, skillType = Skill, isFree = IsFree });
}
