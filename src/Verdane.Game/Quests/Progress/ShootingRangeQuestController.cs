namespace Verdane.Game.Quests;

/// <summary>Advances its step with each hit on a target.</summary>
public sealed class ShootingRangeQuestController : QuestStepController
{
    [Wired] internal ShootingRangeTarget target;

    protected override void OnEnable() => target.Health.OnTargetHit += UpdateQuestStep;

    protected override void OnDisable() => target.Health.OnTargetHit -= UpdateQuestStep;
}
