using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Has the capsule of a friend's copy reach from the floor to the head, however low the friend ducks. A player's own rig sees to that
/// itself.
/// </summary>
public sealed class SimplifiedPlayerHiboxController : Component
{
    [Wired] internal CharacterCapsule capsule;
    [Wired] internal PLMCameraRig cameraRig;

    /// <summary>From between the eyes to the top of the head.</summary>
    internal float additionalHeight = 0.1f;

    protected override void OnFrame()
    {
        if (cameraRig.IsMine)
            return;
        var height = MathF.Max(2 * capsule.Radius, Transform.ToLocalPoint(cameraRig.Camera.Position).Y + additionalHeight);
        (capsule.Height, capsule.Center) = (height, Vector3.Up * (height / 2 + capsule.Skin));
    }
}
