using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Turns a door, a lever or a crank for everybody as far as the peer that moves it has turned it. It is still while nobody does.</summary>
public sealed partial class SharedTurn : NetComponent
{
    /// <summary>Degrees a frame. By more at once the tracker would lose count of whole turns.</summary>
    private const float LongestStep = 120;

    private PLMRotationTracker tracker = null!;
    private Body body = null!;
    private (Vector3 Position, Quaternion Rotation) rest;
    private float shown;
    private bool isHeavy;

    /// <summary>Until what others have turned it to is reached here too.</summary>
    private bool isFollowing;

    [Synced(Accuracy = 0.1f, Smooth = true)]
    private partial float Angle { get; set; }

    protected override void OnCreate()
    {
        tracker = Require<PLMRotationTracker>();
        body = Require<Body>();
        isHeavy = !body.IsKinematic;
    }

    protected override void OnStart() => rest = (Transform.LocalPosition, Transform.LocalRotation);

    protected override void OnSpawned() => isFollowing = IsProxy;

    protected override void OnAuthorityChanged()
    {
        if (!isFollowing)
            shown = tracker.Angle;
        isFollowing = true;
    }

    protected override void OnTick()
    {
        if (HasAuthority && !isFollowing)
            Angle = tracker.Angle;
    }

    protected override void OnFrame()
    {
        if (isFollowing)
        {
            shown = Scalar.Approach(shown, SmoothAngle, LongestStep);
            Transform.LocalPosition = rest.Position;
            Transform.LocalRotation = Quaternion.AroundAxis(tracker.AxisOfRotation, shown) * rest.Rotation;
            isFollowing = !HasAuthority || shown != SmoothAngle;
        }

        // Hands give back to it what it was when they took it.
        if (isHeavy && body.IsKinematic != isFollowing)
            body.IsKinematic = isFollowing;
    }
}
