/*
 * Keeps returned copies of a template on a stack and makes a new one when the stack is empty.
 * GetFromPool activates what it hands out; ReturnToPool deactivates it, then keeps or destroys it.
 * Each copy's PoolObject does the showing and hiding, so the pool works with different ways of
 * idling.
 */
namespace Verdane.Game.Foundation;

/// <summary>Hands out copies of one template, newest idle one first, and refuses a copy that is returned twice.</summary>
public sealed class PoolWrapper
{
    private readonly Stack<PoolObject> idle;
    private readonly SceneObject poolContainerObj;
    private readonly Type defaultPoolObjType;
    private readonly int maxAmount;

    /// <param name="startAmount">Room to reserve; nothing is made in advance.</param>
    /// <param name="defaultPoolObjType">The <see cref="PoolObject"/> added to copies that have none.</param>
    public PoolWrapper(
        Template objToPool,
        int maxAmount = 16,
        int startAmount = 0,
        SceneObject? container = null,
        bool shouldContainerBeEnabled = true,
        Type? defaultPoolObjType = null)
    {
        PooledPrefab = objToPool;
        this.maxAmount = maxAmount;
        this.defaultPoolObjType = defaultPoolObjType ?? typeof(PoolGameObjectWithComponents);
        poolContainerObj = PoolContainer.For(objToPool, container, shouldContainerBeEnabled);
        idle = new Stack<PoolObject>(Scalar.Clamp(startAmount, 0, maxAmount));
    }

    /// <summary>
    /// A new template affects copies made later; idle ones of the old template are still handed out
    /// first.
    /// </summary>
    public Template PooledPrefab { get; set; }

    public SceneObject GetFromPool()
    {
        var pooled = idle.TryPop(out var kept) ? kept : Make();
        pooled.Activate();
        return pooled.Object;
    }

    public void ReturnToPool(SceneObject obj)
    {
        if (!obj.Exists())
            return;
        if (!obj.TryGet<PoolObject>(out var pooled))
        {
            Log.Error($"Obj '{obj.Name}' returned to poll '{poolContainerObj.Name}' is not PoolObject", obj);
            return;
        }

        if (idle.Contains(pooled))
        {
            Log.Error($"'{obj.Name}' is already in its pool.", obj);
            return;
        }

        pooled.Deactivate(poolContainerObj);
        // maxAmount bounds the idle copies, not those in use: with 16 idle, the 17th returned is
        // destroyed.
        if (idle.Count < maxAmount && !obj.IsBeingDestroyed)
            idle.Push(pooled);
        else
            obj.Destroy();
    }

    private PoolObject Make()
    {
        var obj = PooledPrefab.Instantiate(poolContainerObj);
        // A PoolObject on the template wins; otherwise the default type is created by reflection,
        // and must derive from PoolObject and have a public parameterless constructor.
        var pooled = obj.Get<PoolObject>() ?? obj.Add((PoolObject)Activator.CreateInstance(defaultPoolObjType)!);
        pooled.Init();
        return pooled;
    }
}
