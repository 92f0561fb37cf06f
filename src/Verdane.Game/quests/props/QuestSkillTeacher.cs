namespace Verdane.Game.Quests;

/// <summary>Teaches the skill that a quest takes, usually only to a player who has spent every point on others.</summary>
public sealed class QuestSkillTeacher : Component
{
    private const float CheckSeconds = 1;

    internal PlayerSkillType skillType;
    internal bool isFree;

    protected override void OnEnable() => StartRoutine(TeachWhenDue());

    private IEnumerator<Wait> TeachWhenDue()
    {
        while (PlayerSkillsManager.Instance.IsSkillUnlocked(skillType)
            || (!isFree && PlayerSaveController.CurrentPlayerSave.Skills.AvailablePoints > 0)
            || !UiWindow.IsUIClosed() || NPCTalkController.IsAnyNPCTalking)
            yield return Wait.Seconds(CheckSeconds);

        PlayerSkillsManager.Instance.TeachSkill(skillType);
    }
}
