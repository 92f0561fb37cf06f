/*
 * The two buttons only pass Accept or Cancel to the callback and leave the window open, while
 * showing fills in the title and a description with the slot and character level.
 */
namespace Verdane.Game.UI;

/// <summary>Asks before a save slot is deleted. Whoever asked hides it.</summary>
public sealed class DeleteConfirmationWindowController : PopupWindow<DeleteConfirmationWindowData>
{
    [Wired] internal Label titleText;
    [Wired] internal Label descriptionText;

    public override PopupType PopupType => PopupType.DeleteConfirmation;

    public void OnYesButton() => Callback?.Invoke(PopupResult.Accept);

    public void OnNoButton() => Callback?.Invoke(PopupResult.Cancel);

    protected override void Show(DeleteConfirmationWindowData data)
    {
        titleText.ShowKey(data.TitleKey);
        // Slot ids count from zero but are shown from one, so id 0 reads as 1.
        descriptionText.Text = LocalizationController.Text(data.DescriptionKey, data.SlotId + 1, data.CharacterLevel);
    }
}
