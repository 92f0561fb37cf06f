namespace Verdane.Game.UI;

/// <summary>Asks whether a save slot is really to be deleted.</summary>
public sealed class DeleteConfirmationWindowData(string titleKey, string descriptionKey, int slotId, int characterLevel)
    : PopupWindowData(PopupType.DeleteConfirmation)
{
    public string TitleKey => titleKey;

    public string DescriptionKey => descriptionKey;

    public int SlotId => slotId;

    public int CharacterLevel => characterLevel;
}
