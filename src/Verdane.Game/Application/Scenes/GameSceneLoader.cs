namespace Verdane.Game.Application;

/// <summary>Loads a map's game scene when the map starts, and makes it the active scene.</summary>
public abstract class GameSceneLoader : Component
{
    protected abstract SceneName SceneToLoad { get; }

    protected override void OnStart()
    {
        var scenes = GameSceneManager.Instance;
        scenes.OnLoadedGameScene += OnSceneLoadedFinish;
        scenes.LoadGameScene(SceneToLoad, SceneLoadMode.Additive);
        scenes.ChangeActiveScene(SceneToLoad, true);
    }

    protected abstract void OnLoadedFinish();

    private void OnSceneLoadedFinish(SceneName scene)
    {
        GameSceneManager.Instance.OnLoadedGameScene -= OnSceneLoadedFinish;
        OnLoadedFinish();
    }
}
