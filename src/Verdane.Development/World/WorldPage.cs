/*
 * Lays out the world page: time, weather, season, the peer in charge and enemy levels. Three
 * components do the work, and the layout only connects them. Its out arguments put the labels,
 * slider and drop-downs into their fields, and its buttons call their methods.
 */
namespace Verdane.Development;

/// <summary>The hour, the weather and the season, and who rules over them.</summary>
internal static class WorldPage
{
    public static void Add(DevPanel panel)
    {
        // Created before the layout, since the buttons bind to these instances. They are attached
        // by With at the end, when their fields are filled. A new control needs its out argument
        // here, or its field stays null.
        var clock = new DevWorldCycle();
        var season = new DevSeasonEvents();
        var master = new DevWhoIsMaster();
        panel.Page(
            "World",
            Icons.Sun,
            Ui.Tools(
                "Time",
                Ui.Row(Ui.Readout(out clock.currentTime).Grow(), Ui.Command("Stop time", clock.StopResumeTime).Named("StopResume")
                    .Width(110).Part(out clock.stopResumeButtonText)),
                Ui.Grid(4,
                    Ui.Command("Dawn", clock.SetDawn),
                    Ui.Command("Noon", clock.SetNoon),
                    Ui.Command("Dusk", clock.SetDusk),
                    Ui.Command("Midnight", clock.SetMidnight)).Gap(6),
                Ui.Row(
                    Ui.Slider(0, WorldCycle.HoursPerDay, wholeNumbers: true).Named("Hour").Grow().As(out clock.timeSlider),
                    Ui.Readout(out clock.selectedTime).OneLine().Width(40),
                    Ui.Command("Set", clock.SetSelectedTime).Width(64))),
            Ui.Tools(
                "Weather",
                Ui.Row(Ui.Readout(out clock.currentWeatherTypeText).Grow(), Ui.Readout(out clock.nextWeatherTypeText).Grow()),
                Ui.Pick("Weather", out clock.weatherTypes, "Set", clock.SetWeatherType)),
            Ui.Tools(
                "Season",
                Ui.Readout(out season.currentSeasonText),
                Ui.Pick("Season", out season.seasonTypes, "Set", season.SetSeasonType)),
            Ui.Tools("Who runs the map", Ui.Readout(out master.masterText)),
            EnemyLevel.Tools(panel))
            .With(clock).With(season).With(master);
    }
}
