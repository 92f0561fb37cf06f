/*
 * Replaces its object once with a broken version: the pieces are made in the same place, thrown
 * apart, detached and, with RemoveDebris, removed later. Without a DestroyedVersion the object is
 * just destroyed.
 */
namespace Verdane.Game.Pellam;

/// <summary>Falls to pieces, which lie about for a while.</summary>
public class PLMDestructible : Component
{
    private const float ShortestStay = 0.1f;
    private const float UsualStay = 3;

    private bool isBroken;

    /// <summary>The pieces, each with a body of its own.</summary>
    public Template? DestroyedVersion { get; set; }

    public float ExplosionPower { get; set; } = 1;

    public bool RemoveDebris { get; set; } = true;

    public float RemoveDebrisTimerUpper { get; set; } = 10;

    public float RemoveDebrisTimerLower { get; set; } = 5;

    public bool IgnorePlayerCollision { get; set; } = true;

    public virtual void Destroy()
    {
        // The object is still there until the frame ends, and another hit may arrive before.
        if (isBroken)
            return;

        isBroken = true;
        if (DestroyedVersion is not null)
            Scatter(DestroyedVersion.Instantiate(Transform.Position, Transform.Rotation));
        Object.Destroy();
    }

    private void Scatter(SceneObject debris)
    {
        foreach (var piece in debris.GetAllInChildren<Body>())
        {
            // Each axis draws its own number from -1 to 1, so at power 1 the push is at most about
            // 1.7 long.
            piece.Push(new Vector3(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)) * ExplosionPower, PushKind.VelocityChange);
            if (RemoveDebris)
                RemoveAfter(piece.Object, Rng.Range(RemoveDebrisTimerLower, RemoveDebrisTimerUpper));
            if (IgnorePlayerCollision)
                PLMManager.Current?.IgnorePlayerCollision(piece.Object.GetAllInChildren<Collider>());
            // Freed from the root, a piece lasts for its own random time and does not go when the
            // root does.
            piece.Object.SetParent(null);
        }

        if (RemoveDebris)
            RemoveAfter(debris, RemoveDebrisTimerUpper);
    }

    /// <summary>
    /// A stay under 0.1 seconds becomes 3, so limits left at 0 do not remove the pieces at once:
    /// 0.05 gives 3, while 0.1 stays.
    /// </summary>
    private static void RemoveAfter(SceneObject piece, float seconds) =>
        piece.GetOrAdd<PLMDestroyTimer>().StartTimer(seconds < ShortestStay ? UsualStay : seconds);
}
