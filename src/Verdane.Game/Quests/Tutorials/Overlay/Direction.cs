namespace Verdane.Game.Quests;

/// <summary>Which way the tutorial's hand taps.</summary>
public enum Direction
{
    Up = 0,
    Down = 1,
    Left = 2,
    Right = 3,
}
