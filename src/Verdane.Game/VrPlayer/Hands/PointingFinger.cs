using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Makes the index finger solid while the player holds it out.</summary>
public sealed class PointingFinger : Component
{
    [Wired] internal PLMHandGrabber hand;
    [Wired] internal Collider finger;

    /// <summary>The point of the finger.</summary>
    [Wired] internal Transform tip;

    public Transform Tip => tip;

    protected override void OnPhysicsStep() =>
        finger.Enabled = hand is { IsMine: true, IsGrabbing: false } && !hand.Controller.TriggerTouchState.Active;
}
