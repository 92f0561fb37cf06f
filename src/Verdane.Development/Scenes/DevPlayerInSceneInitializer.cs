namespace Verdane.Development;

/// <summary>
/// Does, for a map that is opened without start-up and menu, what those would have done: it makes a character for the occasion, and a
/// room for one.
/// </summary>
public sealed class DevPlayerInSceneInitializer : Component
{
    private const int defaultItemUsageCount = 999;
    private const int Names = 999;

    /// <summary>Items with the equipment slot that they go to, or <see cref="PlayerSaveController.None"/>.</summary>
    internal List<IdToData<Item, int>> defaultItemsToSlots = [];

    internal SceneName map = SceneName.DevTest;

    protected override void OnStart()
    {
        if (LobbyManager.Instance.IsConnectedToGame)
        {
            Object.Destroy();
            return;
        }

        SetUpRemote();
        if (!PlayerSaveController.HasPlayerCharacterLoaded)
            SetupNewSave();
        RoomSettingsController.Instance.SetRoomProperties(map, isPvp: false, isSinglePlayer: true);
        LobbyManager.Instance.JoinSinglePlayer();
    }

    private static void SetUpRemote()
    {
        var remote = RemoteConfigController.Instance;
        if (remote.StepState == InitSequenceStepState.Completed)
            return;

        remote.RunStep();
        remote.FinishUpOnMainThread();
        _ = CloudDatabase.Instance.SetServerTime();
    }

    private void SetupNewSave()
    {
        var name = $"TrsDev{Rng.Range(0, Names)}";
        CloudDatabase.Current?.SetUsername(name);
        UserSaveManager.CreateNewAccount(name, name);
        UserSaveManager.CurrentPlayerSaveSlot.ModelType = PlayerModelType.Male;
        SetUpWeaponsForNewPlayer();
    }

    private void SetUpWeaponsForNewPlayer()
    {
        foreach (var entry in defaultItemsToSlots)
        {
            var item = entry.identificator;
            if (PlayerSaveController.HasUsableItem(item.Id))
                continue;

            var owned = PlayerSaveController.AddUsableItem(item.Id, item.HasUseQuantity ? item.UsageCountPerItem : defaultItemUsageCount);
            if (entry.data >= 0)
                PlayerSaveController.SetItemToEquipmentSlot(entry.data, owned.Pointer);
        }
    }
}
