namespace Verdane.Game.UI;

/// <summary>An on-screen source of a direction, at most 1 long.</summary>
public interface IJoystick
{
    float Horizontal => Direction.X;

    float Vertical => Direction.Y;

    Vector2 Direction { get; }
}
