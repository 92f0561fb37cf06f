namespace Verdane.Game.Items;

/// <summary>The leaves and soil around a growing item, which linger for a moment after it has been picked.</summary>
public sealed class ItemDecoration : Component
{
    /// <summary>An item appears a little above the ground, and falls.</summary>
    private const float DeepestFall = 2;

    [Wired] internal ItemDestroyer itemDestroyer;
    internal LayerMask groundLayers;
    internal List<DecorationData> decorationsData = [];

    private readonly List<DecorationDestroyer> spawnedDecorationsDestoyers = [];

    public void SpawnAllDecorations()
    {
        spawnedDecorationsDestoyers.Clear();
        var place = Probe.CastRay(Transform.Position, Vector3.Down, out var ground, DeepestFall, groundLayers, triggers: false)
            ? ground.Point
            : Transform.Position;
        foreach (var (template, offset) in decorationsData)
        {
            var turn = Quaternion.FromYaw(Rng.Range(0f, 360f));
            if (PrefabPoolController.Instance.InstantiateFromPool(template, place + offset, turn)
                .Get<DecorationDestroyer>() is { } destroyer)
            {
                spawnedDecorationsDestoyers.Add(destroyer);
            }
        }
    }

    protected override void OnCreate() => Get<IItemGrabbableProperties>()?.OnHandGrabbed += _ => LetLinger();

    protected override void OnEnable() => itemDestroyer.OnItemDestroy += LetLinger;

    protected override void OnDisable()
    {
        itemDestroyer.OnItemDestroy -= LetLinger;
        Release(decoration => decoration.DestroyItem());
    }

    private void LetLinger() => Release(decoration => decoration.StartDestroyDelayed());

    private void Release(Action<DecorationDestroyer> remove)
    {
        spawnedDecorationsDestoyers.FindAll(decoration => decoration.Exists()).ForEach(remove);
        spawnedDecorationsDestoyers.Clear();
    }

    public sealed record DecorationData(Template Template, Vector3 Offset);
}
