/*
 * Records where the local player stands when RunActivity is called, then waits for the target
 * scene's load event to move the player back there. If the scene is already loaded, or there is no
 * local player, nothing is moved.
 */
namespace Verdane.Game.Player;

/// <summary>Puts the local player back where it stood once a further scene has loaded around it.</summary>
public sealed class HoldLocalPlayerPositionOnSceneLoad : Component
{
    internal SceneName targetScene;

    private Vector3 spawnPosition;

    public void RunActivity()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        spawnPosition = player.MovementTransformRoot.Position;
        // Drops an earlier subscription, so that calling twice still moves the player once.
        StopWaiting();
        if (!GameSceneManager.Instance.IsSceneLoaded(targetScene))
            GameSceneManager.Instance.OnLoadedGameScene += OnSceneLoaded;
    }

    protected override void OnDestroy() => StopWaiting();

    private void OnSceneLoaded(SceneName scene)
    {
        if (scene != targetScene)
            return;
        StopWaiting();
        PlayerIdentity.LocalPlayerInstance?.MoveToPosition(spawnPosition);
    }

    private void StopWaiting() => GameSceneManager.Current?.OnLoadedGameScene -= OnSceneLoaded;
}
