/*
 * RunActivity picks one of two ways to the target scene, then asks for the other game scenes to be
 * unloaded. Behind the fade, the load waits for an unload event; at once, the old active scene
 * goes only after the new one is activated. The handlers on the manager's events remove themselves
 * when they fire, and OnDestroy removes those still waiting.
 */
namespace Verdane.Game.Application;

/// <summary>Changes to another game scene, by default behind a fade and after the others have gone.</summary>
public class LoadGameSceneActivity : Component
{
    internal SceneName sceneToLoad;
    internal bool asActiveScene = true;
    internal bool removeRemainingScenes = true;
    internal bool waitForUnloadRemainingScenes = true;

    private static GameSceneManager Scenes => GameSceneManager.Instance;

    public virtual void RunActivity()
    {
        if (GameSceneManager.ActiveScene != sceneToLoad)
        {
            if (removeRemainingScenes && waitForUnloadRemainingScenes)
                ChangeBehindFade();
            else
                ChangeAtOnce();
        }

        // Must follow the change, which subscribes to the events that this sets off. It also runs
        // when the target is already active.
        if (removeRemainingScenes)
            RemoveRemainingScenes();
    }

    protected override void OnDestroy()
    {
        GameSceneManager.Current?.OnLoadedGameScene -= FadeIn;
        GameSceneManager.Current?.OnUnloadedGameScene -= LoadAfterUnload;
        GameSceneManager.Current?.OnActiveGameSceneChange -= RemoveAfterActivation;
    }

    private void ChangeAtOnce()
    {
        LoadScene();
        // While the target is loading, the old scene is still active and is skipped by the removal
        // in RunActivity, so a second round follows its activation.
        if (removeRemainingScenes && asActiveScene && GameSceneManager.ActiveScene != sceneToLoad)
            Scenes.OnActiveGameSceneChange += RemoveAfterActivation;
    }

    private void ChangeBehindFade()
    {
        // Makes the manager's own scene active, so that the old one no longer counts as active and
        // can be unloaded.
        Stage.ActiveScene = Scenes.Object.Scene!;
        ScreenEffectsController.Current?.fadeEffect.FadeOut(0);
        Scenes.OnLoadedGameScene += FadeIn;
        // A scene already there raises no load event, so the fade is ended by hand.
        if (Scenes.IsSceneLoaded(sceneToLoad))
        {
            LoadScene();
            FadeIn(sceneToLoad);
        }
        else if (RemainingScenes().Count == 0)
        {
            // With nothing to unload, no unload event would ever start the load.
            LoadScene();
        }
        else
        {
            Scenes.OnUnloadedGameScene += LoadAfterUnload;
        }
    }

    private void LoadScene()
    {
        Scenes.LoadGameScene(sceneToLoad, SceneLoadMode.Additive);
        if (asActiveScene)
            Scenes.ChangeActiveScene(sceneToLoad, true);
    }

    /// <summary>The active scene would refuse to go, and the map scene carries the session.</summary>
    private List<SceneName> RemainingScenes() =>
        [.. Scenes.GetLoadedScenes().Skip(1).Where(scene => scene != sceneToLoad && scene != GameSceneManager.ActiveScene)];

    private void RemoveRemainingScenes() => RemainingScenes().ForEach(Scenes.UnLoadGameScene);

    private void RemoveAfterActivation(SceneName scene)
    {
        Scenes.OnActiveGameSceneChange -= RemoveAfterActivation;
        RemoveRemainingScenes();
    }

    private void LoadAfterUnload(SceneName scene)
    {
        // Only the first unload event starts the load; later ones must not repeat it.
        Scenes.OnUnloadedGameScene -= LoadAfterUnload;
        LoadScene();
    }

    private void FadeIn(SceneName scene)
    {
        Scenes.OnLoadedGameScene -= FadeIn;
        ScreenEffectsController.Current?.fadeEffect.FadeIn(0);
    }
}
