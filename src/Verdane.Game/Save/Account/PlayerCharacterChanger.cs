namespace Verdane.Game.Save;

/// <summary>Makes the character of the room's game mode current when a session starts, and the story's again when it is over.</summary>
public sealed class PlayerCharacterChanger : Component
{
    public static CharacterSaveType GetCharacterTypeForCurentRoom() =>
        RoomSettingsController.Instance.IsRoomPVP && !RoomSettingsController.Instance.IsSinglePlayer
            ? CharacterSaveType.PVP
            : CharacterSaveType.Story;

    public static PlayerCharacterSave? GetCharacterIdBaseOnRoom(CharacterSaveType type) =>
        UserSaveManager.CurrentPlayerSaveSlot.GetCharacterSave(type)
        ?? (type == CharacterSaveType.PVP ? UserSaveManager.CreatePlayerCharacterSave(type) : null);

    public static void ChangeCharacter() => UserSaveManager.LoadCharacterSave(GetCharacterIdBaseOnRoom(GetCharacterTypeForCurentRoom()));

    protected override void OnCreate()
    {
        LobbyManager.Instance.OnStartSession += ChangeCharacter;
        Stage.Unloaded += ReturnToStory;
    }

    protected override void OnDestroy()
    {
        LobbyManager.Current?.OnStartSession -= ChangeCharacter;
        Stage.Unloaded -= ReturnToStory;
    }

    /// <summary>Not before the map is gone, since its parts write to the character as they go.</summary>
    private static void ReturnToStory(Scene unloaded)
    {
        if (SceneNamesConverter.IsPlayScene(unloaded.Name) && !App.IsQuitting
            && UserSaveManager.CurrentPlayerSaveSlot.GetCharacterSave(CharacterSaveType.Story) is { } story)
            UserSaveManager.LoadCharacterSave(story);
    }
}
