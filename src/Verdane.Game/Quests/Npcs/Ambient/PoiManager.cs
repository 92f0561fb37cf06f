namespace Verdane.Game.Quests;

/// <summary>The points of interest that the wandering NPCs of an area share.</summary>
public sealed class PoiManager : Component
{
    internal List<PointOfInterestController> pointsOfInterest = [];

    public List<PointOfInterestController> GetAllFreePois() => pointsOfInterest.FindAll(point => !point.IsOccupied);

    /// <summary>The point is occupied until it is returned.</summary>
    public PointOfInterestController? GetFreeRandomPoi() => GetAllFreePois() is { Count: > 0 } free ? GetNewRandomPOI(free) : null;

    public void ReturnPointOfInterest(PointOfInterestController? point) => point?.IsOccupied = false;

    private static PointOfInterestController GetNewRandomPOI(List<PointOfInterestController> free)
    {
        var point = Rng.Pick(free);
        point.IsOccupied = true;
        return point;
    }
}
