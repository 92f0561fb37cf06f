namespace Verdane.Game.Quests;

/// <summary>Decides whether a new character plays the tutorial. One who does not is given what it would have earned.</summary>
public sealed class TutorialFromRemoteSetter : Component
{
    private const int LevelAfterTutorial = 2;

    /// <summary>Somebody who has lost their first weapon comes here again, and is no newcomer.</summary>
    public void TrySetSkipTutorial(int defaultWeaponId)
    {
        if (PlayerSaveController.IsTutorialCompleted)
            return;

        var isSkipped = GlobalSettings.applicationSettings.SkipVRTutorialWindows || !RemoteConfigController.Instance.GetTutorialState();
        if (isSkipped)
            Skip(defaultWeaponId);
        AnalyticsController.TutorialSkipped(isSkipped);
    }

    private static void Skip(int defaultWeaponId)
    {
        var save = PlayerSaveController.CurrentPlayerSave;
        var weaponId = ProjectPredefinedValuesController.Instance.Data.tutorialWeaponID;
        PlayerSaveController.TutorialWeaponUnlock(weaponId);
        if (ItemPrefabsCollection.Instance.GetItemData(weaponId) is { } weapon)
            weapon.GiveRounds(RarityType.Common, weapon.WeaponData.BulletsPerMag * weapon.WeaponData.MagazinOnUnlock);
        save.TutorialProgress = TutorialProgressionState.EverythingCompleted;
        var slot = PlayerSaveController.GetEquipmentSlotNrOfItem(PointerOf(defaultWeaponId));
        PlayerSaveController.SetItemToEquipmentSlot(slot, PointerOf(weaponId));
        save.Experience = LevelFunction.GetExpForLevel(LevelAfterTutorial) + 1;
    }

    private static int PointerOf(int itemId) => PlayerSaveController.GetFirstItemSaveDataById(itemId)?.Pointer ?? PlayerSaveController.None;
}
