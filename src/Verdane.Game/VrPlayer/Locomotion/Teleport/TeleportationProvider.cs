using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Puts a plain rig elsewhere at the next physics step, wherever in it the head is.</summary>
public sealed class TeleportationProvider : Component
{
    [Wired] internal PLMCameraRig cameraRig;

    private TeleportRequest? request;

    public bool IsTeleporting => request is not null;

    /// <summary>False while another waits.</summary>
    public bool QueueTeleportRequest(TeleportRequest wanted)
    {
        if (IsTeleporting || !IsLive)
            return false;
        request = wanted;
        return true;
    }

    protected override void OnPhysicsStep()
    {
        if (request is not { } due)
            return;

        request = null;
        Transform.Rotation = due.Rotation;
        Transform.Position = due.Destination - (cameraRig.Camera.Position - Transform.Position).Flat;
    }
}
