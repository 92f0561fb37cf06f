namespace Verdane.Game.World;

/// <summary>All that another peer needs to find the current variant and the next.</summary>
public record struct CycleInfo(
    DayNightType CurrentDayNightType,
    WeatherType CurrentStartWeatherType,
    WeatherType CurrentTargetWeatherType,
    WeatherType NextTargetWeatherType);
