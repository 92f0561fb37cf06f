/*
 * Follows an account from memory to its files and back, through damage, locked files, failed
 * writes and conversion from older versions. Save stamps the account with an iteration number and
 * waits until it is written; Restart swaps in a new provider and loads, so the result comes from
 * disk. The iteration number then tells which file was used, and LoadProblem what the player would
 * be told. Tests spoil or move files through PathOf between those two calls.
 */
using System.Text.RegularExpressions;

namespace Verdane.Game.Tests.Saves;

public class SaveFileTests : SaveTest
{
    /// <summary>
    /// Restart replaces this, so LoadProblem speaks of the latest load.
    /// </summary>
    private LocalSaveProvider files = new();

    [Fact]
    public void ACharacterComesBackWhole()
    {
        var pistol = PlayerSaveController.AddUsableItem(20, startingUsageCount: 12, RarityType.Epic);
        PlayerSaveController.SetItemToEquipmentSlot(1, pistol.Pointer);
        (Character.CurrencyBasic, Character.Level, Character.PlayerPosition) = (1234, 7, new Vector3(1.5f, 2, -300));
        // JSON has no number for NaN; one such value must not keep the rest of the character from
        // being written and read.
        Character.PlayerCurrentStamina = float.NaN;
        Character.TryUnlockLocation(4);
        Character.Skills.UnlockSkill(PlayerSkillType.Bow, 1);
        Character.TrainingLevels[2] = 3;
        Save(1);

        var loaded = Restart()!;
        // Compared before PrepareAfterDeserialization gets to work on the loaded account, so that
        // this shows the plain round trip.
        Assert.Equal(SaveJson.Write(Account), SaveJson.Write(loaded));
        loaded.PrepareAfterDeserialization();
        // Character and the static item methods go through CurrentPlayerSave; without this line
        // the checks below would look at the character that never left memory.
        PlayerSaveController.CurrentPlayerSave = loaded.SaveSlots[0]!.PlayerCharacters.Single();
        Assert.Equal((1234, 7, new Vector3(1.5f, 2, -300)), (Character.CurrencyBasic, Character.Level, Character.PlayerPosition));
        Assert.Equal(RarityType.Epic, PlayerSaveController.GetItemFromEquipmentSlot(1)!.Rarity);
        Assert.Equal(12, Character.GetUseQuantityOfUsableItem(20, RarityType.Epic));
        Assert.Equal((1, 3), (Character.Skills[PlayerSkillType.Bow], Character.TrainingLevels[2]));
        Assert.True(Character.IsUnlockedLocation(4));
        // Pointers identify items, so numbering must go on above the loaded ones or a new item
        // could be mistaken for the pistol.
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
        // Iteration 4 is in the main file and 3 in the newest automatic backup, hence the 3
        // expected below.
        Save(1, 2, 3, 4);
        var bytes = File.ReadAllBytes(PathOf(""));
        File.Delete(PathOf(""));
        // XOR with a value other than zero is sure to change the byte, while the length stays the
        // same.
        if (damage == "garbled")
            bytes[bytes.Length / 2] ^= 0x55;
        if (damage != "missing")
        {
            // The index is the end of the part kept: ^0 keeps the whole file and ^32 drops its
            // last 32 bytes, so 320 bytes would become 288.
            File.WriteAllBytes(
                PathOf(""),
                bytes[..(damage switch { "empty" => 0, "half" => bytes.Length / 2, "garbled" => ^0, _ => ^32 })]);
        }

        Assert.Equal(3, Restart()!.SaveIteration);
        Assert.Equal("Save_Restored", files.LoadProblem);
        AssertError("restoring previous backup");
        // A damaged file is set aside under another name; a missing one leaves nothing to set
        // aside.
        Assert.Equal(damage != "missing", File.Exists(PathOf("_Corrupted")));

        // The damaged file must not take a good backup's place.
        Save(5);
        // With 5 gone, the next in line must still be 3 and not the damaged 4.
        File.Delete(PathOf(""));
        Assert.Equal(3, Restart()!.SaveIteration);
        Logged.Take(LogLevel.Error);
    }

    [Fact]
    public void TheExplicitBackupIsTheLastResort()
    {
        Save(1);
        // The explicit backup holds iteration 1 and later saves do not touch it, so it survives
        // when the main file and both automatic backups are spoilt.
        files.CreateBackup();
        Save(2, 3, 4);
        foreach (var suffix in new[] { "", "_Auto0", "_Auto1" })
            File.WriteAllText(PathOf(suffix), "not a save");

        Assert.Equal(1, Restart()!.SaveIteration);
        File.WriteAllText(PathOf("_Backup"), "not a save");
        // With the last file spoilt as well, no save is returned and the problem changes from
        // restored to lost.
        Assert.Null(Restart());
        Assert.Equal("Save_Lost", files.LoadProblem);
        Logged.Take(LogLevel.Error);
    }

    [Fact]
    public void ASaveThatAnotherProgramHoldsForAMomentIsNotDamaged()
    {
        Save(1, 2);
        // FileShare.None refuses other readers for about 300 ms. A load that took the refusal for
        // damage would fall back to iteration 1 and report a problem.
        var scanner = File.Open(PathOf(""), FileMode.Open, FileAccess.Read, FileShare.None);
        _ = Task.Delay(300).ContinueWith(_ => scanner.Dispose(), TaskScheduler.Default);

        Assert.Equal(2, Restart()!.SaveIteration);
        Assert.Null(files.LoadProblem);
    }

    [Fact]
    public void ASaveThatWasOnlyWaitingForItsNameIsNotLost()
    {
        Save(1, 2, 3);
        // This is the state left by a stop between writing the new file and renaming it: complete
        // data under the temporary name and no main file. It must load as 3 without any report.
        File.Move(PathOf(""), PathOf("_New"));

        Assert.Equal(3, Restart()!.SaveIteration);
        Assert.Null(files.LoadProblem);
    }

    [Fact]
    public void AWriteThatFailsHarmsNoFile()
    {
        Save(1, 2);
        // A directory under the temporary file's name makes the write fail before the main file is
        // replaced, so 2 is still there to load.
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
        // The second CreateBackup ran at iteration 2, but for the same old version, so the backup
        // still holds 1. Overwriting it would lose the earliest state from before the conversion.
        Assert.Equal(1, SaveJson.Read<UserSave>(CryptoDataIO.LoadLocalFile("localSave_Backup", ".trs")!).SaveIteration);

        var old = Restart()!;
        old.ConvertSaveVersionToCurrent(SaveJson.Write(Account));
        Assert.Equal(UserSave.CurrentSerializationVersion, old.SerializationVersion);
        Assert.Contains(old.SaveSlots[0]!.PlayerCharacters[0].InventorySave.usableItems, item => item.Id == GameItems.WalkieTalkie.itemId);
        Assert.Equal(-1, old.SaveSlots[0]!.GetCustomizationStyleId(PlayerModelType.Male, StyleCategory.Beard));
    }

    /// <summary>What each version kept at the top, in its one slot or in each of its slots.</summary>
    [Theory]
    [InlineData(1, """{ "userId": "user", "saveCount": 9, "gameTime": 12.5, "saveVer": 38, "modelType": 2, LOOK, CHARACTER }""")]
    [InlineData(2, """{ "modelType": 2, LOOK, "<PlayerCharacters>k__BackingField": [{ CHARACTER }] }""")]
    [InlineData(4, """{ "saveSlots": [{ "nickname": "Robin", "modelType": 2, "<PlayerCharacters>k__BackingField": [{ CHARACTER }] }] }""")]
    public void SavesOfEveryShapeAreReadAndConverted(int version, string shape)
    {
        const string Look = """
            "characterCustomizationSave": [
                { "modelType": 0, "category": 2, "styleId": 5 }, { "modelType": 0, "category": 0, "styleId": 3 }]
            """;
        const string OldCharacter = """
            "lvlAndExp": 3.5, "currencyBasic": { "value": 777 }, "<SaveType>k__BackingField": 1,
            "playerNeeds": { "HungerSatiation": 0.25, "ThirstSatiation": 0.5 },
            "inventorySave": { "usableItems": [{ "id": 20, "pointer": 3 }, { "id": 20, "pointer": 4 }] },
            "equipmentSlot": [{ "identificator": 0, "data": 3 }, { "identificator": 1, "data": 4 }],
            "questsInProgress": [
                { "questId": { "value": 28 }, "questStepProgress": [{ "value": 1 }, { "value": 2 }, { "value": 3 }] },
                { "questId": { "value": 26 }, "questStepProgress": [
                    { "value": 1 }, { "value": 2 }, { "value": 3 }, { "value": 4 }, { "value": 5 }, { "value": 6 }, { "value": 7 }] }]
            """;
        // The placeholders are filled first; the name and version then go in at index 1, just
        // behind the opening brace, and end in a comma to join what follows.
        var text = shape.Replace("LOOK", Look).Replace("CHARACTER", OldCharacter)
            .Insert(1, $""" "nickname": "Robin", "<SerializationVersion>k__BackingField": {version}, """);

        var save = SaveJson.Read<UserSave>(text);
        save.ConvertSaveVersionToCurrent(text);
        // Writing and reading the converted save once more makes the checks cover what the next
        // start would find.
        UserSaveManager.SetUserSave(SaveJson.Read<UserSave>(SaveJson.Write(save)));

        Assert.Equal(UserSave.StartingSlotCount, Account.SaveSlots.Length);
        // The stored 3.5 holds level and experience in one number; its whole part is the level.
        Assert.Equal((3, 777), (Character.Level, Character.CurrencyBasic));
        // Needs are kept from version 4 only; from the older shapes they start full, at 1.
        Assert.Equal(
            version == 4 ? (0.25f, 0.5f) : (1, 1),
            (Character.PlayerNeeds[PlayerStatType.Hunger], Character.PlayerNeeds[PlayerStatType.Thirst]));
        // Coming from version 1 this quest loses its second counter, while the later versions keep
        // all three.
        Assert.Equal(version == 1 ? [1, 3] : [1, 2, 3], Character.GetQuestInProgress(28)!.QuestStepProgress.Select(step => step.Progress));
        // Seven counters become eight: a zero goes in at the fifth place and the last three move
        // up, keeping their values.
        Assert.Equal([1, 2, 3, 4, 0, 5, 6, 7], Character.GetQuestInProgress(26)!.QuestStepProgress.Select(step => step.Progress));
        // Two items share the id 20. The second slot points to the second of them, and it stays
        // filled only when coming from version 4.
        Assert.Equal(version == 4, PlayerSaveController.GetItemFromEquipmentSlot(1) is not null);
        Assert.Equal(PlayerModelType.Female, UserSaveManager.CurrentPlayerSaveSlot.ModelType);
        // The version 4 shape contains no LOOK, so there is no stored style to compare.
        if (version < 3)
            Assert.Equal(5, UserSaveManager.CurrentPlayerSaveSlot.GetCustomizationStyleId(PlayerModelType.Male, StyleCategory.HairColor));
    }

    [Fact]
    public void WhatIsPlayedAfterAFailedConversionIsNotConvertedAgain()
    {
        var start = new SceneObject("Start");
        start.Add(new VRCloudDatabase());
        // The failed conversion shows a message; with the answer given at once, the step need not
        // wait for a player.
        start.Add(new ReadMessages());
        const string Text = """
            { "nickname": "Robin", "<SerializationVersion>k__BackingField": 4, "saveSlots": [{ "nickname": "Robin",
                "<PlayerCharacters>k__BackingField": [{ "lvlAndExp": 3.5, "playerNeeds": { "HungerSatiation": "garbled" } }] }] }
            """;
        Assert.True(CryptoDataIO.SaveLocalFile(Text, "localSave", ".trs"));

        var step = start.Add(new LoadSaveStep());
        step.RunStep().RunSynchronously();
        Assert.Equal(InitSequenceStepState.Running, step.StepState);
        // Loading goes on after RunStep has returned, so frames are stepped while waiting, for ten
        // seconds at most. FinishUpOnMainThread has to come after success.
        SpinWait.SpinUntil(
            () =>
            {
                Step();
                return step.StepState == InitSequenceStepState.Successful;
            },
            TimeSpan.FromSeconds(10));
        step.FinishUpOnMainThread();

        AssertError("ConvertSaveVersionToCurrent failed");
        // The character is usable and the version counts as current although the conversion
        // failed, so the next start will not convert over newer play. The state from before is
        // kept in the backup.
        Assert.Equal((3, UserSave.CurrentSerializationVersion), (Character.Level, Account.SerializationVersion));
        Assert.True(File.Exists(PathOf("_Backup")));
    }

    [Fact]
    public void ASaveWhoseNumbersWereLostStillStartsTheGame()
    {
        // Replaces numbers that follow a colon, bracket or comma: [1.5,2,-300] becomes [0,0,0].
        // Digits straight after a quote, as in a name, stay.
        var text = Regex.Replace(SaveJson.Write(Account), @"(?<=[:\[,])-?\d[\d.E+-]*", "0");
        var save = SaveJson.Read<UserSave>(text);
        // The version was zeroed with the rest and is put back, so that the save is not taken for
        // one to be converted.
        save.SerializationVersion = UserSave.CurrentSerializationVersion;

        UserSaveManager.SetUserSave(save);

        Assert.Equal((CharacterSaveType.Story, 1), (Character.SaveType, Character.Level));
    }

    [Theory]
    [InlineData(long.MaxValue)]
    [InlineData(long.MinValue)]
    public void TimesThatCannotBeHoldNothingUp(long stored)
    {
        (Character.MerchantLastRestockTime, Character.LastSupplyClaimTime, Character.DailyQuestsTimestamp) = (stored, stored, stored);
        Save(1);
        var loaded = Restart()!;
        loaded.PrepareAfterDeserialization();
        var character = loaded.SaveSlots[0]!.PlayerCharacters.Single();
        long[] times = [character.MerchantLastRestockTime, character.LastSupplyClaimTime, character.DailyQuestsTimestamp];
        // A time between 0 and now can be subtracted from the present without overflow, and never
        // lies in the future, where a wait would not end.
        Assert.All(times, time => Assert.InRange(time, 0, (long)(Time.UtcNow - DateTime.UnixEpoch).TotalSeconds));
    }

    private string PathOf(string suffix) => Path.Combine(DataFolder, $"localSave{suffix}.trs");

    /// <summary>
    /// Writes the iterations in order, flushing after each. File times are set to fall as
    /// iterations rise, day 999 for 1 and day 996 for 4, so a load that went by file time would
    /// choose the wrong file. After a write blocked by a directory, the time is left alone.
    /// </summary>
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

    /// <summary>
    /// Returns null when no file could be read; Result blocks until the load is done.
    /// </summary>
    private UserSave? Restart() => (files = new LocalSaveProvider()).Load().Result.save;

    /// <summary>Answers each message at once.</summary>
    private sealed class ReadMessages : PopupWindowsManager
    {
        public override void ShowPopup(PopupWindowData popupWindow, Action<PopupResult>? callback = null) =>
            callback?.Invoke(PopupResult.Accept);
    }
}
