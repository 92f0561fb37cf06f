namespace Verdane.Game.VrPlayer;

/// <summary>Feels for the ground below the head of a metal detector.</summary>
public sealed class VRMetalDetectorGroundDetection : Component, IMetalDetectorGroundDetection
{
    /// <summary>How far down it feels.</summary>
    [Wired] internal Transform directionPoint;
    internal LayerMask collisionMask;
    internal float detectionaCapsuleRadius = 0.1f;

    public bool IsInRightPosition { get; private set; }

    /// <summary>The ground may be as far beyond that point as this is above it.</summary>
    protected override void OnPhysicsStep() => IsInRightPosition = Probe.AnyInCapsule(
        Transform.Position, 2 * directionPoint.Position - Transform.Position, detectionaCapsuleRadius, collisionMask);
}
