namespace Verdane.Game.Network;

/// <summary>Lets a scene or clip event move an object on every peer.</summary>
public sealed partial class SyncPositionRotationRPC : NetComponent
{
    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    public void RPC_SyncPositionRotation(Vector3 position, Quaternion rotation) => Transform.Pose = new Pose(position, rotation);
}
