/*
 * Listens to the game scene manager from start to destruction and passes on only the events of the
 * specified scene. With runOnStart it also reports the state found at the start.
 */
namespace Verdane.Game.Application;

/// <summary>Turns the coming and going of one game scene into events for content.</summary>
public sealed class GameSceneLoadedEvent : Component
{
    public readonly WiredEvent OnLoaded = new();
    public readonly WiredEvent OnUnloaded = new();

    internal SceneName specifiedScene;
    internal bool runOnStart;

    protected override void OnStart()
    {
        var scenes = GameSceneManager.Instance;
        scenes.OnLoadedGameScene += OnSceneLoaded;
        scenes.OnUnloadedGameScene += OnSceneUnloaded;
        // A scene that is still loading is not listed yet, so it counts as unloaded here, and
        // OnLoaded follows once it is there.
        if (runOnStart)
            (scenes.GetLoadedScenes().Contains(specifiedScene) ? OnLoaded : OnUnloaded).Raise();
    }

    protected override void OnDestroy()
    {
        // The manager may be gone before this object, hence the null check.
        GameSceneManager.Current?.OnLoadedGameScene -= OnSceneLoaded;
        GameSceneManager.Current?.OnUnloadedGameScene -= OnSceneUnloaded;
    }

    private void OnSceneLoaded(SceneName scene)
    {
        if (scene == specifiedScene)
            OnLoaded.Raise();
    }

    private void OnSceneUnloaded(SceneName scene)
    {
        if (scene == specifiedScene)
            OnUnloaded.Raise();
    }
}
