/*
 * Checks rules that the account keeps in memory: its slots, styles, equipment, skill points, room
 * score and settings. The tests change the current account through its static managers, and some
 * write it to JSON and read it back to imitate a new start. Since the current slot decides whose
 * data is used, the order of InitSaveSlot and ChangeSaveSlot matters.
 */
namespace Verdane.Game.Tests.Saves;

public class SaveRuleTests : SaveTest
{
    [Fact]
    public void AnEmptyNicknameCannotEmptyTheSlots()
    {
        Account.Nickname = "";
        // The slot has its own copy of the name, which must survive an empty name on the account.
        Assert.Equal("Robin", SaveJson.Read<UserSave>(SaveJson.Write(Account)).SlotsInUse.Single().Nickname);
    }

    [Fact]
    public void OnlyAFirstSurvivorHasToBeFinishedAtTheNextStart()
    {
        UserSaveManager.InitSaveSlot(1, shouldInitCharacter: true);
        UserSaveManager.ChangeSaveSlot(1);
        Restart();
        // Slot 1 stays current while slot 0 has not been given a model either. Once slot 0 has
        // one, the unfinished slot 1 is dropped at the next start and the choice falls back to 0.
        Assert.Equal(1, UserSaveManager.CurrentSaveSlotIndex);

        Account.SaveSlots[0]!.ModelType = PlayerModelType.Female;
        Restart();
        Assert.Equal((0, PlayerModelType.Female), (UserSaveManager.CurrentSaveSlotIndex, Account.SlotsInUse.Single().ModelType));

        static void Restart() => UserSaveManager.SetUserSave(SaveJson.Read<UserSave>(SaveJson.Write(Account)));
    }

    [Fact]
    public void AStyleStoredTwiceReadsBackWhatWasSet()
    {
        var slot = UserSaveManager.CurrentPlayerSaveSlot;
        // With two entries for one style, a setter that changed one and a getter that read the
        // other would return 1 or -1 instead of 3.
        slot.Customization = [new(PlayerModelType.Male, StyleCategory.Beard, 1), new(PlayerModelType.Male, StyleCategory.Beard, -1)];
        slot.SetCustomizationStyleId(PlayerModelType.Male, StyleCategory.Beard, 3);
        Assert.Equal(3, slot.GetCustomizationStyleId(PlayerModelType.Male, StyleCategory.Beard));
    }

    [Fact]
    public void AnEquippedItemTradesPlacesWithTheOneItIsMovedOnto()
    {
        var (first, second) = (PlayerSaveController.AddUsableItem(20), PlayerSaveController.AddUsableItem(21));
        foreach (var (slot, item) in new[] { first, second }.Index())
        {
            PlayerSaveController.SetItemToEquipmentSlot(slot, item.Pointer);
            PlayerSaveController.SetPreviousItemToSlot(slot, item.Id);
        }

        PlayerSaveController.TrySetItemToEquipmentSlot(1, first.Pointer);
        Assert.Equal([second, first], new[] { 0, 1 }.Select(PlayerSaveController.GetItemFromEquipmentSlot));
        // The remembered ids trade places along with the items, so slot 0 now recalls 21 and slot
        // 1 recalls 20.
        Assert.Equal([21, 20], new[] { 0, 1 }.Select(PlayerSaveController.GetIdFromPreviousItemInSlot));
    }

    [Fact]
    public void ASurvivorDoesNotContinueAnothersScoreInTheSameRoom()
    {
        var runner = new SceneObject("Runner").Add(new NetRunner());
        runner.JoinRoom(new RoomRequest { Name = "Room", IsSolo = true });
        UserSaveManager.InitSaveSlot(1, shouldInitCharacter: true);
        Assert.Equal(0, Enter());
        // The score belongs to a room and a survivor together: slot 1 enters the same room with 0,
        // and slot 0 finds its 3 again on return.
        RoomScore.Note(new LocalInitPlayerCustomProperties { KilledEnemies = 3 });
        UserSaveManager.ChangeSaveSlot(1);
        Assert.Equal(0, Enter());
        UserSaveManager.ChangeSaveSlot(0);
        Assert.Equal(3, Enter());

        int Enter()
        {
            // A fresh record, so any kills it shows were put there by Resume.
            var record = new LocalInitPlayerCustomProperties();
            RoomScore.Resume(runner, record);
            return record.KilledEnemies;
        }
    }

    [Fact]
    public void ASkillPointIsNotTakenForAnUnknownStat()
    {
        Character.Skills.AvailablePoints = 1;
        Assert.False(Character.Skills.UseSkillPoint((SkillPointType)99));
        Logged.Take(LogLevel.Error);
        // The refused stat must have left the single point unspent, so this succeeds; the next
        // call finds none left.
        Assert.True(Character.Skills.UseSkillPoint(SkillPointType.MaxHp));
        Assert.False(Character.Skills.UseSkillPoint(SkillPointType.MaxHp));
    }

    /// <summary>From above, holsters would lock the wheel of weapons; in a headset, their lack would leave weapons nowhere to hang.</summary>
    [Fact]
    public void AHeadsetsSettingsAndThoseOfOtherBuildsLeaveEachOtherAlone()
    {
        // The headset comes round twice with another build saving in between, so its second load
        // would show a holster setting overwritten by the phone's.
        foreach (var build in new[] { BuildKind.Pc, BuildKind.Vr, BuildKind.Phone, BuildKind.Vr })
        {
            GlobalSettings.userGameSettingsDefault = FrontEnd.Of(build).UserDefaults;
            Assert.Equal(build == BuildKind.Vr, UserGameSettings.Load().isWeaponHolster);
            UserGameSettings.Save();
        }
    }
}
