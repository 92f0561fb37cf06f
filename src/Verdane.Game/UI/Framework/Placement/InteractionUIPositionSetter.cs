/*
 * Between enabling and disabling, it hands the object's position plus an offset to the positioner,
 * at once and then each frame, so the hint keeps up with a moving object. The object must be set
 * before enabling, or each attempt only logs an error.
 */
namespace Verdane.Game.UI;

/// <summary>Carries a hint along with the thing that it is about.</summary>
public sealed class InteractionUIPositionSetter : Component
{
    internal Vector3 interactionUIPosition;
    internal Transform? hoveredOverObject;
    [Wired] internal IGUIPositionController interactionPositioner;

    private bool isInteractionUIActive;

    public void EnableInteractionUI()
    {
        isInteractionUIActive = true;
        Place();
    }

    public void DisableInteractionUI() => isInteractionUIActive = false;

    protected override void OnFrame()
    {
        if (isInteractionUIActive)
            Place();
    }

    private void Place()
    {
        if (hoveredOverObject.Exists())
            interactionPositioner.Place(hoveredOverObject.Position + interactionUIPosition);
        else
            Log.Error("Object to hover over has not been set!");
    }
}
