namespace Verdane.Game.UI;

/// <summary>The clock on which times of day are shown.</summary>
public enum TimeFormatType
{
    _12H = 0,
    _24H = 1,
}
