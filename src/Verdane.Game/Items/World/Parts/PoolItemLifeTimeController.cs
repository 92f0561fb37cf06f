namespace Verdane.Game.Items;

/// <summary>Returns a pooled object after a fixed time.</summary>
public sealed class PoolItemLifeTimeController : Component
{
    internal int lifeTime;

    private float lifeTimeTimer;

    public void ReturnToPool() => PrefabPoolController.Instance.DestroyPoolElement(Object);

    protected override void OnDisable() => lifeTimeTimer = 0;

    protected override void OnFrame()
    {
        lifeTimeTimer += Time.Delta;
        if (lifeTimeTimer >= lifeTime)
            ReturnToPool();
    }
}
