namespace Verdane.Development;

/// <summary>Ends the loading state of a map that was opened directly.</summary>
public sealed class DevSceneGameStarter : Component
{
    private const float Delay = 0.25f;

    protected override void OnStart() => StartRoutine(EndLoading());

    private static IEnumerator<Wait> EndLoading()
    {
        yield return Wait.Seconds(Delay);
        PopupWindowsManager.Instance.HidePopup(PopupType.Loading);
    }
}
