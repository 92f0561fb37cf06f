namespace Verdane.Development;

/// <summary>Takes the game from the end of start-up straight to the test map.</summary>
public sealed class DevInitSequeceSceneLoader : Component
{
    internal const float Delay = 1;

    protected override void OnCreate() => InitSequenceController.Instance.OnFinishInitSequence += () => StartRoutine(JoinTestMap());

    private static IEnumerator<Wait> JoinTestMap()
    {
        yield return Wait.Seconds(Delay);
        var slot = UserSaveManager.CurrentPlayerSaveSlot;
        if (!slot.HasExistingCharacter)
            slot.ModelType = PlayerModelType.Male;

        // Nobody should have to walk back from where the last test ended.
        PlayerSaveController.CurrentPlayerSave.PlayerPosition = Vector3.Zero;
        RoomSettingsController.Instance.SetRoomProperties(SceneName.DevTest, isPvp: false, isSinglePlayer: true);
        LobbyManager.Instance.JoinSinglePlayer();
    }
}
