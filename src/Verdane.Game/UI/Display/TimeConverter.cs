namespace Verdane.Game.UI;

/// <summary>Durations and times of day as text.</summary>
public static class TimeConverter
{
    private const int Noon = 12;

    /// <summary>Such as "1d 2h 5s": the parts that are above 0.</summary>
    public static string SecondsToDateString(double seconds)
    {
        var span = TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));
        (int Count, string UnitKey)[] parts =
            [(span.Days, "Unit_Day"), (span.Hours, "Unit_Hour"), (span.Minutes, "Unit_Minute"), (span.Seconds, "Unit_Second")];
        return string.Join(' ', parts.Where(part => part.Count > 0).Select(part => part.Count + LocalizationController.Text(part.UnitKey)));
    }

    /// <summary>From hours to "07:05". <paramref name="amPm"/> is empty on the 24-hour clock.</summary>
    public static string ConvertFloatToTime(float time, TimeFormatType timeFormat, out string amPm)
    {
        var hours = (int)time;
        var minutes = (int)((time - hours) * 60);
        amPm = timeFormat == TimeFormatType._24H ? "" : hours < Noon ? "AM" : "PM";
        if (timeFormat == TimeFormatType._12H)
            hours = hours <= 0 ? Noon : hours > Noon ? hours - Noon : hours;
        return $"{hours:00}:{minutes:00}";
    }
}
