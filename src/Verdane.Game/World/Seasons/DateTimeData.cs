namespace Verdane.Game.World;

/// <summary>A day that comes round every year.</summary>
public readonly record struct DateTimeData(int Day = 1, int Month = 1)
{
    /// <summary>Midnight of this day in the present UTC year. A day that the month lacks that year becomes the month's last.</summary>
    public DateTime GetDateTime()
    {
        var year = Time.UtcNow.Year;
        return new DateTime(year, Month, Math.Min(Day, DateTime.DaysInMonth(year, Month)), 0, 0, 0, DateTimeKind.Utc);
    }
}
