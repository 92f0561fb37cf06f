/*
 * Starts, breaks off and resumes the reload of the handler that matches the player's setting, and
 * polls that handler each frame. A grab picks the handler and sets up the magazine; running out of
 * ammo, or a shot where that is asked for, starts a reload. A release or a disable cancels it but
 * keeps its step index, and restartReloadOnGrab carries the break over to the next grab or
 * enabling. The events are hooked up only while the weapon is owned locally.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.VrWeapons;

/// <summary>
/// Decides when a weapon is to be loaded, and leads its player through the steps of the chosen way to do so. Only the owner's copy does.
/// </summary>
public sealed class WeaponReloadController : Component
{
    /// <summary>One for each way.</summary>
    internal List<ReloadTypeSequenceHandler> reloadHandlers = [];

    private WeaponReloadMode currentReloadMode;
    private bool isOwnerLocal;
    private bool restartReloadOnGrab;
    /// <summary>
    /// True from a change of local ownership until the first grab after it has set up the magazine.
    /// </summary>
    private bool initializeMagazine;

    public event Action? OnReloadHandlerChanged;

    /// <summary>For a weapon whose next round is loaded by hand.</summary>
    public bool ReloadAfterEveryShot { get; set; }

    [Wired] public FirearmBehavior Firearm { get; set; }

    [Wired] public PLMGunBase Gun { get; set; }

    [Wired] public PLMMagazineSlotController MagazineSlotController { get; set; }

    public VRPlayerController? PlayerController { get; private set; }

    public ReloadTypeSequenceHandler? CurrentReloadHandler { get; private set; }

    public void StartReloadProces(bool wasButtonPressed) => CurrentReloadHandler?.StartReloadProcess(resume: false, wasButtonPressed);

    protected override void OnCreate()
    {
        Firearm.OnOwnerSet.Add(OnOwnerChanged);
        OnOwnerChanged();
    }

    protected override void OnEnable()
    {
        if (!isOwnerLocal)
            return;
        SetupEvents(true);
        CheckReloadProcess();
    }

    protected override void OnDisable()
    {
        SetupEvents(false);
        if (!isOwnerLocal)
            return;

        // The hand that lets go of what is put away has broken the reload off before.
        var wasBrokenOff = restartReloadOnGrab;
        CheckReload();
        // CheckReload overwrites the flag with IsReloading, which is false after an earlier
        // cancel, so a true from before is put back here.
        restartReloadOnGrab |= wasBrokenOff;
    }

    /// <summary>
    /// Without a chosen handler, or with no reload running, this does nothing.
    /// </summary>
    protected override void OnFrame() => CurrentReloadHandler?.UpdateCurrentStep();

    private void OnOwnerChanged()
    {
        // Comes before the test below, so a reload is broken off even when ownership passes
        // between two remote players.
        CurrentReloadHandler?.CancelCurrentReload(resetSequence: false);
        if (isOwnerLocal == Firearm.IsOwnedLocally)
            return;

        isOwnerLocal = !isOwnerLocal;
        (restartReloadOnGrab, initializeMagazine) = (false, true);
        SetupEvents(isOwnerLocal && IsLive);
    }

    private void SetupEvents(bool subscribe)
    {
        // Everything is removed first, so repeated calls never leave a double subscription. Fired
        // is removed whatever ReloadAfterEveryShot says now, as the flag may have changed since
        // the last call.
        UserGameSettings.OnUserSettingsSave -= SetReloadModeHandler;
        MagazineSlotController.OnOutOfAmmo -= ReloadWeapon;
        Gun.Grabbable.Grabbed.Remove(SetupOnGrab);
        Gun.Grabbable.HandReleased.Remove(OnHandReleased);
        Gun.Fired.Remove(OnWeaponFired);
        if (!subscribe)
            return;

        UserGameSettings.OnUserSettingsSave += SetReloadModeHandler;
        MagazineSlotController.OnOutOfAmmo += ReloadWeapon;
        Gun.Grabbable.Grabbed.Add(SetupOnGrab);
        Gun.Grabbable.HandReleased.Add(OnHandReleased);
        if (ReloadAfterEveryShot)
            Gun.Fired.Add(OnWeaponFired);
    }

    /// <summary>
    /// A running reload is not disturbed by this, because the handler ignores a start while
    /// IsReloading is true.
    /// </summary>
    private void ReloadWeapon(bool isMagazineEjected) => StartReloadProces(wasButtonPressed: false);

    private void OnWeaponFired() => StartReloadProces(wasButtonPressed: false);

    private void OnHandReleased(PLMHandGrabber hand, PLMGrabbable grabbable) => CheckReload();

    private void CheckReload()
    {
        if (CurrentReloadHandler is not { } handler)
            return;
        // Must be read before the cancel, which clears IsReloading. A release during step 2 stores
        // index 2, and the next grab starts step 2 afresh.
        restartReloadOnGrab = handler.IsReloading;
        handler.CancelCurrentReload(resetSequence: false);
    }

    private void SetupOnGrab(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        // Set before any reload can start below, because the step that supplies a magazine looks
        // for its slot through this player.
        PlayerController = grabber.GetInParents<VRPlayerController>();
        CheckReloadProcess();
        if (!initializeMagazine)
            return;

        MagazineSlotController.Initialize();
        // If CheckReloadProcess has just resumed a reload, this start has no effect.
        if (MagazineSlotController.IsMagazineEjected || Gun.OutOfAmmo)
            StartReloadProces(wasButtonPressed: false);
        initializeMagazine = false;
    }

    private void CheckReloadProcess()
    {
        if (!Gun.Grabbable.IsHandGrabbed)
            return;

        // The handler has to be settled first, so that the resume below goes to the one for the
        // current setting.
        SetReloadModeHandler();
        if (restartReloadOnGrab)
            CurrentReloadHandler?.StartReloadProcess(resume: true, reloadButtonPressed: false);
        restartReloadOnGrab = false;
    }

    private void SetReloadModeHandler()
    {
        var mode = UserGameSettings.Settings.weaponReloadType;
        // The null test lets the first call through even if the setting equals the field's default
        // value.
        if (mode == currentReloadMode && CurrentReloadHandler is not null)
            return;
        currentReloadMode = mode;
        ChangeReloadMode(mode);
    }

    private void ChangeReloadMode(WeaponReloadMode mode)
    {
        var wasReloading = CurrentReloadHandler is { IsReloading: true };
        // The index is reset because a position in one handler's steps means nothing in another's.
        if (wasReloading)
            CurrentReloadHandler!.CancelCurrentReload(resetSequence: true);

        // Also those of a way that was never chosen yet.
        reloadHandlers.ForEach(static handler => handler.SetComponentsActive(false));
        CurrentReloadHandler = reloadHandlers.Find(handler => handler.ReloadMode == mode);
        CurrentReloadHandler?.SetComponentsActive(true);
        CurrentReloadHandler?.InitializeReloadSteps();
        // Raised before a reload may start below, so that subscribers can hook the new handler in
        // time for its start event.
        OnReloadHandlerChanged?.Invoke();

        // A reload that was under way begins again in the new handler, or waits for the next grab
        // if no hand holds the gun. Otherwise one starts only for an empty gun with its magazine
        // still in, and not before the magazine has been set up.
        if (wasReloading && !Gun.Grabbable.IsHandGrabbed)
            restartReloadOnGrab = true;
        else if (wasReloading || (!initializeMagazine && Gun.OutOfAmmo && !MagazineSlotController.IsMagazineEjected))
            StartReloadProces(wasButtonPressed: false);
    }
}
