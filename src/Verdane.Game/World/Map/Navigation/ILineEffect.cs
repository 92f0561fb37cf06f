namespace Verdane.Game.World;

/// <summary>Draws the line that leads to the navigation target.</summary>
public interface ILineEffect
{
    /// <summary>Shows a new line. No points hide it.</summary>
    void RunEffect(Vector3[] points, Transform? target);

    /// <summary>Shows the line that is shown already, with its first point moved.</summary>
    void UpdatePoints(Vector3[] points);

    void ForceUpdateEffect();
}
