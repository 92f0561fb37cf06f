namespace Verdane.Game.Network;

/// <summary>Moves an object at one stroke for everybody, when something in the scene asks for it.</summary>
public sealed partial class SyncPositionRotationRPC : NetComponent
{
    public event Action? Moved;

    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    public void RPC_SyncPositionRotation(Vector3 position, Quaternion rotation)
    {
        Transform.Pose = new Pose(position, rotation);
        Moved?.Invoke();
    }
}
