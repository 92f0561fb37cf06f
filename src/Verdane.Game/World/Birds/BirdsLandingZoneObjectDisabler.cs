namespace Verdane.Game.World;

/// <summary>A zone's perches, which take birds only while the zone is on.</summary>
public sealed class BirdsLandingZoneObjectDisabler : ZoneObjectDisabler
{
    [Wired] internal BoxCollider boxCollider;
    [Wired] internal LandingSpotGroup landingSpotController;

    /// <summary>Takes over those of the given spots that suit the group and lie in the box's footprint.</summary>
    public void Init(IEnumerable<LandingSpot> candidates)
    {
        var footprint = new Rect(Transform.Position.XZ - boxCollider.Size.XZ / 2, boxCollider.Size.XZ);
        landingSpotController.spots =
            [.. candidates.Where(spot => spot.kind == landingSpotController.kind && footprint.Contains(spot.Transform.Position.XZ))];
        landingSpotController.spots.ForEach(spot => spot.Object.SetParent(Object));
    }

    protected override void Enable()
    {
        base.Enable();
        BirdsLandingZoneManager.Instance.AddLandingController(landingSpotController);
    }

    protected override void Disable()
    {
        base.Disable();
        BirdsLandingZoneManager.Instance.RemoveLandingController(landingSpotController);
    }
}
