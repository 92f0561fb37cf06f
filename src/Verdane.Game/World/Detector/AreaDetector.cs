namespace Verdane.Game.World;

/// <summary>Tells whether it is inside any area with a certain tag. Areas may overlap, and may be switched off.</summary>
public sealed class AreaDetector : Component
{
    internal GameTags areaTag = GameTags.DetectionArea;

    private readonly List<Collider> areas = [];

    public bool IsInArea => areas.Exists(static area => area.IsLive);

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.CompareTag(areaTag) && !areas.Contains(other))
            areas.Add(other);
    }

    protected override void OnTriggerExit(Collider other) => areas.Remove(other);

    // No exit is reported to a detector that is put away inside an area.
    protected override void OnDisable() => areas.Clear();
}
