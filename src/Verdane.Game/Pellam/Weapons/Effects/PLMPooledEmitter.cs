namespace Verdane.Game.Pellam;

/// <summary>Throws out casings, each of which comes back to be thrown again. It makes them as it needs them.</summary>
public class PLMPooledEmitter : PLMGunEmitterBase
{
    private readonly List<PLMPooledObjectTracker> casings = [];

    /// <summary>Whole seconds that a casing lies about, short of the greatest.</summary>
    public int MinLife { get; set; } = 5;

    public int MaxLife { get; set; } = 10;

    public int MaxObjects { get; set; } = 30;

    public override void Emit()
    {
        casings.RemoveAll(static casing => !casing.Object.Exists());
        var idle = casings.Find(static casing => !casing.Object.IsActive);
        if (idle is null && casings.Count == MaxObjects)
            return;

        idle ??= Make();
        idle.Object.SetActive(true);
        idle.Dissolver.InitializeUpdate(Rng.Range(MinLife, MaxLife));
        Launch(idle.Body);
        Gun?.IgnoreCollision(idle.Colliders);
    }

    protected override void OnDestroy()
    {
        foreach (var casing in casings)
            casing.Object.Destroy();
    }

    private PLMPooledObjectTracker Make()
    {
        var copy = Prefab.Instantiate(prepare: static copy => copy.SetActive(false));
        var casing = new PLMPooledObjectTracker(
            copy, copy.Get<Body>(), copy.GetAllInChildren<Collider>(includeInactive: true), copy.GetOrAdd<BulletCasingDissolver>());
        casings.Add(casing);
        return casing;
    }
}
