namespace Verdane.Game.Application;

/// <summary>Loads the user's save on a worker thread, converts an old one, or starts a new account.</summary>
public sealed class LoadSaveStep : InitSequenceStep
{
    private UserSave? loadedSave;

    public override ErrorType ErrorType => ErrorType.InitSave;

    public override Task RunStep() => new(() => _ = LoadSaveWithName());

    public override void FinishUpOnMainThread()
    {
        var cloud = CloudDatabase.Instance;
        if (loadedSave is not null)
        {
            if (string.IsNullOrWhiteSpace(loadedSave.Nickname))
            {
                Log.Info("Set nickname from cloud");
                loadedSave.Nickname = cloud.UserName;
            }

            if (!Try(nameof(UserSaveManager.SetUserSave), () => UserSaveManager.SetUserSave(loadedSave)))
            {
                StepState = InitSequenceStepState.Failed;
                return;
            }

            // Whoever signed in before a backup was found has had another name until now.
            cloud.InvokeIfUsernameExists();
        }
        else if (string.IsNullOrWhiteSpace(cloud.UserId))
        {
            Log.Error("error could not create new save with out UserId");
            StepState = InitSequenceStepState.Failed;
            return;
        }
        else
        {
            Log.Info($"Create EmptySave for player: {cloud.UserId}; {cloud.UserName}");
            UserSaveManager.CreateNewAccount(cloud.UserId, cloud.UserName);
        }

        base.FinishUpOnMainThread();
    }

    private static async Task<UserSave?> LoadFrom(List<ISaveProvider> providers)
    {
        foreach (var provider in providers)
        {
            var (save, text) = await provider.Load();
            if (provider.LoadProblem is { } problem)
                await Warn(problem, PopupResult.Ok);
            if (save is null || (save.SerializationVersion != UserSave.CurrentSerializationVersion && string.IsNullOrEmpty(text)))
                continue;
            if (save.SerializationVersion != UserSave.CurrentSerializationVersion && !Convert(save, text!, providers))
                await Warn("Please backup file 'localSave_Backup.trs'", PopupResult.Accept);
            return save;
        }

        return null;
    }

    /// <summary>Tells the player of a problem. Start-up waits for the answer, since the menu would close the message.</summary>
    private static Task Warn(string problem, PopupResult answer) =>
        PopupWindowsManager.Instance.Ask(new MessageWindowData("Save Error", problem, answer));

    /// <summary>False if the save was not backed up, or only partly converted.</summary>
    private static bool Convert(UserSave save, string text, List<ISaveProvider> providers)
    {
        // Also for a newer build's save: this one drops what it does not know when it writes.
        var isSafe = Try(nameof(ISaveProvider.CreateBackup), () => providers.ForEach(provider => provider.CreateBackup()));
        if (save.SerializationVersion < UserSave.CurrentSerializationVersion)
        {
            isSafe &= Try(nameof(UserSave.ConvertSaveVersionToCurrent), () => save.ConvertSaveVersionToCurrent(text));

            // Also when that failed: what is played from here on is in today's form, and the next start must not convert it again.
            save.SerializationVersion = UserSave.CurrentSerializationVersion;
        }

        return isSafe;
    }

    private static bool Try(string name, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"{name} failed, Exception: {exception.Message}.");
            return false;
        }
    }

    private async Task LoadSaveWithName()
    {
        StepState = InitSequenceStepState.Running;
        Log.Info("PlayerSave: Loading...");
        try
        {
            loadedSave = await LoadFrom([.. GlobalSettings.applicationSettings.SaveProviders.OrderBy(provider => provider.Order)]);
            StepState = InitSequenceStepState.Successful;
        }
        catch (Exception exception)
        {
            // Going on would start a new account over a save that may only be unreadable for the moment.
            Log.Exception(exception, this);
            StepState = InitSequenceStepState.Failed;
        }
    }
}
