namespace Verdane.Game.World;

/// <summary>One variant of a half day. Night variants serve the hours from 0 to 12, Day variants those from 12 to 24.</summary>
public sealed class Cycle : DataAsset
{
    public DayNightType DayNightType { get; init; }

    public WeatherType StartWeatherType { get; init; }

    /// <summary>The weather that this variant ends with, and the next one starts with.</summary>
    public WeatherType TargetWeatherType { get; init; }

    /// <summary>The hour of the day after which the target weather holds.</summary>
    public float TargetWeatherBeginTime { get; init; }

    public CycleTimelinesList Timelines { get; init; } = new();

    /// <summary>What a night that starts under this variant adds to the runtime multipliers.</summary>
    public WorldCycleMultipliers Multipliers { get; init; } = new();

    public SkyDome? SkyboxCubemap { get; init; }

    /// <summary>The variant's weight when the next weather is drawn.</summary>
    public int Weight { get; init; } = 1;

    public WeatherType WeatherAt(float hour) => TargetWeatherBeginTime < hour ? TargetWeatherType : StartWeatherType;
}
