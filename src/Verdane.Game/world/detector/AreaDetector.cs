namespace Verdane.Game.World;

/// <summary>Tells whether it is inside an area with a certain tag.</summary>
public sealed class AreaDetector : Component
{
    internal GameTags areaTag = GameTags.DetectionArea;

    public bool IsInArea { get; private set; }

    protected override void OnTriggerEnter(Collider other) => IsInArea |= other.Object.CompareTag(areaTag);

    protected override void OnTriggerExit(Collider other) => IsInArea &= !other.Object.CompareTag(areaTag);

    // No exit is reported to a detector that is put away inside an area.
    protected override void OnDisable() => IsInArea = false;
}
