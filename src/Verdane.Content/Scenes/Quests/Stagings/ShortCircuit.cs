namespace Verdane.Content.Scenes;

/// <summary>A snowball for one of the island's switchboards. It counts even on a board that has blown before.</summary>
public sealed record ShortCircuit(QuestSite Place) : Staging(Place)
{
    internal override void Link(StagedStep staged)
    {
        var board = staged.Scene.Nearest<SideActivityTriggerEventsEffects>(Place.Position);
        var counter = board.Object.Add(new InteractableQuestController { questStep = staged.Step });
        board.triggerEvents.OnTriggerEnterEvent.Wire(counter.UpdateQuestStep);
    }
}
