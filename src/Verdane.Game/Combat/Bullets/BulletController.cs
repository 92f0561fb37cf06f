namespace Verdane.Game.Combat;

/// <summary>The visible flight of a shot that has already been decided. The hit lands when the bullet gets there.</summary>
public sealed class BulletController : Component
{
    public bool isWeakSpot;

    private float elapsedTime;
    private float traveledDistance;

    public event Action<BulletController>? Disabled;

    public float Speed { get; set; }

    public Vector3 Direction { get; set; }

    /// <summary>The turn that levels the whole blast that it is a part of.</summary>
    public Quaternion Levelling { get; set; }

    /// <summary>The distance to what was hit, or else the weapon's range.</summary>
    public float Range { get; set; }

    public float TimeToDestroy { get; set; }

    public bool WasHit { get; set; }

    public FirearmBehavior? GunThatShotMe { get; set; }

    public CastHit HitInfo { get; set; }

    public float HitForce { get; set; }

    protected override void OnEnable()
    {
        elapsedTime = 0;
        traveledDistance = 0;
    }

    protected override void OnFrame()
    {
        var step = Speed * Time.Delta;
        elapsedTime += Time.Delta;
        traveledDistance += step;

        var hasArrived = traveledDistance > Range;
        if (!hasArrived && elapsedTime <= TimeToDestroy)
        {
            Transform.Position += Direction * step;
            return;
        }

        if (hasArrived && WasHit && HitInfo.Collider.Exists() && GunThatShotMe.Exists())
        {
            // The dead let shots through.
            if (!HitInfo.Collider.IsLive)
            {
                GunThatShotMe.bulletsShootingController.SendOn(this, GunThatShotMe);
                return;
            }

            GunThatShotMe.HandleHit(HitInfo, Direction, HitForce, isWeakSpot);
        }

        Enabled = false;
    }

    protected override void OnDisable() => Disabled?.Invoke(this);
}
