using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Has the capsule of a friend's copy reach from the floor to the head, however low the friend ducks; a player's own rig sees to that
/// itself. And keeps the body out of the way of what its own hands hold and shoot.
/// </summary>
public sealed class SimplifiedPlayerHiboxController : Component
{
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

    /// <summary>Has what a hand takes pass through the player's body, or a blade would catch on the hips on its way to the belt.</summary>
    private void OnGrabbed(PLMGrabberBase hand, PLMGrabbable grabbable)
    {
        if (!hand.IsMine || grabbable.Get<ItemBehavior>() is null)
            return;
        foreach (var collider in grabbable.Colliders)
            bodyColliders.SetIgnoreCollision(collider, true);
        grabbable.Get<ArrowLoader>()?.ArrowSpawned += OnArrowSpawned;
    }

    private void OnReleased(PLMGrabberBase hand, PLMGrabbable grabbable) => grabbable.Get<ArrowLoader>()?.ArrowSpawned -= OnArrowSpawned;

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
