namespace Verdane.Game.Appearance;

/// <summary>Finds the save slot that a character takes its look from.</summary>
public static class SaveSlots
{
    /// <summary>Stands for whichever slot is being played.</summary>
    public const int Current = -1;

    public static PlayerSaveSlot? Find(int index) =>
        UserSaveManager.HasUserSave
            ? UserSaveManager.CurrentUserSave.SaveSlots[index == Current ? UserSaveManager.CurrentSaveSlotIndex : index]
            : null;
}
