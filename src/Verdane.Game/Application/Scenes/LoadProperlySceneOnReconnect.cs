namespace Verdane.Game.Application;

/// <summary>Swaps two game scenes on request, and puts a player who strays into its trigger back on a spawn point.</summary>
public class LoadProperlySceneOnReconnect : Component
{
    [Wired] internal SpawnPoint spawnPoint;
    [Wired] internal LocalPlayerTriggerEvents triggerDelegate;
    internal SceneName sceneToLoadAfterReconnect;
    internal SceneName sceneToUnloadAfterReconnect;

    public virtual void RunActivity()
    {
        GameSceneManager.Instance.LoadGameScene(sceneToLoadAfterReconnect, SceneLoadMode.Additive);
        GameSceneManager.Instance.UnLoadGameScene(sceneToUnloadAfterReconnect);
    }

    protected override void OnCreate() => triggerDelegate.onTriggerEnter += PutBack;

    private void PutBack(Collider entering) => entering.GetInParents<PlayerController>()?.MoveToPosition(spawnPoint.GetNewSpawnPosition());
}
