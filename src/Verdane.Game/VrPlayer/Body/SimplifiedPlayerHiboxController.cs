using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Has the capsule of a friend's copy reach from the floor to the head, however low the friend ducks; a player's own rig sees to that
/// itself. It also keeps the body out of the way of what the player's own hands hold and shoot.
/// </summary>
public sealed class SimplifiedPlayerHiboxController : Component
{
    /// <summary>How long furniture that was let go takes to fly or fall clear of the player, who cannot walk through it from then on.</summary>
    private const float SecondsToClear = 1;

    [Wired] internal CharacterCapsule capsule;
    [Wired] internal PLMCameraRig cameraRig;
    internal List<PLMHandGrabber> handGrabbers = [];

    /// <summary>From between the eyes to the top of the head.</summary>
    internal float additionalHeight = 0.1f;

    private PlayerColliderController bodyColliders = null!;
    private NetworkArrowShooter arrowShooter = null!;

    protected override void OnCreate() => (bodyColliders, arrowShooter) = (Require<PlayerColliderController>(), Require<NetworkArrowShooter>());

    protected override void OnEnable()
    {
        arrowShooter.ArrowSpawned += OnArrowSpawned;
        foreach (var hand in handGrabbers)
        {
            hand.Grabbed.Add(OnGrabbed);
            hand.Released.Add(OnReleased);
        }
    }

    protected override void OnDisable()
    {
        arrowShooter.ArrowSpawned -= OnArrowSpawned;
        foreach (var hand in handGrabbers)
        {
            hand.Grabbed.Remove(OnGrabbed);
            hand.Released.Remove(OnReleased);
        }
    }

    protected override void OnFrame()
    {
        if (cameraRig.IsMine)
            return;
        var height = MathF.Max(2 * capsule.Radius, capsule.Transform.ToLocalPoint(cameraRig.Camera.Position).Y + additionalHeight);
        (capsule.Height, capsule.Center) = (height, Vector3.Up * (height / 2 + capsule.Skin));
    }

    private static bool IsFurniture(PLMGrabbable grabbable) => grabbable.Get<InteriorSynchronizer>() is not null;

    /// <summary>
    /// Has what a hand takes pass through the player's body, or a blade would catch on the hips on its way to the belt, and a chair on the back
    /// of who swings it.
    /// </summary>
    private void OnGrabbed(PLMGrabberBase hand, PLMGrabbable grabbable)
    {
        if (!hand.IsMine || (grabbable.Get<ItemBehavior>() is null && !IsFurniture(grabbable)))
            return;
        PassThrough(grabbable, isIgnored: true);
        grabbable.Get<ArrowLoader>()?.ArrowSpawned += OnArrowSpawned;
    }

    private void OnReleased(PLMGrabberBase hand, PLMGrabbable grabbable)
    {
        grabbable.Get<ArrowLoader>()?.ArrowSpawned -= OnArrowSpawned;
        if (hand.IsMine && IsFurniture(grabbable))
            CallAfter(SecondsToClear, () => StandInWay(grabbable));
    }

    private void StandInWay(PLMGrabbable furniture)
    {
        if (furniture.Exists() && !furniture.IsBeingHeld)
            PassThrough(furniture, isIgnored: false);
    }

    private void PassThrough(PLMGrabbable grabbable, bool isIgnored)
    {
        foreach (var collider in grabbable.Colliders)
            bodyColliders.SetIgnoreCollision(collider, isIgnored);
    }

    /// <summary>
    /// Sets anew whose body the arrow passes through. It comes from a pool, and may last have been shot by somebody whom it is to hit now.
    /// </summary>
    private void OnArrowSpawned(PLMArrow arrow)
    {
        var parts = arrow.Object.GetAllInChildren<Collider>(includeInactive: true);
        foreach (var player in NetworkPool.Instance.PlayerControllers)
        {
            var body = player.Require<PlayerColliderController>();
            foreach (var part in parts)
                body.SetIgnoreCollision(part, body == bodyColliders);
        }
    }
}
