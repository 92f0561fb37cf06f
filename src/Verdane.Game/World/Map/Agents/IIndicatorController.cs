namespace Verdane.Game.World;

/// <summary>One of the ways in which registered objects are shown to the player.</summary>
public interface IIndicatorController
{
    void AddIndicator(Transform obj);

    void RemoveIndicator(Transform obj);
}
