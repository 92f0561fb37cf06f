namespace Verdane.Game.Save;

/// <summary>
/// Settles who plays: in a shared room the character of its game mode, from when the room is entered until its map is gone, and otherwise
/// the story's.
/// </summary>
public sealed class PlayerCharacterChanger : Component
{
    public static CharacterSaveType GetCharacterTypeForCurentRoom() =>
        RoomSettingsController.Instance.IsRoomPVP && !RoomSettingsController.Instance.IsSinglePlayer
            ? CharacterSaveType.PVP
            : CharacterSaveType.Story;

    /// <summary>Gives the whole record of the survivor's character for a game mode, whatever the room. A missing one for PVP is made.</summary>
    public static PlayerCharacterSave? GetCharacterIdBaseOnRoom(CharacterSaveType type) =>
        UserSaveManager.CurrentPlayerSaveSlot.GetCharacterSave(type)
        ?? (type == CharacterSaveType.PVP ? UserSaveManager.CreatePlayerCharacterSave(type) : null);

    public static void ChangeCharacter() => UserSaveManager.LoadCharacterSave(GetCharacterIdBaseOnRoom(GetCharacterTypeForCurentRoom()));

    protected override void OnCreate()
    {
        LobbyManager.Instance.OnEnterRoom += ChangeCharacter;
        Stage.Built += OnSceneBuilt;
    }

    protected override void OnDestroy()
    {
        LobbyManager.Current?.OnEnterRoom -= ChangeCharacter;
        Stage.Built -= OnSceneBuilt;
    }

    /// <summary>By now the map's parts, which write to the character as they go, are gone, and the menu's have yet to wake.</summary>
    private static void OnSceneBuilt(Scene built)
    {
        if (built.Name == SceneNamesConverter.GetSceneName(SceneName.MainMenu)
            && UserSaveManager.CurrentPlayerSaveSlot.GetCharacterSave(CharacterSaveType.Story) is { } story)
        {
            UserSaveManager.LoadCharacterSave(story);
        }
    }
}
