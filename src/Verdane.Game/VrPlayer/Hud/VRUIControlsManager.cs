/*
 * Shows the interaction hint only while an interaction is both possible and not None.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Owns the interaction hint of the headset's HUD.</summary>
public sealed class VRUIControlsManager : Component
{
    [Wired] internal SceneObject interactUIText;
    [Wired] internal UIInteractionTextController interactUITextController;

    public void SetInteractionUIText(bool can, InteractionType interactionType)
    {
        interactUIText.SetActive(can && interactionType != InteractionType.None);
        // None leaves the last text in place, while any other type sets it even when the hint is
        // hidden.
        if (interactionType != InteractionType.None)
            interactUITextController.ShowAppropriateInteractionText(interactionType);
    }
}
