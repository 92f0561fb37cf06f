namespace Verdane.Game.Spawning;

/// <summary>Anything that can create or place the player, or another object.</summary>
public abstract class Spawner : Component
{
    public abstract void Spawn();

    /// <summary>Moves an object that already exists.</summary>
    public abstract void Spawn(SceneObject obj);

    public abstract Vector3 GetNewSpawnPosition();

    /// <summary>Null instead of a second local player: the map and a finished join may both ask for one.</summary>
    protected static SceneObject? SpawnOnNetwork(Template template, Vector3 position, Quaternion rotation)
    {
        if (PlayerSpawnController.IsPlayerSpawned && template.Prototype.Get<PlayerController>() is not null)
            return null;

        // The connection can be lost while the map is still loading.
        return RelayNetworkConnection.Runner is { IsRunning: true } runner
            ? runner.Spawn(template, position, rotation, InitNetworkState).Object
            : null;
    }

    private static void InitNetworkState(NetObject copy) =>
        copy.Object.GetAllInChildren<INetworkStateInit>(includeInactive: true).ForEach(part => part.InitNetworkState());
}
