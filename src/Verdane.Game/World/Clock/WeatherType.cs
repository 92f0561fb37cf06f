namespace Verdane.Game.World;

/// <summary>The island's weathers.</summary>
public enum WeatherType
{
    Normal = 0,
    Rain = 1,
    Fog = 2,
}
