namespace Verdane.Game.Network;

/// <summary>Puts an object that never moves where it was spawned, on every peer.</summary>
public sealed partial class SpawnTransformSync : NetComponent
{
    private Pose original;

    [Synced(Accuracy = 0.001f)] public partial Vector3 Position { get; set; }
    [Synced(Accuracy = 0.001f)] public partial Quaternion Rotation { get; set; }

    public void InitNetworkState(Vector3 position, Quaternion rotation) => (Position, Rotation) = (position, rotation);

    protected override void OnSpawned() => Transform.Pose = original = new Pose(Position, Rotation);

    /// <summary>Whoever had it may have written something else, and who joins next would believe it.</summary>
    protected override void OnAuthorityChanged()
    {
        if (HasAuthority)
            InitNetworkState(original.Position, original.Rotation);
    }
}
