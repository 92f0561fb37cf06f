/*
 * Manages the save slots behind the character displays. Each display gets callbacks to create,
 * select or delete its slot, and every change of slot goes through Select, which also updates the
 * character editor. Creating leads to the customization window with a way back that undoes the new
 * slot. Deleting waits for a popup's answer and then redraws the page.
 */
namespace Verdane.Game.Network;

/// <summary>The page on which survivors are created, chosen and deleted.</summary>
public sealed class LobbySaveSlotSelectionView : MenuViewBase
{
    private const string DeleteHeaderKey = "SaveSlotSelection_DeletePopupHeader";
    private const string DeleteHeaderDescription = "SaveSlotSelection_DeletePopupDescription";

    internal List<CharacterSaveSlotDisplay> characterSaveDisplays = [];
    [Wired] internal CharacterSelectionWindow characterCustomization;
    [Wired] internal CharacterEditController characterEditor;
    [Wired] internal MultipleMenuModelsController menuModels;
    [Wired] internal UiGroup backgroundCanvasGroup;

    public override MenuViewType Type => MenuViewType.SaveSlotSelection;

    private static UserSave Save => UserSaveManager.CurrentUserSave;

    /// <summary>
    /// Meant to run once, as LobbyMainView does on creation: a second call would subscribe
    /// RefreshAvatars twice.
    /// </summary>
    public override void Setup()
    {
        menuModels.UpdateModels();
        menuModels.SetModelsVisibility(false);
        characterCustomization.OnCustomizationFinished += RefreshAvatars;
    }

    public override void ShowView(IMenuViewData? data)
    {
        RefreshAvatars();
        // The last slot in use cannot be deleted, so OnDeleteAnswered finds another one to select.
        var canDelete = Save.SlotsInUse.Count() > 1;
        characterSaveDisplays.ForEach(display => display.DeleteButton.Object.SetActive(canDelete));
    }

    private void RefreshAvatars()
    {
        menuModels.UpdateModels();
        menuModels.SetModelsVisibility(true);
        foreach (var (slot, display) in characterSaveDisplays.Index())
        {
            display.Clear();
            display.Setup(slot, Create, Select, AskToDelete);
        }
    }

    private void Create(int slot)
    {
        // Read before Select changes the current slot, so that Abandon can return to it.
        var previous = UserSaveManager.CurrentSaveSlotIndex;
        if (!Save.IsSlotInUse(slot))
            UserSaveManager.InitSaveSlot(slot, true);
        Select(slot);
        Object.SwitchTo(characterCustomization.Object);
        characterCustomization.Setup(slot);
        characterCustomization.OfferWayBack(() => Abandon(slot, previous));
    }

    private void Abandon(int slot, int previous)
    {
        UserSaveManager.RemoveSaveSlot(slot);
        Select(previous);
        characterCustomization.Object.SwitchTo(Object);
        // The number of slots in use has changed, so the delete buttons have to be decided again
        // as well as the avatars.
        ShowView(null);
    }

    private void Select(int slot)
    {
        UserSaveManager.ChangeSaveSlot(slot);
        characterEditor.SetCharactersLook();
        characterEditor.SelectExistingModelType();
    }

    private void AskToDelete(int slot)
    {
        // Keeps clicks off the page while the question is open. OnDeleteAnswered lifts this for
        // every answer.
        backgroundCanvasGroup.BlocksPointer = false;
        // An empty slot or one without a story character is shown as level 0.
        var level = Save.SaveSlots[slot]?.GetCharacterSave(CharacterSaveType.Story)?.Level ?? 0;
        var question = new DeleteConfirmationWindowData(DeleteHeaderKey, DeleteHeaderDescription, slot, level);
        PopupWindowsManager.Instance.ShowPopup(question, result => OnDeleteAnswered(slot, result));
    }

    private void OnDeleteAnswered(int slot, PopupResult result)
    {
        backgroundCanvasGroup.BlocksPointer = true;
        if (result == PopupResult.Accept)
        {
            UserSaveManager.RemoveSaveSlot(slot);
            // Selects the lowest slot still filled, whichever was current before. With slot 0
            // empty and slots 1 and 2 filled, that is 1.
            Select(Array.FindIndex(Save.SaveSlots, entry => entry is not null));
        }

        PopupWindowsManager.Instance.HidePopup(PopupType.DeleteConfirmation);
        ShowView(null);
    }
}
