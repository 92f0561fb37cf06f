namespace Verdane.Content.Scenes;

/// <summary>A step that asks for a skill, while the player may have no point left for it.</summary>
public sealed record SkillLesson(PlayerSkillType Skill) : Staging(Site: null)
{
    internal override void Build(SceneObject root, StagedStep staged) =>
        root.Add(new QuestSkillTeacher { storyQuestStep = staged.Step, skillType = Skill });
}
