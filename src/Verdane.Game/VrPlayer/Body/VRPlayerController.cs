/*
 * Sets up one player's copy for its role and decides how that player moves and faces.
 * SetUpControlls switches parts on or off by whether the copy is the local player's, applies the
 * settings for the local one, and ends with plmInitializer. From then on a save of the settings
 * runs the same setters again, through the handlers that SubEvents adds. AllowTeleporting and
 * MoveToPosition both switch plmTeleporter, and use AfterTeleport to wait for a teleport that is
 * under way.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Game.VrPlayer;

/// <summary>The player seen from their own eyes: a rig on their own peer, and a puppet on all others.</summary>
public sealed partial class VRPlayerController : PlayerController, ISafeGuardInteractable
{
    /// <summary>The way to move by which a stick does it, as the settings count them.</summary>
    internal const int MovesByStick = 1;

    private const float SitStandDelay = 0.3f;
    private const int Sits = 1;

    [Wired] internal PLMCameraRig cameraRig;
    [Wired] internal HandsController handsController;
    [Wired] internal PLMPlayerController plmPlayerController;
    [Wired] internal PLMTeleporter plmTeleporter;
    [Wired] internal PlayerPLMComponentsInitializer plmInitializer;
    [Wired] internal HandSynchronizer leftHandSynchronizer;
    [Wired] internal HandSynchronizer rightHandSynchronizer;
    internal List<Component> xrComponentToSetForMine = [];
    internal List<SceneObject> localGameObjectsToSetup = [];
    internal List<SceneObject> nonLocalGameObjectsToSetup = [];

    /// <summary>How much the hands count against the head in where the player faces.</summary>
    internal float headToHandWeight = 0.5f;

    public PLMCameraRig CameraRig => cameraRig;

    [Wired] public PlayerAmmoGrabSlotsController AmmoGrabSlotsController { get; set; }

    public PLMPlayerController PLMPlayerController => plmPlayerController;

    public PLMHandGrabber DominantHandGrabber => GetHandGrabber(true);

    public PLMHandGrabber OffHandGrabber => GetHandGrabber(false);

    public HandSynchronizer DominantHandSynchronizer => IsRightHandDominant ? rightHandSynchronizer : leftHandSynchronizer;

    public HandSynchronizer OffHandSynchronizer => IsRightHandDominant ? leftHandSynchronizer : rightHandSynchronizer;

    /// <summary>
    /// The local player's hands come from the tracked rig and a friend's from the base class, while
    /// the Tracked pair below reads the rig for both.
    /// </summary>
    public override HandData DominantHand => IsMine ? handsController.DominantHand : base.DominantHand;

    public override HandData OffHand => IsMine ? handsController.Offhand : base.OffHand;

    public override HandData TrackedDominantHand => handsController.DominantHand;

    public override HandData TrackedOffHand => handsController.Offhand;

    /// <summary>
    /// Mixes where the head looks with where the middle of the hands lies, both flattened, so that
    /// a glance aside counts only in part. With the head at 0 degrees, the hands at 90 and a weight
    /// of 0.5, the result is 45.
    /// </summary>
    public override Vector3 Forward
    {
        get
        {
            var head = cameraRig.Camera.Forward.Flat.Normalized;
            var middle = (handsController.LeftHandGrabber.Transform.Position + handsController.RightHandGrabber.Transform.Position) / 2;
            var hands = (middle - cameraRig.Camera.Position).Flat.Normalized;
            // Hands behind the head are mirrored, which keeps the two directions within 90 degrees
            // so that they can't cancel out: hands at 120 degrees count as -60, and the result is
            // -30.
            if (Vector3.Dot(head, hands) < 0)
                hands = -hands;
            return Vector3.Mix(head, hands, headToHandWeight).Normalized;
        }
    }

    public PLMHandGrabber GetHandGrabber(bool isDominantHand) => handsController.GetHandGrabber(isDominantHand);

    public void SetMobilitySettingsFromSettings()
    {
        SetMovementTypeFromSettings();
        SetPositionTypeFromSettings();
    }

    public void SetMovementTypeFromSettings()
    {
        var movesByStick = UserGameSettings.Settings.movementType == MovesByStick;
        plmPlayerController.MovementEnabled = movesByStick;
        // Being alive is asked too, or saving the settings while dead would bring teleporting
        // back.
        AllowTeleporting(!movesByStick && IsAlive);
    }

    /// <summary>A teleport that has begun ends first. Cut short, it would never let the player move again.</summary>
    public void AllowTeleporting(bool allowed)
    {
        if (!allowed && plmTeleporter.TeleportState != TeleportState.None)
            AfterTeleport(() => AllowTeleporting(false));
        else
            plmTeleporter.Enabled = allowed;
    }

    /// <summary>
    /// The setting is read after the delay, not now, so when several saves come close together each
    /// routine sees the latest one.
    /// </summary>
    public void SetPositionTypeFromSettings() => StartRoutine(SetSitStandMode());

    /// <summary>
    /// Turns dominant and off hand into a side: a left-handed player steering by the off hand gets
    /// the right controller. Any other mode follows the camera.
    /// </summary>
    public void SetOrientationMode()
    {
        var isRightHanded = UserGameSettings.Settings.isRightHandDominant;
        plmPlayerController.DirectionStyle = UserGameSettings.Settings.orientationMode switch
        {
            UserGameSettingsData.OrientationMode.DominantHand =>
                isRightHanded ? PlayerDirectionMode.RightController : PlayerDirectionMode.LeftController,
            UserGameSettingsData.OrientationMode.OffHand => isRightHanded ? PlayerDirectionMode.LeftController : PlayerDirectionMode.RightController,
            _ => PlayerDirectionMode.Camera,
        };
    }

    public override void MoveToPosition(Vector3 position)
    {
        if (plmTeleporter.IsTeleporting)
        {
            AfterTeleport(() => MoveToPosition(position));
            return;
        }

        // The teleporter does the move even for players who walk by stick, so it is switched on
        // for this one and afterwards set by the movement type. The handler goes in before
        // Teleport is called, so that it is there however soon the teleport ends.
        plmTeleporter.Enabled = true;
        AfterTeleport(() => plmTeleporter.Enabled = UserGameSettings.Settings.movementType != MovesByStick);
        plmTeleporter.Teleport(position);
    }

    public override void RemoveInteractionAfterReconnect() => GetInChildren<PlayerInteracter>()?.RemoveAllInteractions();

    public void HandleSafeGuardCollision(Collider collider) => GameManager.Instance.LocalPlayerRespawn(false);

    public override void Died(DamageInfo damage)
    {
        // Puts away the items of both hands before the base class handles the death; a friend's
        // copy skips this step.
        if (IsMine)
        {
            Inventory.HideItem(true, true);
            Inventory.HideItem(true, false);
        }

        base.Died(damage);
    }

    protected override void SetUpControlls(bool isMine)
    {
        base.SetUpControlls(isMine);
        foreach (var component in xrComponentToSetForMine)
            component.Enabled = isMine;
        foreach (var part in localGameObjectsToSetup)
            part.SetActive(isMine);
        foreach (var part in nonLocalGameObjectsToSetup)
            part.SetActive(!isMine);

        if (isMine)
        {
            SubEvents();
            SetMobilitySettingsFromSettings();
            SetOrientationMode();
        }
        else if (RoomSettingsController.Current?.IsRoomPVP == true)
        {
            playerHealth.OnReceiveDamage += DisplayDamage;
        }

        plmInitializer.InitializePLMComponents(isMine);
    }

    protected override void SubEvents()
    {
        base.SubEvents();
        UserGameSettings.OnUserSettingsSave += SetMobilitySettingsFromSettings;
        UserGameSettings.OnUserSettingsSave += SetOrientationMode;
    }

    protected override void UnSubEvents()
    {
        base.UnSubEvents();
        UserGameSettings.OnUserSettingsSave -= SetMobilitySettingsFromSettings;
        UserGameSettings.OnUserSettingsSave -= SetOrientationMode;
    }

    protected override void OnDisable()
    {
        // Removing a handler that was never added does nothing, so this needs no check of role or
        // room.
        playerHealth.OnReceiveDamage -= DisplayDamage;

        // The camera rides on this headset, and must not go with it.
        if (CameraController.Current is { } camera && camera.Target == MovementTransformRoot)
        {
            camera.SetCamToTarget(null);
            LoadingRigController.Current?.EnableRig();
        }

        base.OnDisable();
    }

    /// <summary>
    /// Runs an action once, when the next teleport ends. Each call makes its own Once, so several
    /// can wait together.
    /// </summary>
    private void AfterTeleport(Action action)
    {
        plmTeleporter.AfterTeleport.Add(Once);

        void Once()
        {
            // Goes out before the action runs, since the action may itself wait for another
            // teleport, as MoveToPosition does.
            plmTeleporter.AfterTeleport.Remove(Once);
            action();
        }
    }

    /// <summary>The headset's height is known only after a moment.</summary>
    private IEnumerator<Wait> SetSitStandMode()
    {
        yield return Wait.Seconds(SitStandDelay);
        var mode = UserGameSettings.Settings.positionType == Sits ? PLMSitStand.Sitting : PLMSitStand.PlayerHeight;
        if (cameraRig.SitStanding != mode)
            cameraRig.SetSitStandMode(mode);
    }

    private void DisplayDamage(DamageInfo damage)
    {
        // Damage with no source, or dealt by the player to themselves, shows nothing.
        if (damage.from is not { } attacker || attacker == Transform)
            return;

        // A headshot that is also critical counts as a headshot.
        var type = damage.headshot ? UnitInfoType.Headshot : damage.isCritical ? UnitInfoType.Critical : UnitInfoType.Damage;
        InfoParticlesController.Instance.ShowInfo(type, $"{damage.damage}", plmPlayerController.Transform, attacker);
    }
}
