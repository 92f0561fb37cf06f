/*
 * Moves a single hint object to a place in the world and has it show the text for an interaction
 * type. IsShowing reads whether that object is active, so no flag is kept here.
 */
namespace Verdane.Game.UI;

/// <summary>Shows the hint beside whatever the player can use.</summary>
public sealed class InteractionsUIController : SceneSingleton<InteractionsUIController>
{
    [Wired] internal UIInteractionTextController uiInteractionTextController;

    public bool IsShowing => uiInteractionTextController.Object.IsActive;

    public void ShowInteraction(InteractionType interactionType, Vector3 position)
    {
        uiInteractionTextController.Object.SetActive(true);
        uiInteractionTextController.Transform.Position = position;
        uiInteractionTextController.ShowAppropriateInteractionText(interactionType);
    }

    public void HideInteraction() => uiInteractionTextController.Object.SetActive(false);
}
