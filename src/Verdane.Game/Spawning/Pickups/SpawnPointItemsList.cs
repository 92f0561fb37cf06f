namespace Verdane.Game.Spawning;

/// <summary>The items that may turn up at a point.</summary>
public sealed class SpawnPointItemsList : DataAsset
{
    internal List<ItemToSpawn> items = [];

    public ItemToSpawn GetItem() => Rng.Pick(items);
}
