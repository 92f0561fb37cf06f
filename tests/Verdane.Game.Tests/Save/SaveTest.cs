namespace Verdane.Game.Tests.Saves;

/// <summary>A new account with the shipped settings, whose files go to the test's own folder.</summary>
public abstract class SaveTest : EngineTest
{
    protected SaveTest()
    {
        GlobalSettings.applicationSettings = FrontEnd.Of(BuildKind.Pc).Settings;
        GlobalSettings.balancePredefinedData = GameBalance.Data;
        new SceneObject("Project").Add(new ProjectPredefinedValuesController { projectSettingsData = GameBalance.Project });
        new SceneObject("Config").Add(new ServiceRemoteConfigController { shippedValues = GameBalance.RemoteValues });
        UserSaveManager.CreateNewAccount("user", "Robin");
    }

    protected static UserSave Account => UserSaveManager.CurrentUserSave;

    protected static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    /// <summary>A save is written on another thread, which must be done before the folder goes.</summary>
    public override void Dispose()
    {
        foreach (var files in GlobalSettings.applicationSettings.SaveProviders.OfType<LocalSaveProvider>())
            files.Flush();
        base.Dispose();
    }
}
