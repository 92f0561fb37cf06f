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

    /// <summary>Takes the save's text now, and leaves the waiting for the disk to another thread.</summary>
    public void Save(UserSave data)
    {
        var text = SaveJson.Write(data);
        var previous = writer;

        // Not a background thread: the process does not end before it has.
        writer = new Thread(() =>
        {
            previous?.Join();
            if (!TryWrite(text))
                PopupWindowsManager.Current?.ShowPopupAsync(new MessageWindowData("Save Error", "Save_WriteFailed", PopupResult.Ok), null);
        })
        { Name = "Save writer", IsBackground = false };
        writer.Start();

        if (App.IsQuitting)
            Flush();
    }

    /// <summary>Returns when every save made so far is on the disk.</summary>
    public void Flush() => writer?.Join();

    public Task<(UserSave? save, string? rawText)> Load()
    {
        Flush();
        var current = Read(FileName);
        isCurrentFileDamaged = current.save is null && Exists(FileName);
        loadedFileName = FileName;

        var isFirstStart = !Exists(FileName) && !Exists(ExplicitBackupName) && !AutoBackupNames.Any(Exists);
        if (current.save is not null || isFirstStart)
            return Task.FromResult(current);

        Log.Error("failed to load current save, restoring previous backup");
        return Task.FromResult(RestorePreviousSave());
    }

    /// <summary>Gives the newest backup that can be read.</summary>
    public (UserSave? save, string? rawText) RestorePreviousSave()
    {
        var newestFirst = AutoBackupNames.Where(Exists).OrderByDescending(name => DataIO.GetLastWriteTime(name, Format));
        foreach (var name in newestFirst.Append(ExplicitBackupName))
        {
            if (Read(name) is not { save: not null } backup)
                continue;

            var index = Array.IndexOf(AutoBackupNames, name);
            Log.Warning(index < 0 ? "Restored backup save" : $"Restored save with index {index}");
            overrideFileIndex = (index + 1) % AutoBackupNames.Length;
            loadedFileName = name;
            return backup;
        }

        overrideFileIndex = 1;
        Log.Error("unable to restore save");
        return (null, null);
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
                DataIO.MoveFile(
                    FileName, isCurrentFileDamaged ? FileName + CryptoDataIO.CorruptedSuffix : AutoBackupNames[overrideFileIndex], Format);
            if (loadedFileName == FileName && !isCurrentFileDamaged)
                overrideFileIndex = (overrideFileIndex + 1) % AutoBackupNames.Length;
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Error($"write backup failed, Exception: {exception.Message}.");
        }
    }
}
