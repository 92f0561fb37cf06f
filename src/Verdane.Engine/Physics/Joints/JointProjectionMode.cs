namespace Verdane.Engine.Physics;

/// <summary>What a joint puts back at once when its locked axes have been torn open.</summary>
public enum JointProjectionMode
{
    None,
    PositionAndRotation,
    PositionOnly,
}
