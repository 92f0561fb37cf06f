namespace Verdane.Game.World;

/// <summary>The two halves of a day.</summary>
public enum DayNightType
{
    Day = 0,
    Night = 1,
}
