using Verdane.Protocol;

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
        LobbyManager.Instance.OnJoinFailed += OnJoinFailed;
        Stage.Unloaded += OnSceneUnloaded;
    }

    protected override void OnDestroy()
    {
        LobbyManager.Current?.OnStartSession -= ChangeCharacter;
        LobbyManager.Current?.OnJoinFailed -= OnJoinFailed;
        Stage.Unloaded -= OnSceneUnloaded;
    }

    /// <summary>Brings back the story's character, but not before the map is gone, since its parts write to the character as they go.</summary>
    private static void OnSceneUnloaded(Scene unloaded)
    {
        if (SceneNamesConverter.IsPlayScene(unloaded.Name) && !App.IsQuitting)
            ReturnToStory();
    }

    /// <summary>Brings back the story's character to a player who is left in the menu, as by a wrong code.</summary>
    private static void OnJoinFailed(CloseReason? reason)
    {
        if (LobbyManager.Instance.IsInMenu)
            ReturnToStory();
    }

    private static void ReturnToStory()
    {
        if (UserSaveManager.CurrentPlayerSaveSlot.GetCharacterSave(CharacterSaveType.Story) is { } story)
            UserSaveManager.LoadCharacterSave(story);
    }
}
