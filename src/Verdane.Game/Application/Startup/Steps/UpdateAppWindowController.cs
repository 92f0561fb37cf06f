using System.Text.RegularExpressions;

namespace Verdane.Game.Application;

/// <summary>Stops start-up when this version is older than the oldest that the operators allow.</summary>
public sealed class UpdateAppWindowController : InitSequenceStep
{
    private const string VersionNumberPattern = "[^.0-9]";

    [Wired] internal SceneObject updateWindow;

    public override ErrorType ErrorType => ErrorType.InitNetwork;

    /// <summary>A minimum that is missing or unreadable locks nobody out.</summary>
    public static bool IsOlder(string version, string minimum) =>
        Version.TryParse(Regex.Replace(version, VersionNumberPattern, ""), out var own)
        && Version.TryParse(Regex.Replace(minimum, VersionNumberPattern, ""), out var oldest)
        && own < oldest;

    public void OnUpdateButtonClick() => App.OpenLink(GlobalSettings.applicationSettings.StorePage);

    protected override void OnCreate() => updateWindow.SetActive(false);

    protected override void Run()
    {
        var isTooOld = IsOlder(App.Version, RemoteConfigController.Instance.GetAppVersion());
        StepState = isTooOld ? InitSequenceStepState.Failed : InitSequenceStepState.Successful;
        updateWindow.SetActive(isTooOld);
    }
}
