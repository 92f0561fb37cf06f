/*
 * Reports one unit of progress whenever the local player's collider enters the trigger; it listens
 * only while enabled, so an entry made before that goes unnoticed.
 */
namespace Verdane.Game.Quests;

/// <summary>Advances its step when the player enters an area.</summary>
public sealed class ReachAreaStepController : QuestStepController
{
    [Wired] internal LocalPlayerTriggerEvents localTriggerEvents;

    protected override void OnEnable() => localTriggerEvents.onTriggerEnter += OnEntered;

    protected override void OnDisable() => localTriggerEvents.onTriggerEnter -= OnEntered;

    private void OnEntered(Collider other)
    {
        if (other.IsLocalInteracter())
            UpdateQuestStep();
    }
}
