namespace Verdane.Game.Pellam;

/// <summary>A bullet as it is seen. It reports its hit to the gun when it gets there.</summary>
public sealed class PLMBulletTracker : Component
{
    /// <summary>The share of its speed at which a bullet is seen to fly. It lags a little, and so is never seen inside what it hits.</summary>
    private const float ShownSpeed = 0.95f;

    private Visual[] renderers = [];
    private PLMBullet bullet = null!;
    private CastHit target;

    public Vector3 Direction { get; private set; }

    public float DistanceTraveled { get; private set; }

    public float Range { get; private set; }

    public void Launch(PLMGunBase gun, Vector3 direction, CastHit? hit)
    {
        bullet.Reset();
        (bullet.Gun, bullet.Speed, bullet.TimeToLive, bullet.Hit) = (gun, gun.BulletSpeed, gun.BulletLife, hit is not null);
        (Direction, DistanceTraveled, Range, target) = (direction, 0, hit?.Distance ?? gun.BulletRange, hit ?? default);
        Transform.Pose = new Pose(gun.BulletOrigin.Position, Quaternion.Look(direction));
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

    protected override void OnCreate()
    {
        renderers = [.. Object.GetAllInChildren<Visual>(includeInactive: true)];
        bullet = Require<PLMBullet>();
    }

    protected override void OnFrame()
    {
        var step = bullet.Speed * Time.Delta;
        DistanceTraveled += step;
        var hasArrived = DistanceTraveled > Range;
        if (!hasArrived && bullet.Elapsed <= bullet.TimeToLive)
        {
            Transform.Position += Direction * (ShownSpeed * step);
            return;
        }

        // Both may have been destroyed on the way.
        if (bullet.Hit && hasArrived && bullet.Gun.Exists() && target.Collider.Exists())
            bullet.Gun.OnHit(target, Direction);
        BulletTrackerPoolController.Instance.Release(this);
    }
}
