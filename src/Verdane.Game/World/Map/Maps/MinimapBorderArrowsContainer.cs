/*
 * OnStart fills the queue with amount arrows, and GetFromPool builds another when it is empty, so
 * amount is no upper limit. Arrows are handed out inactive, and whoever takes one must activate
 * it.
 */
namespace Verdane.Game.World;

/// <summary>The mini-map's pool of edge arrows.</summary>
public sealed class MinimapBorderArrowsContainer : Component
{
    [Wired] internal Template arrowPrefab;
    [Wired] internal Transform poolParent;
    internal int amount = 8;

    private readonly Queue<MapBorderArrow> arrowsPool = new();

    public MapBorderArrow GetFromPool() => arrowsPool.TryDequeue(out var arrow) ? arrow : MakeArrow();

    public void ReturnToPool(MapBorderArrow arrow)
    {
        // Keeps the queue's rule that waiting arrows are inactive.
        arrow.Object.SetActive(false);
        arrowsPool.Enqueue(arrow);
    }

    protected override void OnStart() => InitPool();

    private void InitPool()
    {
        for (var made = 0; made < amount; made++)
            arrowsPool.Enqueue(MakeArrow());
    }

    private MapBorderArrow MakeArrow() => arrowPrefab.Instantiate(poolParent.Object).Inactive().Require<MapBorderArrow>();
}
