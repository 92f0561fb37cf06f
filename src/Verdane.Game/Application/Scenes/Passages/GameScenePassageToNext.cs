/*
 * Activates the next scene once the player walks out on its side. LoadNextScene has to be called
 * before that, since the manager only logs an error when asked to activate a scene that is not
 * added.
 */
namespace Verdane.Game.Application;

/// <summary>A one-way doorway into the next game scene.</summary>
public sealed class GameScenePassageToNext : Component
{
    [Wired] internal TriggerEvents activationTrigger;
    internal SceneName sceneToLoad;
    internal Vector3 directionToNextScene = Vector3.UnitZ;

    public void LoadNextScene() => GameSceneManager.Instance.LoadGameScene(sceneToLoad, SceneLoadMode.Additive);

    public void UnloadThisScene() =>
        CallAfter(0, () => GameScenePassageBetween.UnloadUnlessActive(SceneNamesConverter.GetSceneName(Object.Scene!.Name)));

    protected override void OnStart() => activationTrigger.onTriggerExit += OnDoorwayLeft;

    private void OnDoorwayLeft(Collider leaving)
    {
        // With direction (0, 0, 1), leaving 2 ahead gives 2 and activates; 2 behind gives -2, and
        // exactly 0 does nothing either.
        if (GameScenePassageBetween.HasWalkedOut(activationTrigger, leaving)
            && Vector3.Dot(leaving.Transform.Position - activationTrigger.Transform.Position, directionToNextScene) > 0)
        {
            GameSceneManager.Instance.ChangeActiveScene(sceneToLoad, true);
        }
    }
}
