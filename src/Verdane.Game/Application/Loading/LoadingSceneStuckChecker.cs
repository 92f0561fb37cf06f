namespace Verdane.Game.Application;

/// <summary>Offers the way back to the menu when a game that began to load has not replaced the lobby in time.</summary>
public sealed class LoadingSceneStuckChecker : Component
{
    internal string ErrorTextKey = "";
    internal float timeToStuckError = 15;

    public void StartCheck()
    {
        StopRoutines();
        StartRoutine(WaitForStuckError());
    }

    private IEnumerator<Wait> WaitForStuckError()
    {
        // A map that is being generated is slow, not stuck; and a refused join has already taken the loading screen down.
        do
        {
            yield return Wait.RealSeconds(timeToStuckError);
        }
        while (Stage.Scenes.Length > 1);

        if (!LoadingScreenController.IsLoadingScreenEnabled)
            yield break;
        PopupWindowsManager.Instance.ShowPopup(
            new MessageWindowData(null, ErrorTextKey, PopupResult.Ok),
            _ => Stage.Load(SceneNamesConverter.GetSceneName(SceneName.MainMenu)));
    }
}
