/*
 * Adds ammunition, reload modes and shared shots to the physics bow. When the string is let go,
 * OnArrowShot notes the pose and speed of the nocked arrow, puts it away and passes them to the
 * owner's NetworkArrowShooter. That one's remote call brings a pooled arrow back to the public
 * ShootArrow on the peers. UpdateIfArrowCanBeAttached decides whether the string can be grabbed,
 * so it has to run after the mode, the ammunition or the nocked arrow changes.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A bow that spends the arrows of the backpack, and has every peer fly the arrow that its own player looses.</summary>
public sealed class PLMTarsilPhysicsBow : PLMPhysicsBow
{
    [Wired] internal BowBehaviour bowBehaviour;

    /// <summary>Let go before this the string drops its arrow.</summary>
    internal float minTensionToShoot = 0.1f;

    /// <summary>An arrow left the string, and whether it was shot.</summary>
    public event Action<bool>? OnArrowReleased;

    public event Action? OnReloadModeChanged;

    public WeaponReloadMode ReloadType { get; private set; }

    public Transform? Owner => bowBehaviour.ItemOwner;

    public Transform? ArrowTransform => Arrow.OrNull()?.Transform;

    public Transform NockTransform => NockGrabbable.Transform;

    public bool HasAmmo() => bowBehaviour.ItemUsageCount > 0;

    /// <summary>Flies an arrow that its player has shot.</summary>
    public void ShootArrow(PLMTarsilArrow arrow, Vector3 position, Quaternion rotation, Vector3 direction, float speed)
    {
        // An arrow still on the string has to be dropped first, or replacing the reference below
        // would leave it behind.
        if (ArrowNocked)
            OnArrowDropped();
        Arrow = arrow;
        arrow.Transform.Pose = new Pose(position, rotation);
        arrow.Arm(bowBehaviour);
        ShotSpeed = speed;
        // The overload that takes only a direction reads Arrow and ShotSpeed, so both are set
        // before it.
        ShootArrow(direction);
    }

    public void SetupReloadMode()
    {
        ReloadType = UserGameSettings.Settings.weaponReloadType;
        OnReloadModeChanged?.Invoke();
        UpdateIfArrowCanBeAttached();
    }

    /// <summary>
    /// A nocked arrow keeps the string open to hands in either mode. An empty string is open only
    /// in the arcade mode with ammunition left; in the realistic mode BowArrowDectector opens it
    /// for the hand that brings an arrow.
    /// </summary>
    public void UpdateIfArrowCanBeAttached() =>
        NockGrabbable.CanBeGrabbed = ArrowNocked || (HasAmmo() && ReloadType == WeaponReloadMode.Arcade);

    public void ForceRemoveArrow()
    {
        if (Arrow.OrNull() is not { } arrow)
            return;
        // Calls the base and not the override here, so OnArrowReleased stays silent and a reset
        // neither twangs nor counts as a release.
        base.OnArrowRemoved(arrow);
        LetGoOf(arrow);
        arrow.Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        bowBehaviour.OnReset += ForceRemoveArrow;
        bowBehaviour.OnAmmoChangedEvent += OnAmmoChanged;
        UserGameSettings.OnUserSettingsSave += SetupReloadMode;
        // The settings event comes only with a save, so the current mode has to be read once on
        // enable.
        SetupReloadMode();
    }

    protected override void OnDisable()
    {
        ForceRemoveArrow();
        base.OnDisable();
        bowBehaviour.OnReset -= ForceRemoveArrow;
        bowBehaviour.OnAmmoChangedEvent -= OnAmmoChanged;
        UserGameSettings.OnUserSettingsSave -= SetupReloadMode;
    }

    protected override void OnArrowShot()
    {
        // A weak draw, or a bow whose owner has no shooter, only drops the arrow and spends
        // nothing. With the limit at 0.1, a tension of 0.05 drops and 0.1 shoots.
        if (Tension < minTensionToShoot || Owner?.Object.Get<NetworkArrowShooter>() is not { } shooter)
        {
            OnArrowDropped();
            return;
        }

        // The arrow on the string is put away, and another flies in its place on every peer.
        var arrow = Arrow!;
        // Read while the arrow is still on the string, since neither its pose nor the tension can
        // be relied on after the drop. A curve value of 0.5 and a Speed of 40 give 20.
        var (place, speed) = (arrow.Transform.Pose, SpeedCurve.Evaluate(Tension) * Speed);
        OnArrowDropped();
        shooter.ShootArrow(this, place, speed);
    }

    protected override void ShootArrow(Vector3 direction)
    {
        var arrow = Arrow!;
        ArrowsPoolController.Current?.AddUsedArrow(arrow.Object);
        LetGoOf(arrow);
        // The direction has to be of length one, or it would change the speed.
        arrow.Rigidbody.Velocity = direction * ShotSpeed;
        arrow.Rigidbody.AngularVelocity = Vector3.Zero;
        arrow.Flying = true;
        // Peers that only look on fly the arrow too, so just the owner counts it; one shot costs
        // one use.
        if (bowBehaviour.IsOwnedLocally)
            bowBehaviour.DecreaseUsage();
    }

    protected override void OnArrowRemoved(PLMArrow arrow)
    {
        base.OnArrowRemoved(arrow);
        arrow.Object.SetActive(false);
        // Listeners are told by tension alone, with the same limit that OnArrowShot uses.
        OnArrowReleased?.Invoke(Tension >= minTensionToShoot);
    }

    protected override void OnArrowDropped()
    {
        base.OnArrowDropped();
        // Comes after the base has handled the drop, because the answer depends on ArrowNocked.
        UpdateIfArrowCanBeAttached();
    }

    private void OnAmmoChanged(float count) => UpdateIfArrowCanBeAttached();
}
