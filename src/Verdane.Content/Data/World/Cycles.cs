namespace Verdane.Content.Data;

/// <summary>The island's half days: for each half, every weather going on, setting in and clearing up.</summary>
internal static class Cycles
{
    private const int SamplesPerHalfDay = 48;
    private const float HoursBeforeWeatherTurns = 3;
    private const float HoursToDry = 3;
    private const float MistStart = 10;
    private const float MistEnd = 75;

    private static readonly (WeatherType Start, WeatherType Target, int Weight)[] Weathers =
    [
        (WeatherType.Normal, WeatherType.Normal, 6),
        (WeatherType.Normal, WeatherType.Rain, 2),
        (WeatherType.Normal, WeatherType.Fog, 1),
        (WeatherType.Rain, WeatherType.Rain, 1),
        (WeatherType.Rain, WeatherType.Normal, 4),
        (WeatherType.Fog, WeatherType.Fog, 1),
        (WeatherType.Fog, WeatherType.Normal, 5),
    ];

    private static readonly WorldCycleMultipliers NightOffsets = new()
    {
        UnitTypesMultipliers =
        [
            Offset(WorldCycleMultiplierType.EnemiesStats, 0.25f, UnitType.BasicEnemy, UnitType.Boss),
            Offset(WorldCycleMultiplierType.EnemiesReward, 0.5f, UnitType.BasicEnemy, UnitType.Boss),
            Offset(WorldCycleMultiplierType.EnemiesAggroRange, 0.2f, UnitType.BasicEnemy),
        ],
        BasicEnemyTypesMultipliers = [Offset(WorldCycleMultiplierType.EnemiesWeights, 1, BasicEnemyType.Sprinter, BasicEnemyType.Spitter)],
    };

    public static readonly IReadOnlyList<Cycle> All =
        [.. Enum.GetValues<DayNightType>().SelectMany(half => Weathers.Select(turn => Make(half, turn.Start, turn.Target, turn.Weight)))];

    public static Cycle Fair(DayNightType half) => All.First(cycle => cycle.DayNightType == half);

    private static WorldCycleMultipliersData<T> Offset<T>(WorldCycleMultiplierType type, float offset, params T[] kinds)
        where T : struct, Enum =>
        new(type) { Multipliers = [.. kinds.Select(kind => new EnumToData<T, float>(kind, offset))] };

    private static Cycle Make(DayNightType half, WeatherType start, WeatherType target, int weight)
    {
        var firstHour = half == DayNightType.Night ? 0 : WorldCycle.Noon;
        var turn = firstHour + HoursBeforeWeatherTurns;
        var moments = Enumerable.Range(0, SamplesPerHalfDay + 1).Select(sample =>
        {
            var progress = (float)sample / SamplesPerHalfDay;
            var hour = firstHour + progress * WorldCycle.Noon;
            var weather = WeatherLook.Of(start).Towards(WeatherLook.Of(target), Scalar.Smooth(turn - 0.5f, turn + 0.5f, hour));
            var wetness = (start, target) switch
            {
                (WeatherType.Rain, WeatherType.Rain) => 1,
                (WeatherType.Rain, _) => Scalar.Smooth(turn + HoursToDry, turn, hour),
                (_, WeatherType.Rain) => Scalar.Smooth(turn - 0.3f, turn + 0.9f, hour),
                _ => 0,
            };
            return new Moment(progress, DayLook.At(hour), weather, wetness);
        });

        return new Cycle
        {
            AssetName = $"{half} {start} to {target}",
            DayNightType = half,
            StartWeatherType = start,
            TargetWeatherType = target,
            TargetWeatherBeginTime = turn,
            Weight = weight,
            Multipliers = NightOffsets,
            SkyboxCubemap = new SkyDome(Color.Hex(half == DayNightType.Night ? 0x0A1029u : 0x4080DBu)),
            Timelines = Timelines([.. moments]),
        };
    }

    private static CycleTimelinesList Timelines(Moment[] moments)
    {
        Curve CurveOf(Func<Moment, float> value) => Curve.Linear([.. moments.Select(at => (at.Progress, value(at)))]);
        Gradient GradientOf(Func<Moment, Color> color) => new([.. moments.Select(at => (at.Progress, color(at)))]);
        CycleTimeline Numbers(TimelineType type, Func<Moment, float> value) => new() { Type = type, Curve = CurveOf(value) };
        CycleTimeline Colors(TimelineType type, Func<Moment, Color> color) => new() { Type = type, Gradient = GradientOf(color) };

        return new CycleTimelinesList
        {
            Timelines =
            [
                Colors(TimelineType.ColorTint, at => at.Weather.Tint),
                Colors(TimelineType.GrassTint, at => at.Weather.Tint),
                Colors(TimelineType.BushColor, at => at.Weather.Tint),
                Colors(TimelineType.WaterTint, at => at.Weather.Tint),
                Colors(TimelineType.BarrelWaterTint, at => at.Weather.Tint),
                Colors(TimelineType.SkyboxTint, at => at.Weather.Tint),
                Colors(TimelineType.FogColor, at => at.Fog),
                Colors(TimelineType.DirectionalLightColor, at => at.Weather.Dull(at.Day.Sun)),
                Colors(TimelineType.LightProbesColor, at => at.Ambient),
                Numbers(TimelineType.LightDirection, at => at.Day.SunHeight),
                Numbers(TimelineType.DirectionalLightIntensity, at => at.Day.SunStrength * at.Weather.Sun),
                Numbers(TimelineType.SkyboxBlend, at => at.Day.Darkness),
                Numbers(TimelineType.CloudCover, at => at.Weather.Clouds),
                Numbers(TimelineType.FogMaxStartDistance, at => at.Misted(at.Weather.FogStart, MistStart)),
                Numbers(TimelineType.FogMaxEndDistance, at => at.Misted(at.Weather.FogEnd, MistEnd)),
                Numbers(TimelineType.WaterSmoothness, at => 0.8f * at.Weather.Sun),
                Numbers(TimelineType.WaterStrength, at => at.Weather.Swell),
                Numbers(TimelineType.Wetness, at => at.Wetness),
            ],
        };
    }

    private sealed record Moment(float Progress, DayLook Day, WeatherLook Weather, float Wetness)
    {
        /// <summary>A night keeps its blue in any weather, and has less light for clouds to spread.</summary>
        public Color Ambient =>
            Color.Mix(Weather.Dull(Day.Ambient), Day.Ambient, Day.Darkness).Tone(Scalar.Mix(Weather.Skylight, 1, Day.Darkness / 2));

        /// <summary>Moonlit, so that a thick night is pale and not black.</summary>
        public Color Fog => Weather.Dull(Color.Mix(Day.Fog, Day.Ambient, Day.Darkness * Weather.Greyness));

        /// <summary>Blends the densities, since the last metres of a distance matter the most.</summary>
        public float Misted(float distance, float inMist) => MathF.Min(distance, 1 / Scalar.Mix(1 / distance, 1 / inMist, Day.Mist));
    }
}
