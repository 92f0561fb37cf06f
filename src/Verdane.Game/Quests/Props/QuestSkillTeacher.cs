namespace Verdane.Game.Quests;

/// <summary>Teaches the skill that a quest takes, usually only to a player who has spent every point on others.</summary>
public sealed class QuestSkillTeacher : Component
{
    private const float CheckSeconds = 1;

    [Wired] internal StoryQuestStep storyQuestStep;
    internal PlayerSkillType skillType;
    internal bool isFree;

    protected override void OnEnable() => StartRoutine(TeachWhenDue());

    private IEnumerator<Wait> TeachWhenDue()
    {
        do
        {
            yield return Wait.Seconds(CheckSeconds);
        }
        while (!QuestsManager.Instance.IsQuestStepInProgress(storyQuestStep)
            || PlayerSkillsManager.Instance.IsSkillUnlocked(skillType)
            || (!isFree && PlayerSaveController.CurrentPlayerSave.Skills.AvailablePoints > 0)
            || !UiWindow.IsUIClosed() || NPCTalkController.IsAnyNPCTalking);

        PlayerSkillsManager.Instance.TeachSkill(skillType);
    }
}
