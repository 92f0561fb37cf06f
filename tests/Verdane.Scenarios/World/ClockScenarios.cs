/*
 * Follows the world clock through its days: the sun and moon, the sounds and stronger enemies of
 * the night, fog, rain and drying ground, the length of the view, and the memory that frames use.
 * The long test runs its steps in one game, saves at a rainy 17:30 and starts a second game on the
 * same data to see that hour and weather return. Steps set the hour through Almanac.SetTime, and
 * each leaves the clock and weather as they are for the next.
 */
using static Verdane.Scenarios.Almanac;

namespace Verdane.Scenarios;

public class ClockScenarios
{
    private static Atmosphere Air => Atmosphere.Current;

    [Fact]
    public async Task TheHoursPassShowInTheWorldAndAreKeptByTheSave()
    {
        using var scenario = new Scenario(new GameSetup { HasRelay = false });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            await game.EnterArena();
            // The weather then changes only where a step sets it.
            Clock.simulateWeather = false;
            await TimeTheSun(game);
            await GoThroughTheDay(game);
            await GoThroughTheWeathers(game);
            await ShortenTheView(game);
            await game.SetTime(17.5f, WeatherType.Rain);
            UserSaveManager.Save();
        });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            // An hour lasts a minute at the normal pace, so the range leaves 24 seconds for saving
            // and starting again.
            Assert.InRange(Clock.CurrentTime, 17.5f, 17.9f);
            Assert.Equal(WeatherType.Rain, Clock.CurrentWeatherType);
            await PassADayWithoutGarbage(game);
        });
    }

    [Fact]
    public Task NightWaitsUntilTheLessonsAreOver() => Scenario.Run(new GameSetup { HasTutorial = true, HasRelay = false }, async game =>
    {
        await game.PlaySolo();
        Clock.cycleLength = 24;
        // With 24 seconds to a day an hour lasts one second. A running clock would be sixteen
        // hours on by now, but it has to stand near 14 until the lesson is completed.
        await game.Seconds(16);
        Assert.InRange(Clock.CurrentTime, 14, 14.2f);
        TutorialProgress.Complete(TutorialProgressionState.EquipPistol);
        await game.Until(() => Clock.IsNight);
    });

    /// <summary>
    /// A source that plays but is muted or faded to nothing does not count as heard.
    /// </summary>
    private static bool Hears(SoundClip clip) =>
        Stage.FindAll<SoundSource>().Exists(source => source.Clip == clip && source is { IsPlaying: true, IsMuted: false, Volume: > 0 });

    private static async Task TimeTheSun(PlayedGame game)
    {
        var light = Stage.Find<SunLight>()!;
        var sun = light.Transform;
        var (hour, yaw) = (Clock.CurrentTime, sun.Euler.Y);
        await game.Seconds(12);
        // Twelve seconds are 0.2 hours, in which the sun turns 3 degrees: 15 an hour, or 360 a
        // day.
        Assert.Equal(0.2f, Clock.CurrentTime - hour, 0.005f);
        Assert.Equal(3, Scalar.AngleBetween(yaw, sun.Euler.Y), 0.1f);

        // It sets, and the moon comes up elsewhere.
        await game.SetTime(19);
        // The light shines along its forward direction, so a downward one means that the sun is
        // up. The sign is turned to make that positive.
        var (height, sunset) = (-sun.Forward.Y, sun.Forward.Yaw);
        Assert.InRange(height, 0.1f, 0.3f);
        await game.SetTime(20.4f);
        Assert.True(sun.Forward.Y > 0);
        await game.SetTime(20.8f);
        // One light serves as both sun and moon, so it has to be dark while it moves from one
        // place in the sky to the other.
        Assert.Equal(0, light.Intensity, 0.001f);
        await game.SetTime(22);
        Assert.InRange(-sun.Forward.Y, 0.2f, 0.5f);
        Assert.InRange(MathF.Abs(Scalar.AngleBetween(sunset, sun.Forward.Yaw)), 90, 180);
    }

    private static async Task GoThroughTheDay(PlayedGame game)
    {
        SoundClip[] sounds = [AmbientSounds.Dawn, AmbientSounds.Dusk, AmbientSounds.Night];
        List<int> healths = [];
        var weights = GameManager.Instance.runtimeValues.WeightsChangedCount;
        foreach (var (hour, sound) in new[] { (6.3f, sounds[0]), (12, null), (19.3f, sounds[1]), (23, sounds[2]), (9, null) })
        {
            await game.SetTime(hour);
            // Null stands for an hour without any of the three sounds. SingleOrDefault throws if
            // two are heard at once.
            Assert.Equal(sound, sounds.SingleOrDefault(Hears));
            Assert.Equal(hour == 23, Air.Night > 0.9f);
            Assert.Equal(hour != 23, Hears(AmbientSounds.Birds));
            var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 4, level: 5);
            healths.Add(zombie.MaxHp);
            game.Screenshot($"hour-{hour}");
            await game.Frames();
            zombie.NetObject.Despawn();
        }

        // The healths are in the order of the hours above: index 1 is noon, 3 is 23:00 and 4 is
        // 9:00. At night 100 becomes 125, and by morning the extra is gone.
        Assert.Equal(1.25f, (float)healths[3] / healths[1], 0.02f);
        Assert.Equal(healths[1], healths[4]);
        Assert.True(GameManager.Instance.runtimeValues.WeightsChangedCount > weights);
    }

    private static async Task GoThroughTheWeathers(PlayedGame game)
    {
        foreach (var effect in Stage.Find<WeatherEffects>()!.effectsData)
        {
            Assert.False(effect.ParticleSystem.IsEmitting);
            // This is the view left by the weather before, so each entry of effectsData has to
            // bring the fog nearer than the one ahead of it.
            var reach = Air.FogEnd;
            await game.SetTime(14, effect.WeatherType);
            Assert.True(Air.FogEnd < reach);
            Assert.Equal(effect.WeatherType == WeatherType.Rain ? 1 : 0, Air.Wetness);
            await game.Until(() => effect.ParticleSystem.Rate == effect.RateOverTimeRange.Max && effect.MusicFader.MusicToFade.IsPlaying);
            game.Screenshot($"weather-{effect.WeatherType}");
        }

        // The ground dries slowly once the rain has passed.
        var clearing = Clock.GetCycle(WeatherType.Rain, WeatherType.Normal, DayNightType.Day);
        // Half an hour after 14:00 the ground is still fully wet, at 16:30 about half, and at
        // 18:30 dry.
        foreach (var (hour, least, most) in new[] { (14.5f, 1, 1), (16.5f, 0.3f, 0.7f), (18.5f, 0, 0) })
        {
            Clock.CurrentTime = hour;
            Clock.SetCycle(clearing);
            await game.Seconds(0.5f);
            Assert.InRange(Air.Wetness, least, most);
        }

        // Two changes within one fade leave nothing behind.
        await game.SetTime(14, WeatherType.Rain);
        await game.Seconds(2);
        await game.SetTime(14);
        await game.Until(() => !Hears(AmbientSounds.Rain) && !Hears(AmbientSounds.Fog));
        // The particles are checked apart from the sounds, since a fade that was cut short could
        // leave either of them running.
        await game.Until(() => Stage.Find<WeatherEffects>()!.effectsData.TrueForAll(effect => !effect.ParticleSystem.IsEmitting), timeout: 10);
    }

    private static async Task ShortenTheView(PlayedGame game)
    {
        var camera = CameraController.Instance.MainCamera;
        var far = camera.Far;
        await game.Press(Key.M);
        // The open map halves the view, and closing it restores the exact value, both within 0.6
        // seconds.
        await game.Until(() => camera.Far == far / 2, timeout: 0.6f);
        await game.Press(Key.Escape);
        await game.Until(() => camera.Far == far, timeout: 0.6f);

        await game.TeleportTo(Stage.Find<ReducedRenderingArea>()!.Transform.Position);
        await game.Until(() => camera.Far < far / 2);
        await game.TeleportTo(Places.Camp.Arrival.Position);
        await game.Until(() => camera.Far == far);
        Stage.Find<CameraDistanceChanger>()!.StartFade(0.8f, lerpTime: 0, shouldChangeFogStartDistance: false);
        // With a fade time of 0 the new distance applies at once, so no frame has to pass before
        // the check.
        Assert.Equal(far * 0.8f, camera.Far, 0.01f);
    }

    private static async Task PassADayWithoutGarbage(PlayedGame game)
    {
        EnemySteps.KeepOnly(null);
        await game.SetTime(12.5f);
        Clock.SimulateTime = false;
        // With the clock stopped, this measures what a frame allocates anyway, as the limit for a
        // day with a running clock.
        var standingStill = await SteadyAllocation(10);

        Clock.SimulateTime = true;
        Clock.cycleLength = 90;
        // Whatever cycle the clock picks is replaced by one that leads from the present weather to
        // rain.
        Clock.OnNextCycleChoosed += () => Clock.SetCycle(Clock.GetCycle(Clock.CurrentCycle.TargetWeatherType, WeatherType.Rain));
        Assert.InRange(await SteadyAllocation(Clock.cycleLength), 0, standingStill);

        // The quietest frames show what every frame costs, whatever else the island is doing.
        async Task<long> SteadyAllocation(float seconds)
        {
            // Room for 120 frames a second is reserved beforehand, 1200 for ten seconds, so that a
            // growing list does not add to the allocations it records.
            var costs = new List<FrameCost>((int)seconds * 120);
            game.FrameEnded += costs.Add;
            await game.Seconds(seconds);
            game.FrameEnded -= costs.Add;
            // A tenth of the frames lie below the value taken: of 600 costs in rising order it is
            // the one at index 60.
            return costs.Select(cost => cost.AllocatedBytes).Order().ElementAt(costs.Count / 10);
        }
    }
}
