/*
 * Finds the first entry for the interaction type and hands the label a function that joins the two
 * localized texts. A type without an entry leaves the label as it was.
 */
namespace Verdane.Game.Hud;

/// <summary>Words the hint for an interaction: a common opening, then what the interaction does.</summary>
public sealed class UIInteractionTextController : Component
{
    [Wired] internal Label interactionUI;
    internal string defaultTextKey = "";
    internal List<InteractionTextByType> interactionTextSuffixesKeys = [];

    public void ShowAppropriateInteractionText(InteractionType interactionType)
    {
        if (interactionTextSuffixesKeys.Find(entry => entry.InteractionType == interactionType) is { } found)
        {
            // Both keys are looked up inside the function, when it is called, and not at this
            // point.
            interactionUI.ShowWords(
                () => LocalizationController.Text(defaultTextKey) + LocalizationController.Text(found.InteractionIconTextKey));
        }
    }

    public sealed record InteractionTextByType(string InteractionIconTextKey, InteractionType InteractionType);
}
