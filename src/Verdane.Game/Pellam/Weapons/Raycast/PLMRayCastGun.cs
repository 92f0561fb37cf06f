/*
 * Turns the use of a held gun into shots, each a ray cast at once from the muzzle. A pull of the
 * hand starts the Fire routine, which repeats OnFired and AfterFired under the cooldown: OnFired
 * empties the chamber and casts the bullets, then AfterFired loads the next round and opens or
 * cycles the gun. FireBullet reads the muzzle from aim and adds to lastWays, so aim must be set
 * and the list cleared before the first bullet. FireCopy replays a shot from given directions,
 * without touching ammunition, recoil or cooldown.
 */
namespace Verdane.Game.Pellam;

/// <summary>A simpler gun, which fires while the hand on it uses it and hits at once. Only the trail behind the shot takes time.</summary>
public class PLMRayCastGun : PLMFirearm
{
    private readonly List<Vector3> lastWays = [];
    private Routine? firing;
    /// <summary>
    /// Negative infinity makes the time since the last shot infinite, so the first pull passes any
    /// finite cooldown.
    /// </summary>
    private float lastShot = float.NegativeInfinity;
    private (Vector3 Muzzle, Vector3 Way) aim;

    /// <summary>Metres a second; at 0 there is no trail.</summary>
    public float BulletTrailSpeed { get; set; } = 40;

    public Template? BulletTrailPrefab { get; set; }

    /// <summary>Throws out spent casings.</summary>
    public ParticleEmitter? CasingSystem { get; set; }

    /// <summary>Throws out rounds that were not fired.</summary>
    public ParticleEmitter? BulletEjectSystem { get; set; }

    /// <summary>Where each bullet of the last shot went.</summary>
    public IReadOnlyList<Vector3> LastShot => lastWays;

    protected override float AmmoClearance => 2.5f;

    /// <summary>
    /// When false, AfterFired leaves the casing in the gun, and a subclass has to call EjectCasing
    /// itself, as the shotgun's pump does.
    /// </summary>
    protected virtual bool IsSelfLoading => true;

    /// <summary>
    /// Must match the number of times FireBullets calls FireBullet, because FireCopy drops any
    /// directions beyond it.
    /// </summary>
    protected virtual int BulletsInShot => 1;

    public void ChamberRound() => TryChamberRound();

    /// <summary>A shot from this gun in another player's game, where it already points elsewhere than here. It costs no round.</summary>
    public void FireCopy(Vector3 from, IReadOnlyList<Vector3> ways)
    {
        GunSounds?.PlayGunFire();
        // The summed directions give the middle of the spread: (0.1, 0, 1) and (-0.1, 0, 1) add up
        // to (0, 0, 2), which normalizes to (0, 0, 1). The ways must not be this gun's own
        // LastShot, since that list is emptied before the loop reads it.
        aim = (from, ways.Aggregate(Vector3.Zero, static (sum, way) => sum + way).Normalized);
        lastWays.Clear();
        foreach (var way in ways.Take(BulletsInShot))
            FireBullet(way);
        MuzzleFlash();
        Fired.Raise();
    }

    /// <summary>
    /// The direction is that of the whole shot, not of the single pellet. Hit is raised even when
    /// nothing above the collider handles damage, and its handler is then null.
    /// </summary>
    public virtual void OnHit(CastHit hit, Vector3 direction)
    {
        var handler = hit.Collider.GetInParents<PLMDamageHandlerBase>();
        handler?.HandleDamageProvider(DamageProvider, hit.Point, direction);
        Hit.Raise(handler);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Grabbable.Activated.Add(OnGrabbableActivated);
        Grabbable.Deactivated.Add(OnGrabbableDeactivated);
    }

    protected virtual void OnGrabbableActivated(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (!CanFire())
        {
            OnOutofAmmo();
            return;
        }

        // A new pull can't restart a burst under way. In the other modes the old routine is
        // stopped first, so two never fire side by side.
        if (FireType == FireType.ThreeRoundBurst && firing is { IsRunning: true })
            return;
        firing?.Stop();
        firing = StartRoutine(Fire(FireType switch
        {
            FireType.Single => 1,
            FireType.ThreeRoundBurst => BurstLength,
            _ => int.MaxValue,
        }));
    }

    /// <summary>A burst that has begun is fired to its end.</summary>
    protected virtual void OnGrabbableDeactivated(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (FireType == FireType.Automatic)
            firing?.Stop();
    }

    protected override void OnCockingHandleChambered()
    {
        base.OnCockingHandleChambered();
        // Clears only the flag that PushBack set; the bolt's position is not changed here.
        Bolt?.IsPushedBack = false;
    }

    protected override void ThrowRound() => BulletEjectSystem?.Emit(1);

    protected override void ThrowCasing() => CasingSystem?.Emit(1);

    protected virtual void OnOutofAmmo() => GunSounds?.PlayOutOfAmmo();

    protected virtual void OnFired()
    {
        // The chamber is emptied here so that AfterFired can load it again. Fired comes last, when
        // its listeners can read the complete LastShot.
        IsBulletChambered = false;
        GunSounds?.PlayGunFire();
        Recoil();
        aim = (BulletOrigin.Position, BulletOrigin.Forward);
        lastWays.Clear();
        FireBullets(BulletOrigin.Forward);
        MuzzleFlash();
        Smoke();
        Fired.Raise();
    }

    protected virtual void FireBullets(Vector3 direction) => FireBullet(direction);

    protected virtual void FireBullet(Vector3 direction)
    {
        lastWays.Add(direction);
        var (from, to) = (aim.Muzzle, aim.Muzzle + direction * BulletRange);
        if (Probe.CastRay(from, direction, out var hit, BulletRange, HitLayerMask, triggers: false))
        {
            to = hit.Point;
            OnHit(hit, aim.Way);
        }

        // The speed is checked here because FlyTrail divides by it.
        if (BulletTrailSpeed > 0 && BulletTrailPrefab is not null)
            StartRoutine(FlyTrail(BulletTrailPrefab, from, to));
    }

    protected virtual void AfterFired()
    {
        // Without a chamber the round comes straight out of the magazine. With one, the next round
        // moves up, or, if ChambersAfterFiring is false, the chamber stays empty. This comes
        // before OutOfAmmo is read, so that the test sees the gun as the shot left it.
        if (!RequiresChamberedBullet)
        {
            if (RequiresAmmo)
                Ammo.OrNull()?.RemoveBullet();
        }
        else if (ChambersAfterFiring)
        {
            ChamberRound();
        }

        EnableChamberedCasing();
        if (OutOfAmmo)
        {
            DisableFireAnimator();
            CockingHandle?.PushBack();
            Bolt?.PushBack();
        }
        else if (Animator.Exists())
        {
            // The clip throws out the casing when the gun opens.
            Animator.Enabled = true;
            Animator.Fire(FireParameter);
            return;
        }

        if (IsSelfLoading)
            EjectCasing();
    }

    private IEnumerator<Wait> Fire(int rounds)
    {
        // A pull that comes too soon is lost, except that an automatic gun catches up.
        if (FireType != FireType.Automatic && Time.Now - lastShot < Cooldown)
            yield break;

        while (CanFire() && Grabbable.IsBeingHeld)
        {
            // Counted from the frame of the last shot, so the rate falls to whole frames: a
            // cooldown of 0.1 s with frames of 0.03 s gives a shot every 0.12 s.
            if (Time.Now - lastShot >= Cooldown)
            {
                lastShot = Time.Now;
                OnFired();
                AfterFired();
                if (--rounds == 0)
                    yield break;
            }

            yield return Wait.Frame;
        }

        // Reached when the gun runs dry or is let go, but not after the last round of a pull. A
        // burst of three with two rounds left fires twice, then clicks.
        if (!CanFire())
            OnOutofAmmo();
    }

    private IEnumerator<Wait> FlyTrail(Template template, Vector3 from, Vector3 to)
    {
        var trail = template.Instantiate(from, Quaternion.Look(to - from));
        try
        {
            // 20 m at a speed of 40 takes 0.5 s. At no distance the loop is skipped and the trail
            // goes at once.
            var duration = Vector3.Distance(from, to) / BulletTrailSpeed;
            for (var elapsed = 0f; elapsed < duration; elapsed += Time.Delta)
            {
                trail.Transform.Position = Vector3.Lerp(from, to, elapsed / duration);
                yield return Wait.Frame;
            }
        }
        finally
        {
            trail.Destroy();
        }
    }
}
