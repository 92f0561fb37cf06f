namespace Verdane.Scenarios;

public class AmbienceScenarios
{
    private static WorldCycle Clock => GameManager.Instance.worldCycle;

    [Fact]
    public Task TheHourAndTheWeatherShowInTheWorld() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.TeleportTo(Places.Camp.Anchor(AnchorKind.Campfire).Position);
        Clock.simulateWeather = false;
        foreach (var hour in new[] { 6.5f, 12, 19.3f, 23 })
        {
            await Set(game, hour, WeatherType.Normal);
            game.Screenshot($"hour-{hour}");
        }

        Assert.Equal(1, Atmosphere.Current.Night, 0.05f);
        foreach (var effect in Stage.Find<WeatherEffects>()!.effectsData)
        {
            Assert.False(effect.ParticleSystem.IsEmitting);
            await Set(game, 14, effect.WeatherType);
            await game.Until(() => effect.ParticleSystem.Rate == effect.RateOverTimeRange.Max && effect.MusicFader.MusicToFade.IsPlaying);
            game.Screenshot($"weather-{effect.WeatherType}");
        }
    });

    [Fact]
    public Task ThePatrolsKeepToTheRoad() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var cars = Stage.FindAll<CarAI>();
        var starts = cars.ConvertAll(car => car.Transform.Position);
        await game.Seconds(45);
        foreach (var (car, start) in cars.Zip(starts))
        {
            Assert.True(Vector3.Distance(car.Transform.Position, start) > 100);
            Assert.InRange(Roads.Loop.Points.Min(point => Vector3.Distance(point, car.Transform.Position)), 0, Roads.Loop.Width);
        }

        await game.TeleportTo(cars[0].Transform.Position + cars[0].Transform.Forward * 5 + cars[0].Transform.Right * 4);
        game.Screenshot("patrol");
    });

    [Fact]
    public Task AShotDrumLeaksAndTakesItsNeighbourWithIt() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var drums = Stage.FindAll<ExplosiveBarrelController>();
        var pistol = await game.DrawPistol();
        await game.TeleportBeside(drums[0].Transform.Position, 7);
        drums[0].GiveDamage(pistol.CreateDamage(drums[0].Transform.Position + Vector3.Up * 0.7f));
        await game.Seconds(1);
        Assert.Equal(ExplosiveBarrelState.LeakingGas, drums[0].State);
        game.Screenshot("drum-leak");
        await game.Until(() => drums[1].State == ExplosiveBarrelState.Exploded);
    });

    [Fact]
    public Task ZonesFollowThePlayerAndAFallEndsOnTheIsland() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var lake = Stage.FindAll<ZoneController>(includeInactive: true).Single(zone => zone.Object.Name == Places.Lake.Name);
        await game.TeleportTo(Places.Lake.Arrival.Position);
        await game.Until(() => lake.Enabled);
        var perches = lake.GetInChildren<LandingSpotGroup>()!;
        await game.Until(() => perches.spots.Exists(spot => !spot.IsFree), 60);

        game.Player.MoveToPosition(Places.Camp.Center with { Y = -25 });
        await game.Until(() => game.Position.Y > 0 && !lake.Enabled, 30);
    });

    [Fact]
    public Task HalloweenDressesThePlaces() => Scenario.Run(async game =>
    {
        await game.ReachMenu();
        SeasonEventDetector.CurrentSeasonType = SeasonEventType.Halloween;
        await game.Click("Lobby_PlaySolo");
        await game.UntilOnIsland();
        await Set(game, 22, WeatherType.Normal);
        game.Screenshot("halloween");
        Assert.True(Stage.Find<SeasonEventObjectEnabler>()!.seasonalObjectsList[0].Objects[0].IsActiveInHierarchy);
    });

    private static async Task Set(PlayedGame game, float hour, WeatherType weather)
    {
        Clock.CurrentTime = hour;
        await game.Frames(2);
        Clock.SetCycle(Clock.GetCycle(weather, weather, hour < WorldCycle.Noon ? DayNightType.Night : DayNightType.Day));
        await game.Seconds(1);
    }
}
