/*
 * Decides whether a source may mark a surface, and hands out marks from a ring that Init fills
 * once. Serves matches source and surface, CanDisplayDecal asks the conditions about the struck
 * collider, and GetNextDecal gives the mark; none of them calls another, so the caller combines
 * them.
 */
namespace Verdane.Game.Combat;

/// <summary>Which marks some sources leave on some surfaces. It owns a fixed number of them and reuses the oldest.</summary>
public sealed class SurfaceDecalDisplayController
{
    internal List<DecalSourceType> sourceTypes = [];
    internal bool isWorkingOnAllSurfaces;
    internal List<GameTags> surfaceTypes = [];
    internal List<Template> decalPrefabs = [];
    internal List<DecalDisplayCondition> displayConditions = [];
    internal int totalDecalsNumber;

    private readonly Queue<Decal> decalsPool = [];

    public bool IsWorkingOnAllSurfaces => isWorkingOnAllSurfaces;

    public IReadOnlyList<GameTags> SurfaceTypes => surfaceTypes;

    public IReadOnlyList<DecalSourceType> SourceTypes => sourceTypes;

    public void Init(Transform parentTransform)
    {
        // Prefabs take turns: three prefabs and seven marks give three of the first and two of
        // each other. The list may be empty only if totalDecalsNumber is zero.
        for (var i = 0; i < totalDecalsNumber; i++)
        {
            var copy = decalPrefabs[i % decalPrefabs.Count].Instantiate(parentTransform.Object, static mark => mark.SetActive(false));
            decalsPool.Enqueue(copy.Require<Decal>());
        }
    }

    public bool Serves(DecalSourceType source, GameTags surface) =>
        (isWorkingOnAllSurfaces || surfaceTypes.Contains(surface)) && sourceTypes.Contains(source);

    /// <summary>
    /// With no conditions this is true.
    /// </summary>
    public bool CanDisplayDecal(Collider collider) =>
        displayConditions.TrueForAll(condition => condition.IsSatisfied(new DecalCollisionInfo(collider)));

    public Decal? GetNextDecal()
    {
        // The mark goes straight to the back of the queue, so it may still be on show when its
        // turn returns. An empty pool gives null.
        if (decalsPool.TryDequeue(out var oldest))
            decalsPool.Enqueue(oldest);
        return oldest;
    }
}
