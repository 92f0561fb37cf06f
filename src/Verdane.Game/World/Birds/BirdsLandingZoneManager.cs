/*
 * Gives each perch group that comes into use the flock of its kind, and takes it away again when
 * the group goes out of use. Birds are sent off spot by spot, either for one group or for all that
 * are registered.
 */
namespace Verdane.Game.World;

/// <summary>Knows the perches that are in use, and can clear them all.</summary>
public sealed class BirdsLandingZoneManager : SceneSingleton<BirdsLandingZoneManager>
{
    private const float LongestHesitation = 0.3f;

    [Wired] internal BirdsFlockAbovePlayerController birdsFlockAbovePlayerController;

    private readonly List<LandingSpotGroup> landingSpotControllers = [];

    public void AddLandingController(LandingSpotGroup group)
    {
        if (landingSpotControllers.Contains(group))
            return;

        landingSpotControllers.Add(group);
        group.Flock = birdsFlockAbovePlayerController.GetFlock(group.kind);
    }

    public void RemoveLandingController(LandingSpotGroup group)
    {
        if (!landingSpotControllers.Remove(group))
            return;

        // Without a flock the group calls no more birds down, so none lands while the others
        // leave.
        group.Flock = null;
        ScareAllInLandingSpotController(group);
    }

    public void ScareAll()
    {
        foreach (var group in landingSpotControllers)
            ScareAllInLandingSpotController(group);
    }

    public void ScareAllInLandingSpotController(LandingSpotGroup group)
    {
        foreach (var spot in group.spots)
        {
            // Each bird waits a random time of its own, so that they do not rise as one.
            if (spot.Exists() && !spot.IsFree)
                CallAfter(Rng.Range(0, LongestHesitation), spot.Release);
        }
    }
}
