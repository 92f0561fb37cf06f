namespace Verdane.Game.Foundation;

/// <summary>Says which of an object's own axes are its right, up and forward, for a model that was made another way round.</summary>
public sealed class CustomAxes : Component
{
    internal Axis newRightDirection = Axis.X;
    internal Axis newUpDirection = Axis.Y;
    internal Axis newForwardDirection = Axis.Z;

    public enum Axis
    {
        X = 0,
        Y = 1,
        Z = 2,
        Neg_X = 3,
        Neg_Y = 4,
        Neg_Z = 5,
    }

    public Vector3 Right => Direction(newRightDirection);

    public Vector3 Left => -Right;

    public Vector3 Up => Direction(newUpDirection);

    public Vector3 Down => -Up;

    public Vector3 Forward => Direction(newForwardDirection);

    public Vector3 Backward => -Forward;

    public static Vector3 VectorOf(Axis axis) => axis switch
    {
        Axis.X => Vector3.Right,
        Axis.Y => Vector3.Up,
        Axis.Z => Vector3.Forward,
        Axis.Neg_X => Vector3.Left,
        Axis.Neg_Y => Vector3.Down,
        Axis.Neg_Z => Vector3.Back,
        _ => Vector3.Zero,
    };

    /// <summary>One of the new axes, in the world.</summary>
    public Vector3 Along(Axis axis)
    {
        var way = VectorOf(axis);
        return Right * way.X + Up * way.Y + Forward * way.Z;
    }

    private Vector3 Direction(Axis axis) => Transform.Rotation * VectorOf(axis);
}
