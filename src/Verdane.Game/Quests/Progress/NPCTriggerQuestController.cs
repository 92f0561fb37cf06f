namespace Verdane.Game.Quests;

/// <summary>Counts walking up to someone and using their zone, with no menu in between.</summary>
public sealed class NPCTriggerQuestController : QuestStepController
{
    [Wired] internal InteractController interactTrigger;

    public void Interact() => UpdateQuestStep();

    protected override void OnEnable() => interactTrigger.OnInteract += Interact;

    protected override void OnDisable() => interactTrigger.OnInteract -= Interact;
}
