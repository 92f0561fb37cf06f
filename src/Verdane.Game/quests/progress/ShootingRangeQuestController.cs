/*
 * Passes hits on the target to UpdateQuestStep, but only while this component is enabled.
 */
namespace Verdane.Game.Quests;

public sealed class ShootingRangeQuestController : QuestStepController
{
    [Wired] internal ShootingRangeTarget target;

    protected override void OnEnable() => target.Health.OnTargetHit += UpdateQuestStep;

    protected override void OnDisable() => target.Health.OnTargetHit -= UpdateQuestStep;
}
