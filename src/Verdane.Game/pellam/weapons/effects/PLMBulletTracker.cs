namespace Verdane.Game.Pellam;

/// <summary>A bullet as it is seen. It reports its hit to the gun when it gets there.</summary>
public sealed class PLMBulletTracker : Component
{
    /// <summary>It is drawn a little behind where it is, and so never seen inside what it hits.</summary>
    private const float ShownSpeed = 0.95f;

    private Visual[] renderers = [];
    private PLMGunBase gun = null!;
    private CastHit? hit;
    private Vector3 direction;
    private float elapsed;
    private float travelled;
    private float range;

    public void Launch(PLMGunBase from, Vector3 towards, CastHit? target)
    {
        (gun, direction, hit) = (from, towards, target);
        (elapsed, travelled) = (0, 0);
        range = target?.Distance ?? from.BulletRange;
        Transform.Pose = new Pose(from.BulletOrigin.Position, Quaternion.Look(towards));
    }

    public void SetAllActive(bool active)
    {
        Object.SetActive(active);
        SetRenderersActive(active);
    }

    public void SetRenderersActive(bool active)
    {
        foreach (var renderer in renderers)
            renderer.Enabled = active;
    }

    protected override void OnCreate() => renderers = [.. Object.GetAllInChildren<Visual>(includeInactive: true)];

    protected override void OnFrame()
    {
        if (!gun.Exists())
        {
            BulletTrackerPoolController.Instance.Release(this);
            return;
        }

        var step = gun.BulletSpeed * Time.Delta;
        elapsed += Time.Delta;
        travelled += step;
        if (travelled <= range && elapsed <= gun.BulletLife)
        {
            Transform.Position += direction * (ShownSpeed * step);
            return;
        }

        // The target may have been destroyed on the way.
        if (hit is { } target && travelled > range && target.Collider.Exists())
            gun.OnHit(target, direction);
        BulletTrackerPoolController.Instance.Release(this);
    }
}
