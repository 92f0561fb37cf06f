/*
 * Presents one save slot either as an existing character or as room for a new one. Setup clears
 * the slot, looks for a Story save and wires the matching buttons to the caller's callbacks with
 * the slot's index. Disabling clears everything again, so the owner has to call Setup after each
 * time it was disabled.
 */
namespace Verdane.Game.UI;

/// <summary>One save slot: a character to choose or delete, or room to create one.</summary>
public sealed class CharacterSaveSlotDisplay : Component
{
    [Wired] internal LocalizedLabelFormatted indexText;
    [Wired] internal LocalizedLabelFormatted levelText;
    [Wired] internal Button selectButton;
    [Wired] internal Button deleteButton;
    [Wired] internal Button createNewButton;
    [Wired] internal SceneObject selectContent;
    [Wired] internal SceneObject createContent;

    private int? shownSlot;

    public Button DeleteButton => deleteButton;

    public void Setup(int slotIndex, Action<int> onCharacterCreate, Action<int> onCharacterSelect, Action<int> onCharacterDelete)
    {
        // Without this a second Setup would add its handlers to the old ones, and one click would
        // run both.
        Clear();
        // An empty slot and a slot without a Story save are both offered for creating a character.
        if (UserSaveManager.CurrentUserSave.SaveSlots[slotIndex]?.GetCharacterSave(CharacterSaveType.Story) is { } character)
            SetupLogicForExistingSlot(slotIndex, character, onCharacterSelect, onCharacterDelete);
        else
            SetupLogicForNewSlot(slotIndex, onCharacterCreate);
    }

    public void SetupLogicForNewSlot(int slotIndex, Action<int> onCharacterCreate)
    {
        createContent.SetActive(true);
        createNewButton.Clicked.Add(() => onCharacterCreate(slotIndex));
    }

    public void SetupLogicForExistingSlot(
        int slotIndex, PlayerCharacterSave characterSave, Action<int> onCharacterSelect, Action<int> onCharacterDelete)
    {
        shownSlot = slotIndex;
        selectContent.SetActive(true);
        selectButton.Clicked.Add(() => onCharacterSelect(slotIndex));
        deleteButton.Clicked.Add(() => onCharacterDelete(slotIndex));
        // Slots count from 0 in code and from 1 on screen.
        indexText.SetInTextValues(slotIndex + 1);
        levelText.SetInTextValues(characterSave.Level);
    }

    public void Clear()
    {
        // With no slot recorded the frame check below has no index to match, as is the case for a
        // slot still to be filled.
        shownSlot = null;
        selectButton.Clicked.Clear();
        deleteButton.Clicked.Clear();
        createNewButton.Clicked.Clear();
        selectContent.SetActive(false);
        createContent.SetActive(false);
    }

    /// <summary>
    /// Checked every frame, so the mark follows a change of the current slot without any event.
    /// </summary>
    protected override void OnFrame() => selectButton.IsMarked = shownSlot == UserSaveManager.CurrentSaveSlotIndex;

    protected override void OnDisable() => Clear();
}
