namespace Verdane.Game.VrPlayer;

/// <summary>Notices when the player who runs the map has taken the headset off, since it then lies still, and has the next one take over.</summary>
public sealed partial class MasterHeadsetStateChecker : NetComponent
{
    private const float DefaultPlayerNotMovingTimer = 1;
    private const float TimeToCheckMasterHeadsetState = 0.1f;

    [Wired] internal MasterClientTimeoutController masterClientTimeoutController;
    internal bool detectRemoveOfMasterHeadset;

    /// <summary>Metres. The eyes of whoever wears a headset have moved further by the next check but one.</summary>
    internal float treshold = 0.0001f;

    private Vector3 previousPlayerPosition;
    private float playerNotMovingTimer = DefaultPlayerNotMovingTimer;
    private float lastCheckOfMasterHeadsetState;

    [Synced(OnChange = nameof(OnIsMasterHeadsetRemovedChanged))]
    public partial bool IsMasterHeadsetRemoved { get; set; }

    public void CheckMasterHeadsetState()
    {
        if (!detectRemoveOfMasterHeadset || PlayerIdentity.LocalPlayerInstance is not VRPlayerController player)
            return;

        // The body stands still while its player is dead or reads a menu.
        var position = player.CameraRig.Camera.Position;
        if (Vector3.DistanceSquared(position, previousPlayerPosition) > treshold * treshold)
        {
            (previousPlayerPosition, playerNotMovingTimer) = (position, DefaultPlayerNotMovingTimer);
            return;
        }

        playerNotMovingTimer -= Time.Now - lastCheckOfMasterHeadsetState;
        if (playerNotMovingTimer <= 0)
            IsMasterHeadsetRemoved = true;
    }

    protected override void OnFrame()
    {
        // Whoever is alone has nobody to pass the map on to.
        if (!HasAuthority || IsMasterHeadsetRemoved || masterClientTimeoutController.NextOwner.IsNone
            || Time.Now <= lastCheckOfMasterHeadsetState + TimeToCheckMasterHeadsetState)
        {
            return;
        }

        CheckMasterHeadsetState();
        lastCheckOfMasterHeadsetState = Time.Now;
    }

    protected override void OnAuthorityChanged()
    {
        if (HasAuthority)
            IsMasterHeadsetRemoved = false;
        (previousPlayerPosition, playerNotMovingTimer) = (Vector3.Zero, DefaultPlayerNotMovingTimer);
    }

    private void OnIsMasterHeadsetRemovedChanged()
    {
        if (IsMasterHeadsetRemoved)
            masterClientTimeoutController.TryTakeOwnership();
    }
}
