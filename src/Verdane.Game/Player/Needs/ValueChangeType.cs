namespace Verdane.Game.Player;

/// <summary>The direction in which a value becomes a concern.</summary>
public enum ValueChangeType
{
    Decreasing = 0,
    Increasing = 1,
}
