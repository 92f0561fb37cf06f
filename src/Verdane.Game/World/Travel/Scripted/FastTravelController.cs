namespace Verdane.Game.World;

/// <summary>Moves the local player to a fixed spawn point at once, for scripts and developers.</summary>
public sealed class FastTravelController : SceneSingleton<FastTravelController>
{
    internal List<NamedSpawner> locations = [];

    public void MovePlayerToLocation(FastTravelLocations locationName)
    {
        if (locations.Find(entry => entry.LocationName == locationName)?.Spawner is not { } spawner
            || PlayerIdentity.LocalPlayerInstance is not { } player)
        {
            return;
        }

        spawner.Spawn(player.movementTransformRoot.Object);
        player.MoveToPosition(spawner.GetNewSpawnPosition());
    }

    public sealed record NamedSpawner(FastTravelLocations LocationName, Spawner? Spawner);
}
