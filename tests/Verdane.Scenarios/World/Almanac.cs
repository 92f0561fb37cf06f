/*
 * Moves the world clock to an hour and then sets a cycle with the same weather at both ends, so
 * that no change of weather is under way.
 */
namespace Verdane.Scenarios;

/// <summary>Arranging the hour and the weather.</summary>
public static class Almanac
{
    public static WorldCycle Clock => GameManager.Instance.worldCycle;

    extension(PlayedGame game)
    {
        public async Task SetTime(float hour, WeatherType weather = WeatherType.Normal)
        {
            Clock.CurrentTime = hour;
            await game.Frames(2);
            Clock.SetCycle(Clock.GetCycle(weather, weather, hour < WorldCycle.Noon ? DayNightType.Night : DayNightType.Day));
            await game.Seconds(1);
        }
    }
}
