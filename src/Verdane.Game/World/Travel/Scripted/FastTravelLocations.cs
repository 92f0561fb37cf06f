namespace Verdane.Game.World;

/// <summary>The fixed spawn points of scripted moves.</summary>
public enum FastTravelLocations
{
    TutorialSpawn = 0,
    PunkCitySpawn = 1,
    CityCenter = 10,
    Slams = 11,
    Capitol = 12,
}
