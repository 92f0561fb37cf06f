namespace Verdane.Game.World;

/// <summary>A buried object within a detector's reach.</summary>
public sealed class DetectableObjectInfo(DetectableObject detectable)
{
    public DetectableObject Detectable { get; } = detectable;

    /// <summary>1 at the detector's centre, falling to 0 at the edge of its reach.</summary>
    public float DistanceRatio { get; set; }

    public bool IsValid => Detectable.Exists();
}
