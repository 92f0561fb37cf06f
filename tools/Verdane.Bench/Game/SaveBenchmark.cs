/*
 * Times the preparing and handing over of a save whose slots are all filled by Veteran, and then
 * reports the size of the file. Settings, balance data and the two controllers are put in place
 * before the first save object is made. Flush stays outside the timed work, so its cost doesn't
 * count towards save_ms.
 */
namespace Verdane.Bench;

/// <summary>The main thread's share of writing a late-game save: three survivors, each with a full bag, stash and quest log.</summary>
internal sealed class SaveBenchmark : IBenchmark
{
    private const int ItemsPerList = 80;
    private const int Quests = 60;

    public string Name => "save";

    public void Run()
    {
        using var host = Measure.NewHost();
        GlobalSettings.applicationSettings = FrontEnd.Of(BuildKind.Pc).Settings;
        GlobalSettings.balancePredefinedData = GameBalance.Data;
        new SceneObject("Project").Add(new ProjectPredefinedValuesController { projectSettingsData = GameBalance.Project });
        new SceneObject("Config").Add(new ServiceRemoteConfigController { shippedValues = GameBalance.RemoteValues });
        var save = new UserSave("bench");
        for (var slot = 0; slot < save.SaveSlots.Length; slot++)
            save.SaveSlots[slot] = Veteran();

        var files = new LocalSaveProvider();
        Measure.WarmUp(() =>
        {
            Write();
            files.Flush();
        });
        // An odd number of runs has a true middle: index 25 of the 51 sorted times.
        Measure.Report("save_ms", Measure.MedianMs(Write, runs: 51));
        // The last save has to be flushed before the length of its file is read.
        files.Flush();
        Measure.Report("save_kb", new FileInfo(DataIO.GetPath(LocalSaveProvider.FileName, LocalSaveProvider.Format)).Length / 1024.0);

        void Write()
        {
            save.PrepareForSerialization();
            files.Save(save);
        }
    }

    private static PlayerSaveSlot Veteran()
    {
        var slot = new PlayerSaveSlot("Veteran", shouldInitCharacter: true);
        var character = slot.PlayerCharacters[0];
        character.CompletedQuests.AddRange(Enumerable.Range(1, Quests));
        // Each of the three lists gets the ids 1 to 80, so a slot gains 240 items.
        foreach (var list in new[] { character.InventorySave, character.PlayerStash, slot.PlayerPersistentStorage })
            list.usableItems.AddRange(Enumerable.Range(1, ItemsPerList).Select(id => new ItemSaveData(id)));
        return slot;
    }
}
