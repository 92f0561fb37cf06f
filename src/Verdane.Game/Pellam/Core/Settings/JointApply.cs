namespace Verdane.Game.Pellam;

/// <summary>Which drives joint settings write.</summary>
public enum JointApply
{
    PositionAndRotation,
    Position,
    Rotation,
}
