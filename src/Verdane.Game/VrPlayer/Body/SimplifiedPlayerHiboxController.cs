using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Has the capsule of a friend's copy reach from the floor to the head, however low the friend ducks. A player's own rig sees to that
/// itself, but the body must not be in the way of what its own hands hold.
/// </summary>
public sealed class SimplifiedPlayerHiboxController : Component
{
    [Wired] internal CharacterCapsule capsule;
    [Wired] internal PLMCameraRig cameraRig;
    internal List<PLMHandGrabber> handGrabbers = [];

    /// <summary>From between the eyes to the top of the head.</summary>
    internal float additionalHeight = 0.1f;

    private PlayerColliderController bodyColliders = null!;

    protected override void OnCreate() => bodyColliders = Require<PlayerColliderController>();

    protected override void OnEnable() => handGrabbers.ForEach(hand => hand.Grabbed.Add(OnGrabbed));

    protected override void OnDisable() => handGrabbers.ForEach(hand => hand.Grabbed.Remove(OnGrabbed));

    protected override void OnFrame()
    {
        if (cameraRig.IsMine)
            return;
        var height = MathF.Max(2 * capsule.Radius, Transform.ToLocalPoint(cameraRig.Camera.Position).Y + additionalHeight);
        (capsule.Height, capsule.Center) = (height, Vector3.Up * (height / 2 + capsule.Skin));
    }

    /// <summary>Or a blade would catch on the hips on its way to the belt.</summary>
    private void OnGrabbed(PLMGrabberBase hand, PLMGrabbable grabbable)
    {
        if (!hand.IsMine || grabbable.Get<ItemBehavior>() is null)
            return;
        foreach (var collider in grabbable.Colliders)
            bodyColliders.SetIgnoreCollision(collider, true);
    }
}
