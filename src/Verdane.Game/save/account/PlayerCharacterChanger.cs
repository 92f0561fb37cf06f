/*
 * On session start, derives the character type from the room's settings, looks that character up
 * in the current save slot and loads it.
 */
namespace Verdane.Game.Save;

/// <summary>Makes the character of the room's game mode current when a session starts.</summary>
public sealed class PlayerCharacterChanger : Component
{
    /// <summary>
    /// Both conditions are needed for PVP, so a PVP room played alone gives Story.
    /// </summary>
    public static CharacterSaveType GetCharacterTypeForCurentRoom() =>
        RoomSettingsController.Instance.IsRoomPVP && !RoomSettingsController.Instance.IsSinglePlayer
            ? CharacterSaveType.PVP
            : CharacterSaveType.Story;

    /// <summary>
    /// A missing PVP character is created on the spot, while a missing story character gives null,
    /// which ChangeCharacter hands on to LoadCharacterSave.
    /// </summary>
    public static PlayerCharacterSave? GetCharacterIdBaseOnRoom(CharacterSaveType type) =>
        UserSaveManager.CurrentPlayerSaveSlot.GetCharacterSave(type)
        ?? (type == CharacterSaveType.PVP ? UserSaveManager.CreatePlayerCharacterSave(type) : null);

    public static void ChangeCharacter() => UserSaveManager.LoadCharacterSave(GetCharacterIdBaseOnRoom(GetCharacterTypeForCurentRoom()));

    protected override void OnCreate() => LobbyManager.Instance.OnStartSession += ChangeCharacter;

    protected override void OnDestroy() => LobbyManager.Current?.OnStartSession -= ChangeCharacter;
}
