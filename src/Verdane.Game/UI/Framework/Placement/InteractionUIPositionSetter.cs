namespace Verdane.Game.UI;

/// <summary>Places a character's interaction panel and quest panel.</summary>
public sealed class InteractionUIPositionSetter : Component
{
    internal Vector3 interactionUIPosition;
    [Wired] internal Transform questInfoUIPosition;
    internal Transform? hoveredOverObject;
    [Wired] internal IGUIPositionController interactionPositioner;
    [Wired] internal IGUIPositionController questInfoPositioner;

    private bool isInteractionUIActive;

    public void EnableInteractionUI() => isInteractionUIActive = true;

    public void DisableInteractionUI() => isInteractionUIActive = false;

    public void SetQuestInfoPanelPosition() => questInfoPositioner.Place(questInfoUIPosition.Position, questInfoUIPosition.Rotation);

    protected override void OnFrame()
    {
        if (!isInteractionUIActive)
            return;

        if (hoveredOverObject.Exists())
            interactionPositioner.Place(hoveredOverObject.Position + interactionUIPosition);
        else
            Log.Error("Object to hover over has not been set!");
    }
}
