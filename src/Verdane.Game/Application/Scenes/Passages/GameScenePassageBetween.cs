namespace Verdane.Game.Application;

/// <summary>Streams neighbouring game scenes in and out, and activates the one on whose side the player leaves a doorway.</summary>
public sealed class GameScenePassageBetween : Component
{
    internal List<PassagewayData> passageways = [];

    protected override void OnStart()
    {
        foreach (var way in passageways)
        {
            way.LoadTrigger.onTriggerEnter += _ => GameSceneManager.Instance.LoadGameScene(way.SceneToLoad, SceneLoadMode.Additive);
            way.LoadTrigger.onTriggerExit += _ => CallAfter(0, () => UnloadUnlessActive(way.SceneToLoad));
            way.ActivationTrigger.onTriggerExit += leaving => OnDoorwayLeft(way, leaving);
        }
    }

    /// <summary>
    /// Call it once all triggers have been told who has left them. Whoever travels leaves them all at once, and one of the others may be what
    /// activates another scene.
    /// </summary>
    internal static void UnloadUnlessActive(SceneName scene)
    {
        if (scene != GameSceneManager.ActiveScene)
            GameSceneManager.Instance.UnLoadGameScene(scene);
    }

    private void OnDoorwayLeft(PassagewayData way, Collider leaving)
    {
        var hasCrossed = Vector3.Dot(leaving.Transform.Position - way.ActivationTrigger.Transform.Position, way.DirectionToScene) >= 0;
        GameSceneManager.Instance.ChangeActiveScene(
            hasCrossed ? way.SceneToLoad : SceneNamesConverter.GetSceneName(Object.Scene!.Name),
            hasCrossed);
    }
}
