/*
 * Tests that progress survives power cuts, crashes, damaged files, failed writes and shutdown
 * signals. Each test keeps one Scenario and calls Play on it several times, so that a later game
 * starts from the data folder that the earlier one left behind. What the first game did is
 * therefore checked in the next one, after a real load. Flush marks the points at which a save has
 * to be on the disk before the test goes on.
 */
using System.Runtime.InteropServices;
using Verdane.Desktop;

namespace Verdane.Scenarios;

public class SaveScenarios
{
    private const int PowerCuts = 6;

    private static Location FuelStop => Stage.FindAll<DynamicLocation>(includeInactive: true).Single();

    private static LocalSaveProvider Files => GlobalSettings.applicationSettings.SaveProviders.OfType<LocalSaveProvider>().Single();

    [Fact]
    public async Task WritesThatAreCutShortLeaveTheLastSaveOrTheOneBefore()
    {
        using var scenario = new Scenario(new GameSetup { Build = null, HasRelay = false, RealTime = true });
        // The rounds share one data folder, so each one after the first checks what the crash
        // before it left.
        for (var round = 0; round < PowerCuts; round++)
            await scenario.Play(SaveUntilThePowerFails);
    }

    [Fact]
    public async Task ProgressOutlivesACrashAndADamagedFile()
    {
        using var scenario = new Scenario(new GameSetup { HasRelay = false });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            Assert.InRange(game.Character.WorldCycleTime, 7, 7.5f);
            game.Character.CurrencyBasic = 777;
            // Going near the fuel stop makes it accessible, and the next game must still know
            // that.
            await game.TeleportBeside(FuelStop.Transform.Position, distance: 6);
            await game.Until(() => FuelStop.IsAccessible, timeout: 2);
            await game.TeleportTo(Places.Camp.Arrival.Position);
            // Makes the save look like one from a newer build, of which the next game has to keep
            // a backup. The weapon with an unknown id must be reported when loading and not stop
            // it.
            UserSaveManager.CurrentUserSave.SerializationVersion++;
            var unknownWeapon = new ItemSaveData(int.MaxValue);
            game.Character.InventorySave.usableItems.Add(unknownWeapon);
            game.Character.EquipmentSlots[0].data = unknownWeapon.Pointer;
            var saves = UserSaveManager.CurrentUserSave.SaveIteration;
            // No save is asked for here, so the count can rise only if the game saves by itself
            // within about five minutes.
            await game.Until(() => UserSaveManager.CurrentUserSave.SaveIteration > saves, timeout: 301);
            (game.Character.WorldCycleTime, game.Character.PlayerPosition) = (-4792, new Vector3(0, -900, 0));
            // Saved twice, so that the time of -4792 and the place far below the ground are in the
            // backup too. The file itself is cut short below, and the next game must put these
            // values right after restoring the backup.
            UserSaveManager.Save();
            UserSaveManager.Save();
            Files.Flush();
            game.Crash();
        });

        var file = Path.Combine(scenario.DataFolder(), "localSave.trs");
        // Only the first 100 bytes are left, like a write that broke off. It needs the flush
        // before the crash, or the file might not be complete yet.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..100]);
        await scenario.Play(async game =>
        {
            game.ExpectError("Load file");
            game.ExpectError("restoring previous backup");
            game.ExpectError("doesn't exits in items collection");
            await game.UntilSaid("Save_Restored", timeout: 60);
            await game.CheckScreen("save-restored");
            await game.Click("OK");
            await game.PlaySolo();
            Assert.Equal(777, game.Character.CurrencyBasic);
            Assert.True(FuelStop.IsAccessible);
            Assert.InRange(game.Character.WorldCycleTime, 0, 24);
            Assert.InRange(game.Position.Y, -1, 100);
            Assert.True(DataIO.FileExists("localSave_Corrupted", ".trs"));
            Assert.True(DataIO.FileExists("localSave_Backup", ".trs"), "A newer build's save was not backed up.");
        });
    }

    [Fact]
    public async Task TheGameDoesNotQuitBeforeTheProgressIsOnTheDisk()
    {
        using var scenario = new Scenario(new GameSetup { HasRelay = false });
        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            game.ExpectError("Save file");
            game.Character.CurrencyBasic = 777;

            // A save of the start that fails would have its own message, before the question.
            await game.Seconds(1);
            Files.Flush();
            // A folder that has the name of the new save file stands in the way of writing it. It
            // comes after the flush, so that the first save to fail is the one for quitting.
            var obstacle = Directory.CreateDirectory(DataIO.GetPath("localSave_New", ".trs"));
            App.RequestQuit();
            await game.UntilSaid("Save_QuitQuestion", timeout: 60);
            await game.CheckScreen("save-failed");
            await game.Click("Cancel");
            await game.Seconds(1);
            Assert.False(App.IsQuitting);
            // The same failure outside of quitting has a message of its own and asks no question.
            UserSaveManager.Save();
            await game.UntilSaid("Save_WriteFailed");
            await game.Click("OK");

            // With the way free again, the quit that was called off must go through without
            // another question.
            obstacle.Delete();
            App.RequestQuit();
            await game.Until(() => App.IsQuitting);
        });

        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            Assert.Equal(777, game.Character.CurrencyBasic);
        });
    }

    /// <summary>In a headset, with a find in hand and a bandage still at work. A system that shuts down sends two signals in a row.</summary>
    [Fact]
    public async Task ASystemThatShutsDownCostsNeitherAFindNorWhatABandageHeals()
    {
        using var scenario = new Scenario(new GameSetup { Build = BuildKind.Vr, HasRelay = false });
        await scenario.Play(async game =>
        {
            await game.PlayInPeace();
            await game.Seconds(1);
            var eyes = Camera.Main!.Transform;
            // Held in the hand and not put away, so it would be lost if only the inventory were
            // saved.
            await game.LeftHand.Take(HandScenarios.Place(
                GameItems.GreenHerb, eyes.Position + eyes.Forward.Flat.Normalized * 0.6f + Vector3.Down * 0.5f));
            // Starts from 1, so that the 30 to 60 found in the next game can only come from the
            // bandage, whose healing has hardly begun when the signals arrive.
            game.Player.Health.ChangeHealth(1);
            PlayerStatRestorer.Apply(GameItems.Bandage, game.Player.Object);
            foreach (var kind in (PosixSignal[])[PosixSignal.SIGTERM, PosixSignal.SIGHUP])
            {
                var signal = new PosixSignalContext(kind);
                GameLoop.QuitInGoodOrder(signal);
                // Cancel keeps the system's default from ending the process at once, which would
                // leave no time to save. The second signal must be held back like the first.
                Assert.True(signal.Cancel);
            }

            await game.Until(() => App.IsQuitting);
        });

        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            Assert.Equal(1, game.Owned(GameItems.GreenHerb));
            Assert.InRange(game.Character.PlayerCurrentHp, 30, 60);
        });
    }

    /// <summary>
    /// Writes saves without a pause until a crash from another thread ends the game, so the loop
    /// has no exit. A receipt beside the save tells the next round which iteration was surely on
    /// the disk.
    /// </summary>
    private static async Task SaveUntilThePowerFails(PlayedGame game)
    {
        game.ExpectError("restoring previous backup");
        // No build is started in this scenario, so the settings have to be set by hand before
        // saves are loaded.
        GlobalSettings.applicationSettings = FrontEnd.Of(BuildKind.Pc).Settings;
        var files = new LocalSaveProvider();
        var receipt = Path.Combine(App.DataFolder, "written");
        var save = (await files.Load()).save ?? new UserSave("user");
        if (File.Exists(receipt))
            Assert.InRange(save.SaveIteration - int.Parse(File.ReadAllText(receipt)), 0, 1);

        for (var written = 0; ; written++)
        {
            save.SaveIteration++;
            _ = files.Save(save);
            files.Flush();
            AtomicFile.Write(receipt, System.Text.Encoding.UTF8.GetBytes($"{save.SaveIteration}"));
            // Four saves are finished by now. The crash comes 5 to 59 milliseconds later on a pool
            // thread, since this loop never gives its own thread back, and so hits some random
            // point of a write.
            if (written == 3)
                _ = Task.Delay(Random.Shared.Next(5, 60)).ContinueWith(_ => game.Crash(), TaskScheduler.Default);
        }
    }
}
