namespace Verdane.Game.Pellam;

/// <summary>How a hand lies in a controller. The rotation is in Euler degrees.</summary>
public sealed record PLMDevicePoseOffset(Vector3 Position, Vector3 Rotation)
{
    public Pose Pose => new(Position, Quaternion.FromEuler(Rotation));
}
