namespace Verdane.Game.Enemies;

/// <summary>Says what is done at a point of interest, as the number of a <see cref="POIActions"/> or of a camper's action.</summary>
public interface IActionContainer
{
    int GetAction();
}
