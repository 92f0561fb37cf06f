namespace Verdane.Game.Application;

/// <summary>Loads the game scene made for the graphic platform, and takes the loading popup down once the player is there too.</summary>
public sealed class PlatformDependentGameSceneLoader : GameSceneLoader, IGraphicPlatformChanger
{
    internal List<EnumToData<GraphicPlatform, SceneName>> gameSceneForPlatform = [];
    internal GraphicPlatform currentPlatform = GraphicPlatform.Android;

    protected override SceneName SceneToLoad => gameSceneForPlatform.First(row => row.Platform == currentPlatform).Data;

    public void ChangeGraphicPlatform(GraphicPlatform platform) => currentPlatform = platform;

    protected override void OnLoadedFinish() => StartRoutine(HideLoadingPopup());

    private static IEnumerator<Wait> HideLoadingPopup()
    {
        yield return Wait.Until(() => PlayerIdentity.LocalPlayerInstance.Exists());
        PopupWindowsManager.Instance.HidePopup(PopupType.Loading);
    }
}
