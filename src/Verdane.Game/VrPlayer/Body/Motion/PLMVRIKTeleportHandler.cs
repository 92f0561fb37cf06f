namespace Verdane.Game.VrPlayer;

/// <summary>Keeps the body from stretching over the way of a teleport.</summary>
public sealed class PLMVRIKTeleportHandler : Component
{
    private TrackedBody vRIK = null!;

    public void AfterTeleport() => vRIK.Reset();

    protected override void OnCreate() => vRIK = Require<TrackedBody>();
}
