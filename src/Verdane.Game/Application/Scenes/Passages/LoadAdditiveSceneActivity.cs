/*
 * Loads straight through the stage, so the manager neither lists the scene nor raises its load
 * event. A repeated call does nothing while the scene is loaded or loading.
 */
namespace Verdane.Game.Application;

/// <summary>Loads a scene on top without telling <see cref="GameSceneManager"/>.</summary>
public class LoadAdditiveSceneActivity : Component
{
    internal bool runOnStart;
    internal SceneName sceneToLoad;

    public virtual void RunActivity()
    {
        if (!GameSceneManager.IsSceneAdded(sceneToLoad))
            Stage.Load(SceneNamesConverter.GetSceneName(sceneToLoad), SceneLoadMode.Additive);
    }

    protected override void OnStart()
    {
        if (runOnStart)
            RunActivity();
    }
}
