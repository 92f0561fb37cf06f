namespace Verdane.Game.Tests.Saves;

public class SaveFileTests : SaveTest
{
    private LocalSaveProvider files = new();

    [Fact]
    public void ACharacterComesBackWhole()
    {
        var pistol = PlayerSaveController.AddUsableItem(20, startingUsageCount: 12, RarityType.Epic);
        PlayerSaveController.SetItemToEquipmentSlot(1, pistol.Pointer);
        (Character.CurrencyBasic, Character.Level, Character.PlayerPosition) = (1234, 7, new Vector3(1.5f, 2, -300));
        Character.TryUnlockLocation(4);
        Character.Skills.UnlockSkill(PlayerSkillType.Bow, 1);
        Character.TrainingLevels[2] = 3;
        Save(1);

        var loaded = Restart()!;
        Assert.Equal(SaveJson.Write(Account), SaveJson.Write(loaded));
        loaded.PrepareAfterDeserialization();
        PlayerSaveController.CurrentPlayerSave = loaded.SaveSlots[0]!.PlayerCharacters.Single();
        Assert.Equal((1234, 7, new Vector3(1.5f, 2, -300)), (Character.CurrencyBasic, Character.Level, Character.PlayerPosition));
        Assert.Equal(RarityType.Epic, PlayerSaveController.GetItemFromEquipmentSlot(1)!.Rarity);
        Assert.Equal(12, Character.GetUseQuantityOfUsableItem(20, RarityType.Epic));
        Assert.Equal((1, 3), (Character.Skills[PlayerSkillType.Bow], Character.TrainingLevels[2]));
        Assert.True(Character.IsUnlockedLocation(4));
        Assert.True(PlayerSaveController.AddUsableItem(21).Pointer > pistol.Pointer);
        Assert.Null(loaded.SaveSlots[1]);
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("half")]
    [InlineData("one block short")]
    [InlineData("garbled")]
    [InlineData("missing")]
    public void ADamagedSaveGivesWayToTheOneBefore(string damage)
    {
        Save(1, 2, 3, 4);
        var bytes = File.ReadAllBytes(PathOf(""));
        File.Delete(PathOf(""));
        if (damage == "garbled")
            bytes[bytes.Length / 2] ^= 0x55;
        if (damage != "missing")
            File.WriteAllBytes(
                PathOf(""),
                bytes[..(damage switch { "empty" => 0, "half" => bytes.Length / 2, "garbled" => ^0, _ => ^32 })]);

        Assert.Equal(3, Restart()!.SaveIteration);
        Assert.Equal("Save_Restored", files.LoadProblem);
        AssertError("restoring previous backup");
        Assert.Equal(damage != "missing", File.Exists(PathOf("_Corrupted")));

        // The damaged file must not take a good backup's place.
        Save(5);
        File.Delete(PathOf(""));
        Assert.Equal(3, Restart()!.SaveIteration);
        Logged.Take(LogLevel.Error);
    }

    [Fact]
    public void TheExplicitBackupIsTheLastResort()
    {
        Save(1);
        files.CreateBackup();
        Save(2, 3, 4);
        foreach (var suffix in new[] { "", "_Auto0", "_Auto1" })
            File.WriteAllText(PathOf(suffix), "not a save");

        Assert.Equal(1, Restart()!.SaveIteration);
        File.WriteAllText(PathOf("_Backup"), "not a save");
        Assert.Null(Restart());
        Assert.Equal("Save_Lost", files.LoadProblem);
        Logged.Take(LogLevel.Error);
    }

    [Fact]
    public void ASaveThatAnotherProgramHoldsForAMomentIsNotDamaged()
    {
        Save(1, 2);
        var scanner = File.Open(PathOf(""), FileMode.Open, FileAccess.Read, FileShare.None);
        _ = Task.Delay(300).ContinueWith(_ => scanner.Dispose(), TaskScheduler.Default);

        Assert.Equal(2, Restart()!.SaveIteration);
        Assert.Null(files.LoadProblem);
    }

    [Fact]
    public void ASaveThatWasOnlyWaitingForItsNameIsNotLost()
    {
        Save(1, 2, 3);
        File.Move(PathOf(""), PathOf("_New"));

        Assert.Equal(3, Restart()!.SaveIteration);
        Assert.Null(files.LoadProblem);
    }

    [Fact]
    public void AWriteThatFailsHarmsNoFile()
    {
        Save(1, 2);
        Directory.CreateDirectory(PathOf("_New"));
        Save(3);
        AssertError("Save file");
        Assert.Equal(2, Restart()!.SaveIteration);
    }

    [Fact]
    public void AnOldSaveIsConvertedAndItsFirstBackupKept()
    {
        Account.SerializationVersion = 6;
        Save(1);
        files.CreateBackup();
        Save(2);
        files.CreateBackup();
        Assert.Equal(1, SaveJson.Read<UserSave>(CryptoDataIO.LoadLocalFile("localSave_Backup", ".trs")!).SaveIteration);

        var old = Restart()!;
        old.ConvertSaveVersionToCurrent(SaveJson.Write(Account));
        Assert.Equal(UserSave.CurrentSerializationVersion, old.SerializationVersion);
        Assert.Contains(old.SaveSlots[0]!.PlayerCharacters[0].InventorySave.usableItems, item => item.Id == 207);
        Assert.Equal(-1, old.SaveSlots[0]!.GetCustomizationStyleId(PlayerModelType.Male, StyleCategory.Beard));
    }

    [Fact]
    public void TimesOfAClockThatRanAheadAreTakenForNow()
    {
        var ahead = (long)(Time.UtcNow.AddYears(70) - DateTime.UnixEpoch).TotalSeconds;
        (Character.MerchantLastRestockTime, Character.LastSupplyClaimTime, Character.DailyQuestsTimestamp) = (ahead, ahead, ahead);
        Save(1);
        var loaded = Restart()!;
        loaded.PrepareAfterDeserialization();
        var character = loaded.SaveSlots[0]!.PlayerCharacters.Single();
        long[] times = [character.MerchantLastRestockTime, character.LastSupplyClaimTime, character.DailyQuestsTimestamp];
        Assert.All(times, time => Assert.InRange(ahead - time, 69 * 365 * TimeSpan.SecondsPerDay, long.MaxValue));
    }

    private string PathOf(string suffix) => Path.Combine(DataFolder, $"localSave{suffix}.trs");

    private void Save(params int[] iterations)
    {
        foreach (var iteration in iterations)
        {
            Account.SaveIteration = iteration;
            Account.PrepareForSerialization();
            _ = files.Save(Account);
            files.Flush();

            // The clock runs backwards.
            if (!Directory.Exists(PathOf("_New")))
                File.SetLastWriteTimeUtc(PathOf(""), DateTime.UnixEpoch.AddDays(1000 - iteration));
        }
    }

    private UserSave? Restart() => (files = new LocalSaveProvider()).Load().Result.save;
}
