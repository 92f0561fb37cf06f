namespace Verdane.Engine.Animation;

/// <summary>Where a hand or foot should be, in world space. Each pass starts it where the clips put it, with no weight.</summary>
public sealed class LimbGoal
{
    public Vector3 Position { get; set; }

    public Quaternion Rotation { get; set; }

    public float PositionWeight { get; set; }

    public float RotationWeight { get; set; }

    /// <summary>A point for the elbow or knee to bend towards.</summary>
    public Vector3? Hint { get; set; }
}
