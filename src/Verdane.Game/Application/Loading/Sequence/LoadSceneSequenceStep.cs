namespace Verdane.Game.Application;

/// <summary>Completes when the first game scene has loaded.</summary>
public sealed class LoadSceneSequenceStep : MapInitializationStep
{
    public override void Initialize() => GameSceneManager.Instance.OnLoadedGameScene += OnSceneLoaded;

    private void OnSceneLoaded(SceneName scene)
    {
        GameSceneManager.Instance.OnLoadedGameScene -= OnSceneLoaded;
        Complete();
    }
}
