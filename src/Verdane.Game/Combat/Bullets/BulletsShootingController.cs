namespace Verdane.Game.Combat;

/// <summary>Decides a firearm's shots by rays, and sends a pooled bullet after each.</summary>
public sealed class BulletsShootingController : Component
{
    internal float bulletRange;
    internal float bulletLife;
    internal float bulletSpeed;
    internal int bulletsCountPerShot = 1;
    internal float bulletsSpread;

    /// <summary>The push at the end of the range and at the muzzle.</summary>
    internal MinMax<float> bulletForce;

    internal EffectTag bulletEffect;
    internal LayerMask headshotAimMask;

    /// <summary>A ray finds no solid that it starts in, and an enemy can stand in its victim.</summary>
    private const float RunUp = 1;

    private readonly CastHit[] alongBarrel = new CastHit[8];
    private Action<BulletController>? returnToPool;

    public float BulletRange => bulletRange;

    public MinMax<float> BulletForce => bulletForce;

    /// <summary>Where the player really points, which decides whether a single bullet counts as a headshot.</summary>
    public Vector3 AimDirection { get; set; }

    public void FireBullets(Vector3 at, FirearmBehavior firearm)
    {
        var muzzle = firearm.FirePoint.Position;
        var direction = (at - muzzle).Normalized;

        // The muzzle may be right above what lies at the shooter's feet, or past it.
        var shooter = firearm.OwnersPlayerController?.MovementTransformRoot.Position ?? muzzle;
        var levelling = Quaternion.Between(direction, (at - shooter).Flat);
        if (bulletsCountPerShot == 1)
        {
            FireBullet(direction, AimDirection, levelling, firearm);
            return;
        }

        for (var i = 0; i < bulletsCountPerShot; i++)
        {
            var scattered = direction + Transform.ToWorldDirection(new Vector3(Rng.InCircle() * bulletsSpread, 0));
            FireBullet(scattered, scattered, levelling, firearm);
        }
    }

    public bool IsHeadshot(Vector3 aimDirection, FirearmBehavior firearm) =>
        Probe.CastRay(firearm.FirePoint.Position, aimDirection, out var hit, bulletRange, headshotAimMask) && IsHeadshot(hit, aimDirection, firearm);

    /// <summary>Sends a bullet on to whatever stands behind a target that the rest of its blast has felled.</summary>
    public void SendOn(BulletController bullet, FirearmBehavior firearm)
    {
        // A shot at something low would end in the ground behind it. The blast scatters no more than before.
        (bullet.Direction, bullet.Levelling) = (bullet.Levelling * bullet.Direction, Quaternion.Identity);
        bullet.WasHit = Probe.CastRay(
            bullet.HitInfo.Point, bullet.Direction, out var hit, MathF.Max(0, bulletRange - bullet.Range), firearm.DamageIgnoreMask);
        bullet.HitInfo = hit;
        bullet.Range = bullet.WasHit ? bullet.Range + hit.Distance : bulletRange;
        bullet.HitForce = ForceAt(bullet.Range);
        bullet.isWeakSpot = bullet.WasHit && IsHeadshot(hit, bullet.Direction, firearm);
    }

    /// <summary>How hard a bullet pushes whatever it hits this far away.</summary>
    public float ForceAt(float distance) => Scalar.Mix(bulletForce.Min, bulletForce.Max, bulletRange > 0 ? 1 - distance / bulletRange : 0);

    /// <summary>An enemy in striking distance has the muzzle inside it or behind it, where no ray from the muzzle could find it.</summary>
    public bool IsPressedAgainstBody(FirearmBehavior firearm, out CastHit body)
    {
        body = default;
        if (firearm.OwnersPlayerController is not { } shooter)
            return false;

        var muzzle = firearm.FirePoint.Position;
        var shoulder = shooter.MovementTransformRoot.Position with { Y = muzzle.Y };
        var reach = muzzle - shoulder;
        var start = shoulder - reach.Normalized * RunUp;
        var count = Probe.CastRayAll(start, reach, alongBarrel, RunUp + reach.Length(), firearm.DamageIgnoreMask, triggers: false);
        var isPressed = false;
        for (var index = 0; index < count && !isPressed; index++)
        {
            body = alongBarrel[index];
            isPressed = (body.Distance >= RunUp || body.Collider.ClosestPoint(shoulder) == shoulder)
                && body.Collider.GetInParents<Health>() is { IsAlive: true } && !body.Collider.Object.IsInside(shooter.Object);
        }

        // A pooled weapon outlives the map, which these would keep in memory.
        Array.Clear(alongBarrel);
        return isPressed;
    }

    private static bool IsHeadshot(in CastHit hit, Vector3 direction, FirearmBehavior firearm) =>
        hit.Collider.GetInParents<IHeadshotRule>() is { } rule
        && firearm.OwnersPlayerController is { } shooter
        && rule.IsHeadshot(hit, direction, shooter.MovementTransformRoot.Position);

    private void FireBullet(Vector3 direction, Vector3 headshotDirection, Quaternion levelling, FirearmBehavior firearm)
    {
        var origin = firearm.FirePoint.Position;
        var bullet = EffectsPoolController.Instance.GetFromPool(bulletEffect).Require<BulletController>();
        bullet.GunThatShotMe = firearm;
        bullet.Direction = direction;
        bullet.Levelling = levelling;
        bullet.TimeToDestroy = bulletLife;
        bullet.Speed = bulletSpeed;
        bullet.Transform.Pose = new Pose(origin, Quaternion.Look(direction));
        var isPointBlank = IsPressedAgainstBody(firearm, out var hit);
        bullet.WasHit = isPointBlank || Probe.CastRay(origin, direction, out hit, bulletRange, firearm.DamageIgnoreMask);
        bullet.HitInfo = hit;
        bullet.Range = isPointBlank ? 0 : bullet.WasHit ? hit.Distance : bulletRange;
        if (bullet.WasHit)
        {
            bullet.HitForce = ForceAt(Vector3.Distance(Transform.Position, hit.Point));
            bullet.isWeakSpot = isPointBlank ? IsHeadshot(hit, headshotDirection, firearm) : IsHeadshot(headshotDirection, firearm);
        }

        bullet.Disabled += returnToPool ??= ReturnToPool;
    }

    private void ReturnToPool(BulletController bullet)
    {
        bullet.Disabled -= returnToPool;
        EffectsPoolController.Current?.ReturnToPool(bulletEffect, bullet.Object);
    }
}
