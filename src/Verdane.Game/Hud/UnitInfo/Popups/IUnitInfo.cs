namespace Verdane.Game.Hud;

/// <summary>A pooled popup or marker over a target.</summary>
public interface IUnitInfo
{
    /// <param name="done">Called once, when it has nothing more to show.</param>
    void Setup(Transform target, string value, Action? done);
}
