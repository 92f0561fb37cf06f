/*
 * Watches for hand-held ammunition inside its trigger and loads it once it is close, turned the
 * right way and the gun is ready. The trigger callbacks keep the list of magazines in range,
 * OnFrame picks one that IsOffered accepts, and Load treats it by loader type: as the new
 * magazine, as a round for the internal one, or as a handful to stack. During a reload step it
 * also follows the player's pouch, to highlight the ammunition there until it is taken or snapped
 * in. CurrentMag holds the magazine being worked on and is cleared when a step starts or the
 * reload is cancelled.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.VrWeapons;

/// <summary>Loads what the player's hand brings near enough, the right way round.</summary>
public sealed class ProximityAmmoLoader : ReloadSequenceStep, IReloadTogglableComponent
{
    [Wired] internal PLMGunBase gun;
    [Wired] internal PLMMagazineSlotController magazineSlotController;
    [Wired] internal WeaponReloadController weaponReloadController;
    internal PLMMagazineSocket? magazineSocket;
    internal GunSounds? gunSounds;

    /// <summary>For rounds that stay in the gun.</summary>
    internal PLMShotgunAmmoSocket? internalAmmoSocket;
    internal IWeaponChamberOpener? weaponChamberOpener;

    internal MagazineLoaderType magazineLoaderType;
    internal ActivationType activationType;
    internal float snapDistance = 0.06f;
    internal float ammoInsertCooldown = 0.2f;
    internal float directionDotThreshold = 0.5f;
    internal bool checkInsertDirection;
    internal bool requireOpenBolt;
    internal bool requireOpenChamber;
    internal bool disableAnimationOnSocketing;

    /// <summary>Where an empty magazine waits for its rounds, for a gun that keeps its magazine.</summary>
    internal Transform? magazineSpawnPosition;

    private readonly List<PLMMagazineController> magazinesInRange = [];
    private FrequencyChecker frequencyChecker = null!;
    private float lastInsertionTime;
    private bool isActive;
    private bool isStackableMagazineGrabbed;
    private PLMMagazineController? pouchMagazine;
    private PlayerAmmoContainer? ammoContainer;

    public PLMMagazineController? CurrentMag { get; private set; }

    /// <summary>Whether a further round can go in now, also when none is asked for.</summary>
    public bool TakesMore => activationType == ActivationType.AlwaysActive && Enabled && InternalAmmo is { } tube && tube.CanAddBullet()
        && (!requireOpenBolt || gun.CockingHandle is { IsEjectReached: true });

    private PLMAmmo? InternalAmmo => internalAmmoSocket?.ShotgunMagazine;

    /// <summary>
    /// The cooldown keeps one insertion from running into the next. A gun that requires an open
    /// bolt or chamber but has no such part is never ready.
    /// </summary>
    private bool IsReadyToLoad =>
        Time.Now - lastInsertionTime > ammoInsertCooldown
        && (!requireOpenBolt || gun.CockingHandle is { IsEjectReached: true })
        && (!requireOpenChamber || weaponChamberOpener is { IsChamberClosed: false });

    public void SetComponentState(bool isActive) => Enabled = isActive;

    public override void OnStepStarted()
    {
        (CurrentMag, isActive, isStackableMagazineGrabbed) = (null, true, false);
        if (magazineSpawnPosition is { } place)
        {
            CurrentMag = magazineSlotController.SpawnMagazine(place, place.Object);
            // It starts empty, without colliders and out of reach, so that it waits in place until
            // a handful fills it.
            CurrentMag.UpdateAmmoCount(0);
            CurrentMag.SetCollidersEnabled(false);
            (CurrentMag.Grabbable.CanBeGrabbed, CurrentMag.Rigidbody.IsKinematic) = (false, true);
        }

        FindPouch();
    }

    public override void OnStepFinished()
    {
        ForgetPouch();
        if (activationType == ActivationType.OnlyDuringStep)
            isActive = false;
    }

    public override void OnReloadFinished() => isActive = false;

    public override void OnReloadCanceled()
    {
        ForgetPouch();
        isActive = false;
        // A magazine that the gun already has as its own must outlive the cancelled reload. One
        // still waiting or just brought is removed.
        if (CurrentMag.OrNull() is { } magazine && magazine != magazineSlotController.MagazineController)
            magazine.Object.Destroy();
        CurrentMag = null;
    }

    /// <summary>
    /// An internal magazine needs a round in it. For the other types a magazine in the gun is
    /// enough, or a current one with ammunition, so an empty one waiting for rounds does not end
    /// the step.
    /// </summary>
    public override bool IsStepCompleted() => magazineLoaderType == MagazineLoaderType.InternalMagazine
        ? InternalAmmo is { HasAmmo: true }
        : magazineSlotController.MagazineController is not null || CurrentMag.OrNull() is { Magazine.HasAmmo: true };

    protected override void OnCreate() => frequencyChecker = new FrequencyChecker(5, 0, 10);

    protected override void OnDisable()
    {
        ammoContainer?.AmmoSpawned -= OnPouchFilled;
        // A magazine still inside has to be reported by OnTriggerEnter again before it can be
        // loaded.
        magazinesInRange.Clear();
    }

    protected override void OnFrame()
    {
        if ((isActive || activationType == ActivationType.AlwaysActive) && frequencyChecker.CanProcess && IsReadyToLoad
            && magazinesInRange.Find(IsOffered) is { } magazine)
        {
            Load(magazine);
        }
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // The magazine being filled must not be offered to itself, and one with several colliders
        // may enter more than once but is listed once.
        if (Enabled && other.GetInParents<PLMMagazineController>() is { } magazine && magazine != CurrentMag && !magazinesInRange.Contains(magazine))
            magazinesInRange.Add(magazine);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.GetInParents<PLMMagazineController>() is { } magazine)
            magazinesInRange.Remove(magazine);
    }

    private bool IsOffered(PLMMagazineController magazine)
    {
        // Listed magazines may since have been destroyed, emptied or let go.
        if (!magazine.Exists() || magazine == CurrentMag || magazine.Magazine.IsEmpty || !magazine.Grabbable.IsHandGrabbed)
            return false;

        var end = magazine.MagazineSnapPoint;
        // Squares are compared, so 0.06 m becomes 0.0036 and no root is needed. A threshold of 0.5
        // lets the two up axes be less than 60 degrees apart.
        return Vector3.DistanceSquared(end.Position, Transform.Position) <= snapDistance * snapDistance
            && (!checkInsertDirection || Vector3.Dot(Transform.Up, end.Up) > directionDotThreshold);
    }

    private void Load(PLMMagazineController magazine)
    {
        switch (magazineLoaderType)
        {
            // With a magazine already chosen, a second one is not taken.
            case MagazineLoaderType.ExternalMagazine when CurrentMag is null:
                CurrentMag = magazine;
                InsertMag(magazine);
                break;
            case MagazineLoaderType.InternalMagazine when InternalAmmo is { } tube && tube.CanAddBullet():
                // Snapping comes before the release: it unhooks the pouch handlers, and the forced
                // release would otherwise bring the highlight back.
                InsertMag(magazine);
                magazine.Grabbable.ForceRelease();
                // The hand has let go by now, so the socket does not have to wrest the round from
                // it.
                internalAmmoSocket!.TryGrab(magazine.Grabbable, force: true);
                magazineSlotController.OnReloaded();
                break;
            case MagazineLoaderType.Stackable:
                Stack(magazine);
                break;
        }

        // Done even if no case took the magazine, which must then leave the trigger and come back
        // to be offered again.
        magazinesInRange.Remove(magazine);
    }

    private void InsertMag(PLMMagazineController magazine)
    {
        magazine.SnapMagazine();
        lastInsertionTime = Time.Now;
    }

    private void Stack(PLMMagazineController handful)
    {
        // Outside a reload step no magazine has been set out, so the handful tops up the one in
        // the gun.
        if (CurrentMag is null && activationType == ActivationType.AlwaysActive)
            CurrentMag = magazineSlotController.MagazineController;
        if (CurrentMag is not { } magazine || !magazine.Magazine.CanAddBullet())
            return;

        // With 4 in the magazine, 5 in the hand and room for 6, the count becomes 6, and the
        // handful is used up whole.
        magazine.UpdateAmmoCount(Math.Min(magazine.Magazine.CurrentCount + handful.Magazine.CurrentCount, magazine.Magazine.MaxCount));
        handful.Magazine.CurrentCount = 0;
        InsertMag(handful);
        magazineSlotController.UpdateAmmoValue();
        handful.Grabbable.ForceRelease();
        handful.DestroyMagazine();
        // A magazine already in its place just sounds. The first handful for a waiting one also
        // puts that magazine into the gun.
        if (isStackableMagazineGrabbed || magazine == magazineSlotController.MagazineController)
            gunSounds?.PlayAmmoInserted();
        else
            PutIn(magazine);
    }

    private void PutIn(PLMMagazineController magazine)
    {
        magazineSlotController.SetMagazine(magazine, updateAmmo: false);
        magazine.SnapMagazine();
        if (magazineSocket is null)
            return;

        var animates = magazineSocket.Animate;
        // Turned off for this grab if so configured, and set back right after it.
        magazineSocket.Animate &= !disableAnimationOnSocketing;
        magazineSocket.TryGrab(magazine.Grabbable, force: true);
        magazineSocket.Animate = animates;
        isStackableMagazineGrabbed = true;
    }

    private void FindPouch()
    {
        // The first hand on the gun decides which pouch is meant. With no hand or no player there
        // is nothing to highlight.
        if (gun.Grabbable.HandGrabbers is not [{ } hand, ..] || weaponReloadController.PlayerController is not { } player)
            return;

        ammoContainer = player.Get<PlayerHoldersController>()?.GetAmmoContainer(
            weaponReloadController.Firearm.AdditionalType, hand == player.DominantHandGrabber);
        // Removing first keeps a repeated start on the same pouch from subscribing twice.
        ammoContainer?.AmmoSpawned -= OnPouchFilled;
        ammoContainer?.AmmoSpawned += OnPouchFilled;
        // The pouch may have been filled before the subscription, so what it already holds is
        // handled as if it had just appeared.
        if (ammoContainer?.AmmoObject is { } offered)
            OnPouchFilled(offered);
    }

    private void OnPouchFilled(SceneObject offered)
    {
        // The previous magazine is unhooked first, as one pouch magazine is followed at a time.
        LeavePouchMagazine();
        if (offered.Get<PLMMagazineController>() is not { } magazine)
            return;

        pouchMagazine = magazine;
        magazine.Grabbable.HandGrabbed.Add(OnPouchMagazineTaken);
        magazine.Grabbable.HandReleased.Add(OnPouchMagazineLeft);
        magazine.MagazineSnapped += LeavePouchMagazine;
        if (!magazine.Grabbable.IsBeingHeld)
            HighlightCurrentElement(magazine.HighlightElement);
    }

    private void ForgetPouch()
    {
        ammoContainer?.AmmoSpawned -= OnPouchFilled;
        LeavePouchMagazine();
    }

    private void LeavePouchMagazine()
    {
        if (pouchMagazine is not { } magazine)
            return;
        pouchMagazine = null;
        magazine.Grabbable.HandGrabbed.Remove(OnPouchMagazineTaken);
        magazine.Grabbable.HandReleased.Remove(OnPouchMagazineLeft);
        magazine.MagazineSnapped -= LeavePouchMagazine;
    }

    private void OnPouchMagazineTaken(PLMHandGrabber hand, PLMGrabbable grabbable) => Handler.ReloadHighlightController.DisableHighlight();

    /// <summary>
    /// Let go without being loaded, the magazine is pointed out again.
    /// </summary>
    private void OnPouchMagazineLeft(PLMHandGrabber hand, PLMGrabbable grabbable) =>
        HighlightCurrentElement(pouchMagazine?.HighlightElement);
}
