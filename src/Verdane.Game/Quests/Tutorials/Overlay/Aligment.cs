namespace Verdane.Game.Quests;

/// <summary>On which side of its target the tutorial's hand and hint sit.</summary>
public enum Aligment
{
    BottomLeft = 0,
    BottomRight = 1,
    TopLeft = 2,
    TopRight = 3,
}
