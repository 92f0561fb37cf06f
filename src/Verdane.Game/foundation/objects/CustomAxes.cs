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

    private Vector3 Direction(Axis axis) => axis switch
    {
        Axis.X => Transform.Right,
        Axis.Y => Transform.Up,
        Axis.Z => Transform.Forward,
        Axis.Neg_X => -Transform.Right,
        Axis.Neg_Y => -Transform.Up,
        Axis.Neg_Z => -Transform.Forward,
        _ => Vector3.Zero,
    };
}
