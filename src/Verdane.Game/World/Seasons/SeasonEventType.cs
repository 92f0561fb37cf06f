namespace Verdane.Game.World;

/// <summary>The spans of the calendar that change the world.</summary>
public enum SeasonEventType
{
    None = 0,
    Halloween = 1,
}
