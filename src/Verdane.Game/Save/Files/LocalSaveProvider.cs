using System.Text.Json;

namespace Verdane.Game.Save;

/// <summary>Keeps the save in the data folder, with the two saves before it as backups.</summary>
public sealed class LocalSaveProvider : ISaveProvider
{
    public const string FileName = "localSave";
    public const string Format = ".trs";

    private const string DraftName = FileName + "_New";
    private const string ExplicitBackupName = FileName + "_Backup";

    private static readonly string[] AutoBackupNames = [FileName + "_Auto0", FileName + "_Auto1"];

    private Thread? writer;
    private int overrideFileIndex;
    private string loadedFileName = FileName;
    private bool isCurrentFileDamaged;

    public int Order => 3;

    public string? LoadProblem { get; private set; }

    /// <summary>Takes the save's text now, and leaves the waiting for the disk to another thread.</summary>
    public Task<bool> Save(UserSave data)
    {
        var text = SaveJson.Write(data);
        var previous = writer;
        var result = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);

        // Not a background thread: the process does not end before it has.
        writer = new Thread(() =>
        {
            previous?.Join();
            result.SetResult(TryWrite(text));

            // A phone ends the game without a word, so what else is remembered goes along.
            Preferences.Flush();
        })
        { Name = "Save writer", IsBackground = false };
        writer.Start();

        if (App.IsQuitting)
            Flush();

        return result.Task;
    }

    /// <summary>Returns when every save made so far is on the disk.</summary>
    public void Flush() => writer?.Join();

    public Task<(UserSave? save, string? rawText)> Load()
    {
        Flush();
        FinishInterruptedWrite();
        var current = Read(FileName);
        isCurrentFileDamaged = current.save is null && Exists(FileName);
        loadedFileName = FileName;
        LoadProblem = null;

        var isFirstStart = !Exists(FileName) && !Exists(ExplicitBackupName) && !AutoBackupNames.Any(Exists);
        if (current.save is not null || isFirstStart)
            return Task.FromResult(current);

        Log.Error("failed to load current save, restoring previous backup");
        var restored = RestorePreviousSave();
        LoadProblem = restored.save is null ? "Save_Lost" : "Save_Restored";
        return Task.FromResult(restored);
    }

    /// <summary>Gives the newest backup that can be read. Saves are counted, because a clock can be set back.</summary>
    public (UserSave? save, string? rawText) RestorePreviousSave()
    {
        var (name, backup) = AutoBackupNames.Append(ExplicitBackupName)
            .Select(name => (name, Read(name)))
            .MaxBy(candidate => candidate.Item2.save?.SaveIteration ?? -1);
        if (backup.save is null)
        {
            overrideFileIndex = 1;
            Log.Error("unable to restore save");
            return backup;
        }

        var index = Array.IndexOf(AutoBackupNames, name);
        Log.Warning(index < 0 ? "Restored backup save" : $"Restored save with index {index}");
        overrideFileIndex = (index + 1) % AutoBackupNames.Length;
        loadedFileName = name;
        return backup;
    }

    public void CreateBackup()
    {
        Flush();

        // A backup of the same version was made before a conversion that failed, so it is the only untouched copy.
        if (Read(ExplicitBackupName).save is { } backup && backup.SerializationVersion == Read(loadedFileName).save?.SerializationVersion)
            return;

        DataIO.CopyFile(loadedFileName, ExplicitBackupName, Format);
    }

    private static bool Exists(string name) => DataIO.FileExists(name, Format);

    private static (UserSave? save, string? rawText) Read(string name)
    {
        if (!Exists(name))
            return (null, null);

        try
        {
            if (CryptoDataIO.LoadLocalFile(name, Format) is { } text)
                return (SaveJson.Read<UserSave>(text), text);
        }
        catch (JsonException exception)
        {
            Log.Error($"Load file {name}{Format} Exception: {exception.Message}.");
        }

        CryptoDataIO.BackupCorruptedFile(name, Format);
        return (null, null);
    }

    /// <summary>If the game ended after setting the old file aside, the new one still has its draft's name.</summary>
    private static void FinishInterruptedWrite()
    {
        if (!Exists(FileName) && Read(DraftName).save is not null)
            DataIO.MoveFile(DraftName, FileName, Format);
    }

    /// <summary>No existing file is touched before the new one is whole on the disk, and from there on files are only renamed.</summary>
    private bool TryWrite(string text)
    {
        if (!CryptoDataIO.SaveLocalFile(text, DraftName, Format))
            return false;

        SetCurrentFileAside();
        try
        {
            DataIO.MoveFile(DraftName, FileName, Format);
            isCurrentFileDamaged = false;
            loadedFileName = FileName;
            return true;
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Error($"Save file {FileName}{Format} Exception: {exception.Message}.");
            return false;
        }
    }

    private void SetCurrentFileAside()
    {
        Log.Info("backup Save...");
        try
        {
            if (Exists(FileName))
            {
                DataIO.MoveFile(
                    FileName, isCurrentFileDamaged ? FileName + CryptoDataIO.CorruptedSuffix : AutoBackupNames[overrideFileIndex], Format);
            }

            if (loadedFileName == FileName && !isCurrentFileDamaged)
                overrideFileIndex = (overrideFileIndex + 1) % AutoBackupNames.Length;
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Error($"write backup failed, Exception: {exception.Message}.");
        }
    }
}
