namespace Verdane.Game.Application;

/// <summary>Streams neighbouring game scenes in and out, and activates the one on whose side the player leaves a doorway.</summary>
public sealed class GameScenePassageBetween : Component
{
    /// <summary>Farther than any step takes somebody out of a doorway, or any teleport in a headset.</summary>
    private const float LongestStep = 12;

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

    /// <summary>Whoever travels from a doorway, or comes back to life elsewhere, has not gone through it, on whichever side that is.</summary>
    internal static bool HasWalkedOut(TriggerEvents doorway, Collider leaving) =>
        Vector3.Distance(leaving.Transform.Position, doorway.Transform.Position) < LongestStep;

    private void OnDoorwayLeft(PassagewayData way, Collider leaving)
    {
        var hasCrossed = HasWalkedOut(way.ActivationTrigger, leaving)
            && Vector3.Dot(leaving.Transform.Position - way.ActivationTrigger.Transform.Position, way.DirectionToScene) >= 0;
        GameSceneManager.Instance.ChangeActiveScene(
            hasCrossed ? way.SceneToLoad : SceneNamesConverter.GetSceneName(Object.Scene!.Name),
            hasCrossed);
    }
}
