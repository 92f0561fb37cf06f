/*
 * Serves copies from a queue of idle ones and makes another when the queue is empty. A weak table
 * records the copies made here, so that ReturnToPool can tell them from foreign objects. The
 * constructor fills the queue with the starting amount, and enumeration walks that queue, not the
 * copies in use.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Verdane.Game.Foundation;

/// <summary>Hands out copies of one template, oldest idle one first. It never refuses, and keeps a bounded number idle.</summary>
public class Pooler : IEnumerable<PoolObject>
{
    private const int DefaultMaxAmount = 8;

    private readonly Queue<PoolObject> instances = new();

    /// <summary>Weak, because a copy that is destroyed with its scene never comes back.</summary>
    private readonly ConditionalWeakTable<SceneObject, PoolObject> pooledObjects = [];
    private readonly SceneObject poolContainerObj;
    private readonly int startAmountInPool;
    private int maxAmountInPool;

    public Pooler(Template objToPool, SceneObject? container = null, bool shouldContainerBeEnabled = true)
        : this(objToPool, DefaultMaxAmount, container, shouldContainerBeEnabled)
    {
    }

    public Pooler(
        Template objToPool, int maxAmount, SceneObject? container = null, bool shouldContainerBeEnabled = true, int startAmount = 0)
    {
        PooledPrefab = objToPool;
        poolContainerObj = PoolContainer.For(objToPool, container, shouldContainerBeEnabled);
        maxAmountInPool = maxAmount;
        startAmountInPool = Scalar.Clamp(startAmount, 0, maxAmount);
        Init();
    }

    public Template PooledPrefab { get; set; }

    /// <summary>
    /// Each call adds startAmountInPool more copies; the constructor has already made one call.
    /// </summary>
    public void Init() => IncreasePool(startAmountInPool);

    /// <summary>
    /// The maximum is not checked here: with a maximum of 8, adding 10 to an empty pool leaves 10
    /// idle, and returned copies are destroyed until fewer than 8 wait.
    /// </summary>
    public void IncreasePool(int additionalElementsCount, int additionalMax = 0)
    {
        for (var made = 0; made < additionalElementsCount; made++)
            instances.Enqueue(Make());
        maxAmountInPool += additionalMax;
    }

    public SceneObject GetFromPool()
    {
        var pooled = instances.TryDequeue(out var idle) ? idle : Make();
        pooled.Activate();
        return pooled.Object;
    }

    /// <summary>Destroys an object that this pool did not make or has no room for. One that is back already stays.</summary>
    public void ReturnToPool(SceneObject obj)
    {
        PoolObject? pooled = null;
        // For a destroyed or foreign object pooled stays null, which skips the next block.
        if (obj.Exists() && pooledObjects.TryGetValue(obj, out pooled) && instances.Contains(pooled))
            return;

        if (pooled is not null && instances.Count < maxAmountInPool)
        {
            pooled.Deactivate(poolContainerObj);
            // A copy already being destroyed is deactivated but not queued, or a later caller
            // would receive it.
            if (!obj.IsBeingDestroyed)
                instances.Enqueue(pooled);
            return;
        }

        pooledObjects.Remove(obj);
        obj.Destroy();
    }

    /// <summary>The idle objects.</summary>
    public virtual IEnumerator<PoolObject> GetEnumerator() => instances.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// The base constructor can reach this through Init, before a subclass's own constructor body
    /// has run.
    /// </summary>
    protected virtual PoolObject InitializePoolObject(SceneObject obj)
    {
        var pooled = obj.Add<PoolGameObjectWithComponents>();
        pooled.Init();
        return pooled;
    }

    private PoolObject Make()
    {
        var obj = PooledPrefab.Instantiate(poolContainerObj);
        var pooled = InitializePoolObject(obj);
        pooledObjects.Add(obj, pooled);
        // IncreasePool queues the copy just as it is, so it has to be idle by now.
        pooled.Deactivate(poolContainerObj);
        return pooled;
    }
}
