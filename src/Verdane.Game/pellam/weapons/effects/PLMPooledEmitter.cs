/*
 * Keeps a fixed pool of casings, made inactive in OnCreate and destroyed with the emitter. Emit
 * wakes the first inactive one, and a casing counts as free again once its object is inactive.
 */
namespace Verdane.Game.Pellam;

/// <summary>Throws out casings, each of which comes back to be thrown again.</summary>
public class PLMPooledEmitter : PLMGunEmitterBase
{
    private readonly List<Casing> casings = [];

    /// <summary>Whole seconds that a casing lies about, short of the greatest.</summary>
    public int MinLife { get; set; } = 5;

    public int MaxLife { get; set; } = 10;

    /// <summary>
    /// Read once in OnCreate, so a later change does not resize the pool.
    /// </summary>
    public int MaxObjects { get; set; } = 30;

    public override void Emit()
    {
        // With all casings still lying about, the shot throws none.
        if (casings.Find(static casing => !casing.Object.IsActive) is not { } idle)
            return;

        idle.Object.SetActive(true);
        idle.Dissolver.InitializeUpdate(Rng.Range(MinLife, MaxLife));
        Launch(idle.Body);
        Gun?.IgnoreCollision(idle.Colliders);
    }

    protected override void OnCreate()
    {
        for (var made = 0; made < MaxObjects; made++)
        {
            // Copies start inactive, which marks them as free; that is why the collider search
            // below must include inactive objects.
            var casing = Prefab.Instantiate(prepare: static copy => copy.SetActive(false));
            casings.Add(new Casing(
                casing, casing.Get<Body>(), casing.GetAllInChildren<Collider>(includeInactive: true), casing.Require<BulletCasingDissolver>()));
        }
    }

    protected override void OnDestroy()
    {
        foreach (var casing in casings)
            casing.Object.Destroy();
    }

    private sealed record Casing(SceneObject Object, Body? Body, List<Collider> Colliders, BulletCasingDissolver Dissolver);
}
