/*
 * Connects the panel's time and weather controls to the game's WorldCycle. Buttons write to it at
 * once, and OnFrame reads it back into the labels, so changes from elsewhere show too. Setters
 * work with or without authority over the clock, and WhoRules adds to the report when the change
 * is only local.
 */
namespace Verdane.Development;

/// <summary>Shows and sets the hour and the weather, which everybody in the room shares.</summary>
public sealed class DevWorldCycle : Component
{
    [Wired] internal Slider timeSlider;
    [Wired] internal Label currentTime;
    [Wired] internal Label selectedTime;
    [Wired] internal Label stopResumeButtonText;
    [Wired] internal DropDown weatherTypes;
    [Wired] internal Label currentWeatherTypeText;
    [Wired] internal Label nextWeatherTypeText;

    /// <summary>
    /// Asks the game manager each time, so no cycle is held on to when the manager changes.
    /// </summary>
    private static WorldCycle WorldCycle => GameManager.Instance.worldCycle;

    public void SetDawn() => SetTime(WorldCycle.nightEndTime);

    public void SetNoon() => SetTime(WorldCycle.Noon);

    public void SetDusk() => SetTime(WorldCycle.nightStartTime);

    /// <summary>
    /// Midnight is set as the end of the day, not as hour 0.
    /// </summary>
    public void SetMidnight() => SetTime(WorldCycle.HoursPerDay);

    public void SetSelectedTime() => SetTime(timeSlider.Value);

    public void StopResumeTime()
    {
        WorldCycle.SimulateTime = !WorldCycle.SimulateTime;
        // The caption names what the next press does, so it is rewritten after the switch.
        ShowStopOrResume();
        DevReport.Say(WorldCycle.SimulateTime ? "Time goes on." : "Time stands still.");
    }

    public void SetWeatherType()
    {
        var weather = Enum.Parse<WeatherType>(weatherTypes.Text);
        // Sets a cycle for each half of the day, with the chosen weather passed twice, so day and
        // night both get it.
        foreach (var halfDay in Enum.GetValues<DayNightType>())
            WorldCycle.SetCycle(WorldCycle.GetCycle(weather, weather, halfDay));
        DevReport.Say($"The weather changes to {weather}.{WhoRules()}");
    }

    protected override void OnStart()
    {
        weatherTypes.SetOptions(Enum.GetNames<WeatherType>());
        ShowStopOrResume();
    }

    protected override void OnFrame()
    {
        // This is a decimal hour: half past six shows as 6.50.
        currentTime.Text = $"Current time\n{WorldCycle.CurrentTime:0.00}";
        selectedTime.Text = $"{timeSlider.Value}:00";
        currentWeatherTypeText.Text = $"Current weather:\n{WorldCycle.CurrentWeatherType}";
        nextWeatherTypeText.Text = $"Next weather:\n{WorldCycle.NextCycle.TargetWeatherType}";
    }

    private static string WhoRules() => WorldCycle.HasAuthority ? "" : " Only for you: the room's clock belongs to another player.";

    private static void SetTime(float hour)
    {
        WorldCycle.CurrentTime = hour;
        DevReport.Say($"It is {TimeConverter.ConvertFloatToTime(hour, TimeFormatType._24H, out _)}.{WhoRules()}");
    }

    private void ShowStopOrResume() => stopResumeButtonText.Text = WorldCycle.SimulateTime ? "Stop time" : "Resume time";
}
