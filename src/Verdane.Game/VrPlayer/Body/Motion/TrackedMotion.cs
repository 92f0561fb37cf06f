namespace Verdane.Game.VrPlayer;

/// <summary>The parameters through which the body of a player in a headset drives its motion graph.</summary>
public static class TrackedMotion
{
    public static readonly FloatParameter RotationY = new("RotationY");
    public static readonly FloatParameter MoveForward = new("MoveForward");
    public static readonly FloatParameter MoveSide = new("MoveSide");
    public static readonly FloatParameter Speed = new("Speed", 1);
    public static readonly BoolParameter IsMoving = new("IsMoving");
}
