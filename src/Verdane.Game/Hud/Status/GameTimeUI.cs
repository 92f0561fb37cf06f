/*
 * Writes the world cycle's current time into a label, on the frames that a FrequencyTimeChecker
 * built in OnStart lets through.
 */
namespace Verdane.Game.Hud;

/// <summary>The time of day on the island.</summary>
public sealed class GameTimeUI : Component
{
    [Wired] internal Label timeLabel;
    internal float timeUpdateFrequency = 1;

    private FrequencyTimeChecker frequencyTimeChecker = null!;

    protected override void OnStart() => frequencyTimeChecker = new FrequencyTimeChecker(timeUpdateFrequency);

    protected override void OnFrame()
    {
        if (!frequencyTimeChecker.CanProcess)
            return;
        // The setting is read at each update, so a change shows at the next one. Zero selects the
        // 12-hour form, which alone gets the suffix.
        var format = UserGameSettings.Settings.timeFormat != 0 ? TimeFormatType._24H : TimeFormatType._12H;
        var time = TimeConverter.ConvertFloatToTime(GameManager.Instance.WorldCycle.CurrentTime, format, out var amPm);
        timeLabel.Text = format == TimeFormatType._24H ? time : $"{time} {amPm}";
    }
}
