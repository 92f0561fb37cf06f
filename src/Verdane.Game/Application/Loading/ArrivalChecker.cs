namespace Verdane.Game.Application;

/// <summary>Offers the way out of a room whose map still hides behind its loading screen long after it has loaded.</summary>
public sealed class ArrivalChecker : Component
{
    internal string errorTextKey = "";

    /// <summary>Far longer than the film that a new survivor is shown meanwhile.</summary>
    internal float patience = 60;

    protected override void OnStart() => StartRoutine(Check());

    private IEnumerator<Wait> Check()
    {
        yield return Wait.Seconds(patience);
        if (LoadingScreenController.IsLoadingScreenEnabled)
        {
            PopupWindowsManager.Instance.ShowPopup(
                new MessageWindowData(null, errorTextKey, PopupResult.Ok), static _ => LobbyManager.Instance.LeaveSession());
        }
    }
}
