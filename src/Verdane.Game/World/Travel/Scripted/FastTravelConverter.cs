/*
 * Maps each fixed spawn point to its scene by a plain switch, so a new spawn point needs an arm of
 * its own here.
 */
namespace Verdane.Game.World;

/// <summary>Tells which scene holds a fixed spawn point.</summary>
public static class FastTravelConverter
{
    public static SceneName GetSceneOfLocation(FastTravelLocations location) => location switch
    {
        FastTravelLocations.TutorialSpawn => SceneName.Tutorial_GS,
        FastTravelLocations.PunkCitySpawn => SceneName.PunkCity_GS,
        FastTravelLocations.CityCenter => SceneName.CityCenter_GS,
        FastTravelLocations.Slams => SceneName.Slums_GS,
        FastTravelLocations.Capitol => SceneName.Capitol_GS,
        _ => Undefined(),
    };

    /// <summary>
    /// A value without an arm is logged and answered with the splash screen rather than an
    /// exception, so callers still get a scene.
    /// </summary>
    private static SceneName Undefined()
    {
        Log.Error("FastTravelLocations is not defined.");
        return SceneName.SplashScreen;
    }
}
